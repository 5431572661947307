/*
 * Tests how seasons, medals, tutorial hands and floating buttons fit into the kingdom. Most
 * journeys run through Play of KingdomJourneyTests, which starts a saved game, opens the kingdom
 * and checks for errors at the end. Where a test needs a state it can switch, it binds or builds
 * one of the small classes at the bottom in place of the real view model or quests. InWinter
 * supplies a season with known dates, so that tests can pass its end.
 */
using Engine;
using Engine.Building;
using Engine.Input;
using Engine.Particles;
using Engine.Typography;
using Game.Empire;
using Game.Empire.Buildings;
using Game.Empire.Land;
using Game.Home;
using Game.MiniEvents;
using Game.Players.Seasons;
using Game.Shell;
using Game.Spare;
using Game.StaticData;
using Game.Tutorials;
using Game.Widgets.Audio;
using Infrastructure.Clocks;
using Infrastructure.Content;
using Infrastructure.Signals;
using Tests.Missions;
using Xunit;
using static Tests.Empire.KingdomJourneyTests;

namespace Tests.Empire;

/// Tests for what other features add to the kingdom.
public sealed class KingdomGuestsTests
{
    /// <summary>
    /// Numbers of actions, not places in the row. BusyWorkshop shows Details (2) first and Work (1)
    /// second, so a hand that took Upgrade (0) for a place would wrongly point at Details.
    /// </summary>
    const int Upgrade = 0, Work = 1, Details = 2;

    [Theory]
    [InlineData(Details, true)]
    [InlineData(Upgrade, false)]
    public void The_hand_finds_a_floating_button_by_its_action(int action, bool isOffered) => Play(day: 1, (game, _) =>
    {
        game.Visit("WoodMill").Tap("Levels").See("Ascension").Open(() =>
        {
            game.Kingdom.Get<IProjectContextSignalBus>().Fire(
                new FocusOnStructureInstanceSignal(game.Structure("House1").Instance, shouldFocusMap: true, tutorialHandButtonIndex: action));
            return Task.CompletedTask;
        });
        game.See("Details").Settled().SavePicture($"Kingdom-Floating{action}");
        var hands = game.Host.Scene.Root.GetAll<TutorialHandObject>(includeInactive: false);
        Assert.Equal(isOffered, hands.Any(hand => hand.Object.Parent!.FindComponentInChildren<Label>()?.Text == "Details"));

        game.Tap("Details").Miss("Work");
        // The binding below makes houses use BusyWorkshop, so the cast holds. Pressed proves that
        // the tap arrived once and with the action's number.
        Assert.Equal([Details], ((BusyWorkshop)game.Kingdom.Get<StructureViewModelCache>().GetOrCreateStructureViewModel(game.Structure("House1"))).Pressed);
        Assert.True(game.Shown<KingdomScreen>()!.map.pinchableScrollRect.IsVertical, "The map can't be dragged any more.");
    }, projectContainer => projectContainer.BindStructureViewModel<BusyWorkshop>(EmpireStructureType.House));

    [Fact]
    public void A_season_dresses_the_kingdom_and_its_medal_goes_with_it()
    {
        SeasonConfig[] seasons = [.. RealContent.Tables.Table<SeasonConfigsContainer>().Yearly.Select(yearly => yearly.Season)];
        Play(day: 30, (game, _) =>
        {
            Assert.InRange(game.Host.Scene.Root.GetAll<MiniEventBubbleView>(includeInactive: false).Count(medal => medal.tooltip.Object.ActiveSelf), 0, 1);      // only one speaks at a time, and none for long
            // The season table names its music, scenes, drawings and tints by strings. A misspelt
            // one would otherwise show up only when its season begins.
            Assert.All(seasons, season =>
            {
                Assert.Contains(season.KingdomScreenMusic!, SoundsLibraryObject.All);
                Assert.Contains(season.KingdomScreenOverlayTemplate, game.Kingdom.Get<SceneBuilderRegistry>().Names);
                string?[] props = [.. season.KingdomStructureOverlays.Values, season.KingdomScreenSky, season.KingdomScreenSky2];
                // OfType drops the nulls, so a season may go without a prop or a sky. Except
                // leaves the unknown names, which a failure then prints.
                Assert.Empty(props.OfType<string>().Except(ContentFileReader.Names("drawings/props")));
                Assert.Empty(new[] { season.KingdomScreenBackground, season.KingdomScreenWater }.OfType<string>().Except(SeasonTint.Names));
            });

            var medal = game.Shown<SeasonBubbleView>()!.bubble;
            Assert.Equal(2, Snowmen(game));
            Assert.Contains(game.Shown<KingdomMapSeasonalAssetsLoader>()!.overlayContainer!.GetAll<Emitter>(includeInactive: false), snow => snow.IsBusy);
            Assert.Equal((true, false), (medal.IsActive, HasBadge(medal)));

            game.Kingdom.Get<SeasonalQuests>().IsOneDone = true;
            // The changed flag tells nobody by itself; the badge appears when the helper looks
            // again.
            game.Kingdom.Get<MainScreenNotificationHelper>().ForceCheckNotificationsNeeded();
            game.See("6D*").SavePicture("Kingdom-Season");
            Assert.True(HasBadge(medal));

            game.Tap("Season").See("Heroes of the season").Press(Key.Escape).Miss("Heroes of the season");

            // Six days and some hours were left, as the medal said, so seven days lead past the
            // end.
            game.Pass(TimeSpan.FromDays(7));
            Assert.False(medal.IsActive);
        }, projectContainer => projectContainer.BindAll<SeasonalQuests>(), InWinter());
    }

    /// The snow is in the kingdom of players who haven't unlocked seasons yet, too.
    [Fact]
    public void A_newcomer_finds_snow_at_home() => Play(day: 7, (game, _) => Assert.Equal(2, Snowmen(game)), content: InWinter());

    /// The kingdom is reloaded at the same position, but not while something is open.
    [Fact]
    public void Home_takes_off_the_dress_of_a_season_that_has_ended_meanwhile() => Play(day: 7, (game, _) =>
    {
        var map = game.Shown<KingdomScreen>()!.map.pinchableScrollRect;
        (map.Zoom, map.Position) = (1.4f, new(-150, 320));
        // Read back from the map, so that the later comparison rests on what it really took.
        var place = (map.Zoom, map.Position);
        game.Tap("Quests").Settled().Pass(TimeSpan.FromDays(7));
        // A second thing is open besides Quests. When Escape closes Quests, these buttons alone
        // still have to hold the reload back, which is why the old map must be alive below.
        map.Object.GetAll<FloatingButtons>(includeInactive: false).First().Show([new(Details, "Details", "info")]);
        game.Press(Key.Escape).HearAll().See("Details");
        Assert.True(map.IsAlive);

        // With the buttons gone nothing is open any more, and the reload may begin. Waiting for
        // the overlay too makes sure that the new home is ready.
        game.Press(Key.Escape).Until(() => !map.IsAlive && !game.Host.Services.Get<ILoadingProgressOverlay>().IsDisplaying(), "the home of another season");
        // The old map is dead, so it has to be looked up again before its place is compared.
        map = game.Shown<KingdomScreen>()!.map.pinchableScrollRect;
        Assert.Equal((0, place), (Snowmen(game), (map.Zoom, map.Position)));
    }, content: InWinter());

    [Fact]
    public void A_medal_follows_its_feature_and_makes_way_for_the_builders() => Play(day: 7, (game, _) =>
    {
        var brews = new Brews();
        // Builds the medal by hand in the left slot, inside the host's run, so that the test holds
        // the view model and can switch the offer.
        var medal = game.Host.Run(() => Task.FromResult(SeasonalBrewsBubbleView.Build(game.Shown<KingdomScreen>()!.places[HomeHudSlot.Left], brews))).seasonBrewsButton.Object;
        game.Settled().Miss("SeasonalBrews");
        brews.Offer();
        game.See("SeasonalBrews").SavePicture("Kingdom-Brews");
        // The badge comes from IsFreeAvailable, which Brews answers with true.
        Assert.True(HasBadge(medal));

        game.Tap("Builders").Settled();
        Assert.False(medal.IsActive);
        // The second tap on Builders closes the panel and brings the medal back. Tapping the medal
        // calls HandleClick, which withdraws the offer, so it disappears.
        game.Tap("Builders").Settled().Tap("SeasonalBrews").Miss("SeasonalBrews");
    });

    /// Parts that no installer binds would never be shown.
    [Fact]
    public void All_that_is_made_for_the_home_screen_hangs_there()
    {
        var made = typeof(IHomeHudPart).Assembly.GetTypes().Where(type => type.IsAssignableTo(typeof(IHomeHudPart)) && !type.IsAbstract);
        // Compares concrete types, so the order of the bindings doesn't matter, nor does a part
        // that is bound twice.
        var forgotten = made.Except(new PlayedGame().Kingdom.Get<IReadOnlyList<IHomeHudPart>>().Select(part => part.GetType()));
        Assert.True(!forgotten.Any(), string.Join("\n", forgotten.Select(part => $"No installer binds {part} as an {nameof(IHomeHudPart)}")));
    }

    /// <summary>
    /// Real content with winter as the one season in its container, lasting ten days around the
    /// time at which the tests play. Single throws if the yearly seasons hold no winter or two.
    /// </summary>
    static IGameStaticDataContainer InWinter()
    {
        var start = new DateTime(2026, 5, 1);
        var winter = RealContent.Tables.Table<SeasonConfigsContainer>().Yearly.Select(yearly => yearly.Season).Single(season => season.Id == "winter");
        // The with expression changes a copy, so the season in the shared tables keeps its own
        // dates.
        return RealContent.Tables.With(new SeasonConfigsContainer { seasonConfigs = [winter with { StartDate = start.toTimestamp(), EndDate = start.AddDays(10).toTimestamp() }] });
    }

    static int Snowmen(PlayedGame game) => game.Host.Scene.Root.GetAll<MultiResolutionGraphic>(includeInactive: false).Count(picture => picture.Object.Name == "snowman");

    /// <summary>
    /// A badge is an active label with an exclamation mark, anywhere inside the medal.
    /// </summary>
    static bool HasBadge(SceneObject medal) => medal.GetAll<Label>(includeInactive: false).Any(label => label.Text == "!");

    /// <summary>
    /// A house with work in progress that records what is pressed. Its services are null, so
    /// inherited members that need them can't be used here.
    /// </summary>
    sealed class BusyWorkshop(IStructureManager manager) : StructureViewModel(manager, services: null!)
    {
        public List<int> Pressed { get; } = [];

        public override IReadOnlyList<FloatingButtons.ButtonSetup> FloatingButtonSetups => [new(Details, "Details", "info"), new(Work, "Work", "anvil")];
        /// <summary>
        /// Returns the same snapshot each time, with 200 of 600 left, so the bar stands still at
        /// two thirds.
        /// </summary>
        public override Func<EmpireAnimatedSlider.Snapshot> Progress => () => EmpireAnimatedSlider.Snapshot.Countdown(total: 600, left: 200);

        public override void HandleFloatingButtonClicked(StructureView view, int index) => Pressed.Add(index);
    }

    sealed class SeasonalQuests : NoQuests
    {
        public bool IsOneDone { get; set; }
        public override bool HasCompletedSeasonalDailyQuests => IsOneDone;
    }

    sealed class Brews : ISeasonalBrewsBubbleViewModel
    {
        public event Action? OnRefreshBubbleViewRequired;

        public bool ShouldShowBubble { get; private set; }
        public bool IsFreeAvailable => true;
        public bool IsOnSale => false;
        public string BubbleSprite => "horn-halloween";

        public void HandleClick() => Offer(isOn: false);

        public void Offer(bool isOn = true)
        {
            // The flag has to be set before the event is raised, because listeners read it to
            // decide whether to show the bubble.
            ShouldShowBubble = isOn;
            OnRefreshBubbleViewRequired?.Invoke();
        }
    }
}
