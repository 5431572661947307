/*
 * Draws the small widgets on one page and saves it as a picture, with some checks of texts along
 * the way. The constructor makes the page that the Add methods fill, each at fixed coordinates of
 * its own, so a new widget needs a free spot. The gallery test calls them all, lets time pass and
 * saves. The test of the artifact sets uses AddSets alone and clicks through its cells. Player and
 * content come from the base class.
 */
using Engine;
using Engine.Building;
using Engine.Content;
using Engine.Drawing;
using Engine.Spare;
using Engine.Typography;
using Game.Art;
using Game.Artifacts;
using Game.Characters;
using Game.Kit;
using Game.Rewards;
using Game.Screens.Tooltips;
using Game.Spare;
using Game.StaticData;
using Game.StaticData.Economy;
using Game.Widgets.Artifacts;
using Game.Widgets.Badges;
using Game.Widgets.Hints;
using Game.Widgets.Maps;
using Game.Widgets.Sliders;
using Tests.Screens;
using Xunit;

namespace Tests.Widgets;

/// Saves pictures of the small widgets in all states.
public sealed class SmallGalleryTests : GameWithContent
{
    readonly SceneObject page;

    public SmallGalleryTests()
    {
        // The value is dropped, so the read itself is what counts. It is done before any widget is
        // built.
        _ = game.Kingdom;
        page = game.Host.Scene.Root.Child("Gallery").Fill().OnCanvas(SortingLayer.UI, order: 498);
        page.Paint("Ground", (canvas, _) => canvas.DrawColor(Palette.Plum)).Fill();
    }

    [Fact]
    public void Badges_hints_rewards_motions_and_a_map()
    {
        AddBadges();
        AddThumbnails();
        AddSets().TopLeft(400, 90, y: 380);
        page.AccessoryIcons().TopLeft(300, 90, x: 410, y: 380).Init(FactionGroupExtensions.FACTIONS_PER_GROUP.Keys.First(), [ArtifactType.Ring, ArtifactType.Banner]);
        AddShards();
        AddMotions();
        AddMap();
        var choice = page.DropDown([.. Enumerable.Range(1, 20).Select(number => $"Rank {number}")]).TopLeft(200, 60, x: 480, y: 720);
        choice.Chosen = 11;
        // Clicked after the choice is made, so the picture shows the drop-down with an entry
        // already chosen.
        choice.Button.Click();
        page.Add(new ParticleSystemFitToScreen(
            new() { Width = 360, PerSecond = 6, Flow = float.PositiveInfinity, Life = 3, Speed = new(30, 120), Direction = -90 },
            spray => new(spray) { Picture = Sprites.Find("freeze"), PictureSize = new(20) }));

        // Gives motions, particles and hints time to get under way. At 6 a second, about 4
        // particles have been sprayed by then.
        game.Host.Run(seconds: .8);
        game.SavePicture("Widgets3");
        Assert.Empty(game.Host.Errors);
    }

    [Fact]
    public void Sets_stand_by_rarity_and_name_and_explain_themselves()
    {
        // Given as Defense Up, Attack Up and the rare set, they come out with the rare one first
        // and the two epic ones by name. So both sorting rules are needed to get the expected
        // titles.
        var sets = AddSets().Center(400, 90);
        game.Host.Run(seconds: .1);
        var titles = new List<string>();

        foreach (var cell in sets.Object.GetAll<ArtifactSetCell>(includeInactive: false))
        {
            // The sets are centred, so a height of 800 hits them and only x differs from cell to
            // cell.
            game.Click(page.PointAt(cell.WorldPosition).X, 800);
            game.Host.Run(seconds: .3);
            // The first label of the tooltip is its title. A set with a faction is titled by that
            // faction and not by its bonus, hence Pirates Faction for Attack Down.
            titles.Add(game.Shown<InfoTooltipContent>()!.Object.FindComponentInChildren<Label>()!.Text);
        }

        Assert.Equal(["Pirates Faction", "Attack Up set", "Defense Up set"], titles);
    }

    void AddBadges()
    {
        Action<PanelNotificationController>[] states =
        [
            badges => badges.SetExclamationNotification(), badges => badges.SetNumberedNotification(3), badges => badges.SetNumberedNotification("99+"),
            badges => badges.SetNewNotification(""), badges => badges.ShowTourneyNotification(), badges => badges.ShowRewardNotification(true),
            badges => badges.SetNewNotification("Free", customColor: Palette.Green),
        ];
        // The seven buttons stand 100 apart, from x 20 to 620. The last state, with its own text
        // and colour, is the one that shows its badge on the left side.
        for (var i = 0; i < states.Length; i++) states[i](page.IconButton("mail", Palette.Blue).TopLeft(76, 76, x: 20 + i * 100, y: 40).Badges(isRightSide: i < 6));
    }

    void AddThumbnails()
    {
        var row = page.Thumbnails().TopLeft(680, 130, x: 20, y: 220);
        row.Init([new(new(RewardType.gold, 500), "Day 1", isComplete: true), new(new(RewardType.Shard, 5, 66), "Day 2"),
            new(new(RewardType.hero, 1, 66), "Day 3"), new(new(RewardType.diamond, 20), "Day 4", isLocked: true)]);
        // No frame has run yet, so the row is laid out by hand before a hint is opened on it.
        row.LayOutNow();
        // Takes the second hint of the row. ElementAt throws if the row has fewer than two active
        // ones.
        var hint = row.Object.GetAll<TooltipHandler>(includeInactive: false).ElementAt(1);
        hint.ShowTooltip(hint.toolTipText);
    }

    ArtifactSetsDisplayView AddSets()
    {
        var sets = page.ArtifactSets();
        // Deliberately not in the order of display, so that the sorting test has something to
        // sort.
        sets.LoadArtifactSets([Set("Defense Up", ObjectRarity.Epic), Set("Attack Up", ObjectRarity.Epic), Set("Attack Down", ObjectRarity.Rare, CharacterFaction.Pirates)]);
        return sets;

        static ArtifactSetData Set(string bonus, ObjectRarity rarity, CharacterFaction? faction = null)
        {
            // The bonus must be the exact name of a status in the static data, as its result is
            // used without a null check for the icon.
            var status = DataLoader.gamesStaticData.CharacterStatusesBaseData.GetStatus(bonus)!;
            return new() { Id = 1, Name = bonus, Rarity = rarity, Faction = faction, PieceCount = 2, BonusStatus = status, Sprite = status.IconRef! };
        }
    }

    void AddShards()
    {
        // First throws if the content has no dragon.
        var dragon = DataLoader.gamesStaticData.CharactersBaseData.InitializedCharactersBaseDatas.First(character => character.IsDragon).id;
        // Shards and dragon must be with the player before DisplayForCharacterId is called, since
        // that reads what he owns. The first slider shows a hero on the way, with 12 of 100
        // shards, and the second a dragon of the highest rank, whose bar is full and says MAX.
        Player.AddHeroShards(106, 12);
        Player.AddCharacterToPlayer(game.Kingdom.Get<ICharacterFactory>().CreateCharacter(dragon, level: 1, Player, DragonUpgradeCosts.MaxRank, 0, shouldCacheStats: false));
        var begun = page.ShardSlider(300, 44, textSize: 23, canAskForMore: true).TopLeft(x: 30, y: 500);
        begun.DisplayForCharacterId(106);
        Assert.Equal("12/100", begun.slider.slider.Label.Text);
        var full = page.ShardSlider(300, 44, textSize: 23, canAskForMore: true).TopLeft(x: 380, y: 500);
        full.DisplayForCharacterId(dragon);
        Assert.Equal((1, "MAX"), (full.slider.slider.Part, full.slider.slider.Label.Text));
    }

    void AddMotions()
    {
        // Each icon is put in a Place of its own, which gives it a fixed spot in the row, 100 from
        // the next.
        var icons = Enumerable.Range(0, 7).Select(i => page.Child("Place").TopLeft(70, 70, x: 25 + i * 100, y: 590).Icon("star", 70)).ToArray();
        icons[0].Bobs(height: 20, seconds: 2);
        icons[1].Pulses(least: .5f, most: 1.3f, seconds: 4);
        icons[2].Spins(seconds: 10);
        icons[3].Wiggles(seconds: 8);
        icons[4].Object.Add(new GraphicBlink(icons[4]) { minAlpha = .3f, maxAlpha = .6f });
        icons[5].Object.Add(new FadeOutImage { fadeStyle = FadeOutImage.FadeStyle.FadeOutOnStart, fadeSpeed = 7 });
        icons[6].Object.Add(new Skew { Slant = new(.4f, 0) });
    }

    void AddMap()
    {
        var land = page.Viewport().TopLeft(420, 820, x: 20, y: 720).Landscape("kingdom").Center(720, 1600);
        // The identifier ties the houses to this map: ClampToMap below must name the same one.
        land.Object.Add(new PinchableScrollRect { identifier = "Gallery", DefaultZoom = .9f });
        // The view is 420 by 820, so from its centre it reaches 210 to the sides and 410 up and
        // down. Even at a zoom of .9, three houses lie outside: 340 and 330 to the left, and 700
        // along y. They show the clamping, and horn and wood, just 10 apart, show it for close
        // neighbours. Gold stays in the middle.
        foreach (var (icon, x, y) in new[] { ("gold", 0, 0), ("horn", -340, 100), ("wood", -330, 110), ("iron", 50, 700) })
            land.Child("House").Move(x, y).Bubble(icon, Palette.Cream).Object.Add(new ClampToMap { pinchableScrollRectIdentifier = "Gallery", topMargin = 0, bottomMargin = 0 });
    }
}
