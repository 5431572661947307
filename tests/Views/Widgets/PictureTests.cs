/*
 * Tests how pictures are found by address, loaded into a place and shown as a panel's background.
 * AssetLoader.Replace swaps in a loader whose results the test controls, until the test disposes
 * it. The main concern is order: a picture that arrives late must not cover what was asked for
 * after it.
 */
using Engine.Building;
using Engine.Content;
using Engine.Drawing;
using Engine.Platform;
using Game.Battles.Map;
using Game.Spare;
using Game.Widgets;
using Game.Widgets.Backgrounds;
using Game.Widgets.Pictures;
using Infrastructure.Assets;
using Infrastructure.Wiring;
using Xunit;

namespace Tests.Widgets;

public class PictureTests
{
    readonly HeadlessHost game = new();

    public PictureTests() => new WidgetsInstaller().Install(new Container("Pictures"));

    [Theory]
    [InlineData("Assets/Templates/Heroes/HeadImages/All/seraphine.png", true)]
    [InlineData("Assets/Templates/Heroes/Shards/ShardImages/seraphine.png", true)]
    [InlineData("Assets/Sprites/GUI/Icons/icon_gold3.png", true)]
    [InlineData("Assets/Templates/Heroes/HeadImages/All/nobody.png", false)]
    public void An_address_finds_its_picture_or_a_sign(string address, bool isKnown)
        => Assert.Equal(isKnown, Sprites.Find(address).GetType().Name != "MissingSprite");

    [Fact]
    public void A_place_shows_what_was_asked_for_last()
    {
        // Completed by hand further down, so the test decides when the late picture arrives.
        var late = new TaskCompletionSource<StaticSprite>();
        var shown = new List<string>();
        using var assets = AssetLoader.Replace<StaticSprite>(address => address == "late" ? late.Task : Task.FromResult(Sprites.Find(address)));
        var holder = game.Scene.Root.Add(new AssetSpriteHolder());
        game.Scene.Loop.Post(_ =>
        {
            // Requests with the same second argument replace each other. The first one for "Icon"
            // is overtaken by gold and stays silent when its picture arrives; "Frame" has no later
            // request, so it is still shown.
            holder.LoadSprite(SpriteAddressLocator.ByPath("late", "Icon"), _ => shown.Add("late"));
            holder.LoadSprite(SpriteAddressLocator.ByPath("late", "Frame"), _ => shown.Add("late frame"));
            holder.LoadSprite(SpriteAddressLocator.ByPath("Icons/gold.png", "Icon"), _ => shown.Add("gold"));
            holder.LoadSprite(SpriteAddressLocator.ByPath("", "Icon"), _ => shown.Add("nothing"));
        }, null);
        game.Run(seconds: .1);
        late.SetResult(Sprites.Find("Icons/gold.png"));
        game.Run(seconds: .1);
        Assert.Equal(["gold", "late frame"], shown);
    }

    /// A picture that loads after it was replaced isn't shown.
    [Theory, InlineData(true), InlineData(false)]
    public void A_named_picture_is_fetched_for_its_place(bool isWanted)
    {
        var gold = Sprites.Find("Icons/gold.png");
        using var assets = AssetLoader.Replace<StaticSprite>(_ => Task.FromResult(gold));
        game.Services.Bind<AssetCache<StaticSprite>>();
        var place = game.Scene.Root.Child("Place").Add(new SpriteGraphic());
        var loader = place.Object.Add(new AssetSpriteReferenceLoader { targetImage = place, assetReference = new("Icons/gold.png") });
        // The answer of this callback decides whether the loaded picture is set; with false the
        // place stays without one.
        loader.SetShouldSetTheImageCallback(() => isWanted);
        game.Run(loader.LoadSprite);
        Assert.Equal(isWanted ? gold : null, place.Picture);
    }

    [Fact]
    public async Task A_panel_shows_its_scenery_once()
    {
        var panel = game.Scene.Root.Child("Panel").Center(300, 200).Add(new PanelBackgroundsLoader { configName = "card" });
        await panel.ShowBackground(BattleScenery.Woods);
        var woods = panel.Object.Children[^1];
        await panel.ShowBackground(BattleScenery.Woods);
        // The same object, so asking again for the scenery already shown builds nothing new.
        Assert.Same(woods, panel.Object.Children[^1]);
        await panel.ShowBackground(BattleScenery.Ice, grayScale: true);
        game.Run(seconds: .1);
        // Single fails unless exactly one child is left, so the woods must be gone by now and not
        // lie under the ice.
        Assert.Same(Material.Greyscale, Assert.Single(panel.Object.Children).Get<SpriteGraphic>()!.Material);
    }
}
