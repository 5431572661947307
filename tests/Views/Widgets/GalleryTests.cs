/*
 * Saves pictures of labels, timers, bars, lists, prices, a story and an explanation, for a person
 * to look at. Each test makes a page with a painted ground, fills it through helpers that place
 * their widgets at fixed coordinates, runs the game for a moment so that animations get under way,
 * and saves what the stage then shows. Saving is also the only check: it asserts that the host has
 * collected no errors.
 */
using Engine;
using Engine.Building;
using Engine.Content;
using Engine.Platform;
using Game.Battles.Visuals;
using Game.Kit;
using Game.Rewards.Items;
using Game.Spare;
using Game.StaticData;
using Game.StaticData.Colors;
using Game.Widgets.FloatingLabels;
using Game.Widgets.Lists;
using Game.Widgets.Prices;
using Game.Widgets.Sliders;
using Game.Widgets.Stories;
using Game.Widgets.Timers;
using Infrastructure.Localization;
using Infrastructure.Signals;
using SkiaSharp;
using Xunit;
using static Game.Widgets.Stories.CharacterStoryDialogViewModel;

namespace Tests.Widgets;

/// Saves pictures of every widget in all states.
public sealed class GalleryTests
{
    /// <summary>
    /// xUnit makes a new instance of the class for each test, so every picture starts from a fresh
    /// game.
    /// </summary>
    readonly HeadlessHost game = new PlayedGame().Host;

    [Fact]
    public void Labels_timers_and_bars()
    {
        var page = Page();
        AddLabels(page);
        AddTimers(page);
        AddBars(page);
        game.Run(seconds: .5);
        Save("Widgets");
    }

    SceneObject Page(SKColor? ground = null)
    {
        var page = game.Scene.Root.Child("Gallery").Fill();
        // The ground is painted before anything else is added, so that it lies behind the widgets.
        page.Paint("Ground", (canvas, _) => canvas.DrawColor(ground ?? Palette.Plum)).Fill();
        return page;
    }

    void Save(string name)
    {
        using var picture = game.Picture(pixelsPerUnit: 1.5f);
        Picture.Save(picture, name);
        Assert.Empty(game.Errors);
    }

    void AddLabels(SceneObject page)
    {
        var labels = new FloatingLabelHeroWrapper(new(), DataLoader.Table<ColorsLibraryObject>(), game.Services.Get<IProjectContextSignalBus>(), game.Scene);
        var types = Enum.GetValues<HeroBattleLabelType>();
        // Mixes labels with and without numbers: every third has an amount and every seventh an
        // image amount. Index 0 gets both, 3 only the amount, 7 only the image amount, and 1
        // neither.
        for (var i = 0; i < types.Length; i++) labels.LoadLabelForType(Place(i), types[i], amount: i % 3 == 0 ? 250 : 0, imageAmount: i % 7 == 0 ? 12 : 0);
        labels.LoadLabelForStatus(Place(types.Length), new() { DisplayName = "Burning", IconRef = "burn" });

        // Fills two columns row by row: 0 goes to (170, 110), 1 to (540, 110) and 2 to (170, 170).
        // The status label takes the place after the last type.
        SceneObject Place(int i) => page.Child("Head").TopLeft(0, 0, x: 170 + i % 2 * 370, y: 110 + i / 2 * 60);
    }

    static void AddTimers(SceneObject page)
    {
        // 52 hours are 2 days and 4 hours, and 59 seconds lie just under a minute, so both long
        // and short times are seen.
        page.Countdown(TimeSpan.FromHours(52)).TopLeft(x: 20, y: 1330);
        page.Countdown(TimeSpan.FromSeconds(59)).TopLeft(x: 200, y: 1330);
        var paused = page.Timer().TopLeft(x: 380, y: 1330);
        // The method returns the same number each time, so the picture doesn't depend on when it
        // is taken.
        paused.SetRefreshMethod(() => 93);
        paused.IsPaused = true;
        page.TextTimer("Ends in").TopLeft(x: 20, y: 1385).TextTimerVisuals.SetRefreshMethod(() => 7260);
    }

    static void AddBars(SceneObject page)
    {
        page.AnimatedBar(BarColor.Experience).TopLeft(220, 29, x: 20, y: 1450).Init(new(new(0, 100, 64)));
        // The smallest filling, 1 of 1000, shows how the bar looks when nearly empty.
        page.AnimatedBar(BarColor.Experience).TopLeft(220, 29, x: 260, y: 1450).Init(new(new(0, 1000, 1)));
        page.AnimatedBar(BarColor.Ally).TopLeft(220, 29, x: 490, y: 1450).Init(new(new(0, 100, 30, null, 20, null, 25, new(63, 160, 240, 255))));
        var falling = new GenericAnimatedSliderViewModel(new(0, 100, 90), shouldAnimateDamageHighlight: true, animationSpeedFast: 1);
        page.AnimatedBar(BarColor.Enemy).TopLeft(220, 29, x: 20, y: 1495).Init(falling);
        // The fall from 90 to 20 begins only after the bar has been given its model, so that the
        // picture has the damage highlight to show.
        falling.AnimateState(new(0, 100, 20));
        page.Child("Levels").TopLeft(460, 29, x: 260, y: 1495).Add(new LevelBar()).Init(currLevel: 4, maxLevel: 9, limit: 7);
    }

    [Fact]
    public void Lists_choices_and_displays()
    {
        var page = Page(Palette.Parchment);
        AddDisplays(page);
        AddChoices(page);
        AddPrices(page);
        AddList(page);
        game.Run(seconds: .8);
        Save("Widgets2");
    }

    [Theory, PicturedLanguages]
    public void A_story(GameLanguages language)
    {
        // The game is already built here, since the field is set before the test runs. The dialog
        // and its line come after the swap, and the line is given by its key, so it appears in
        // this language.
        using var stretch = Texts.Replace(language);
        var page = Page();
        var story = new CharacterStoryDialogViewModel();
        page.CharacterStoryDialog(story);
        // The dialog stands on the stage for a moment before its model gets the line to tell.
        game.Run(seconds: .1);
        story.Init([new(DataLoader.gamesStaticData.CharactersBaseData.InitializedCharactersBaseDatas.First().id, "", ShowDirectionType.Right) { localizationKey = "Loading.OfflineStart.Body" }]);
        game.Run(seconds: .3);
        Save($"Story-{language}");
    }

    [Fact]
    public void An_explanation()
    {
        var page = Page();
        Game.Tutorials.TutorialElements.TutorialDialog(page).Init([new(5, "Two old friends, and the anvil is hot.") { customContentAddress = "-pip hammer > aldric@1.2", showNextButton = true }]);
        game.Run(seconds: .8);
        Save("Explanation");
    }

    void AddDisplays(SceneObject page)
    {
        page.ResourceCapBonus().TopLeft(420, 100, x: 20, y: 20).Show("Warehouse", "wood", 1200, 1800);
        page.TextualReward("hammers").TopLeft(300, 44, x: 460, y: 20).Init("Rare artifacts");
        var reward = page.FloatingReward(90).TopLeft(90, 90, x: 470, y: 70);
        // The reward spends .1 seconds on the stage before it is initialized, which is why this
        // helper needs the game and can't be static.
        game.Run(seconds: .1);
        reward.Initialize(Sprites.Find("chest"));
    }

    static void AddChoices(SceneObject page)
    {
        var signs = page.ScrollSelection<string>("Sign").TopLeft(680, 110, x: 20, y: 190);
        foreach (var sign in new[] { "crown", "skull", "burn", "freeze", "poison", "haste", "shield", "valor" }) signs.AddItem(Sprites.Find(sign), sign);
        // Counted from 0, index 3 is "freeze", far enough along to show signs on both sides of the
        // chosen one.
        signs.SelectIndex(3, focus: true);
    }

    static void AddPrices(SceneObject page)
    {
        var price = page.CurrenciesCostButton(Palette.Green).TopLeft(420, 85, x: 20, y: 330);
        // One price is out of reach and one can be met: 12 are held of the 140 needed, and 5 of
        // the 2 needed.
        price.Init([new(PurchaseableItemTypes.PillarsCurrency, 953, () => 12) { amountNeeded = 140, shouldShowAmountNeededWhenUnavailable = true },
            new(PurchaseableItemTypes.PillarsCurrency, 954, () => 5) { amountNeeded = 2 }], () => { });
    }

    void AddList(SceneObject page)
    {
        page.SunkField().TopLeft(680, 600, x: 20, y: 440);
        // The list lies within the sunk field, 15 in from each side and 10 from top and bottom:
        // 650 + 2 * 15 = 680 and 580 + 2 * 10 = 600.
        var list = page.SmartScroll(spacing: 12, Ranks.Row).TopLeft(650, 580, x: 35, y: 450);
        list.Init(new Ranks());
    }
}
