/*
 * Plays the currency panel and the main tab bar against a stage that holds nothing else. The
 * constructor binds the test's own pages and badge, has the signals that ask for more routed to
 * Ways, which notes them as text, and then builds the tab bar on the scene root. Tests open Blank
 * screens, tap towers or fire signals, and compare the panel, the notes or the active tab with
 * what the screen stack holds. Dispose ends the game of the test instance.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Bars;
using Game.Battles.Costs;
using Game.Currencies;
using Game.GetMore;
using Game.Kit;
using Game.Screens;
using Game.Screens.Routing;
using Game.Shop;
using Infrastructure.Signals;
using Tests.Screens;
using Xunit;
using static Game.Currencies.TopPanelCurrency;
using static Game.Widgets.Badges.PanelNotificationController;

namespace Tests.Bars;

/// Tests for both bars on an empty stage, with pages and destinations of the test.
public sealed class HomeBarsTests : IDisposable
{
    readonly StartedGame started;
    readonly Ways ways = new();
    readonly Reason reason = new();
    /// <summary>
    /// The loading times differ, so a quick page can overtake a slow one in the random test. Index
    /// 1, Heroes, is the page that a test below breaks.
    /// </summary>
    readonly Page[] pages = [new(MainTabBarButtonType.Shop, frames: 7), new(MainTabBarButtonType.Heroes, frames: 0), new(MainTabBarButtonType.Quests, frames: 2)];
    readonly SubscriptionSet routing = new();
    readonly MainTabBar tabBar;

    public HomeBarsTests()
    {
        // Pages and badge are bound while the game is put together; they exist by then, as field
        // initializers run before this body.
        started = new(bindings: services =>
        {
            foreach (var page in pages) services.BindInstance<IMainTabPage>(page);
            services.BindInstance<IMainTabBadge>(reason);
        });
        _ = started.Player;
        started.Get<MapScreensManager>().Follow([ways], routing);
        foreach (var page in pages) page.Game = Game;
        tabBar = new TemplateInstantiator<MainTabBar>(root => root.Fill().HomeBars()).Create(Game.Host.Scene.Root);
        Game.Host.Run(seconds: .1);
    }

    PlayedGame Game => started.Game;
    TopPanel Purse => Game.Shown<TopPanel>()!;
    /// <summary>
    /// Reads the currencies from left to right as drawn: M31 is the x shift of the world matrix.
    /// </summary>
    IEnumerable<TopPanelCurrency> Shown => Purse.Object.GetAll<CurrencyBar>(includeInactive: false).OrderBy(bar => bar.Object.World.M31).Select(bar => bar.Currency!.Value);

    public void Dispose() => started.Dispose();

    [Fact]
    public void The_purse_belongs_to_the_topmost_screen_that_has_a_wish_and_keeps_its_battle_currency()
    {
        Assert.Equal([Energy, Gold, Diamond], Shown);
        var arena = Open(root => root.CurrencyPanel(right: [Gold, Energy], left: [Gold, Diamond]));
        arena.TopPanelController!.UpdateBattleCurrency(BattleCurrencyType.RuzOriTickets);
        // Gold is wished for on both sides but shows once, on the right, and the battle currency
        // stands where Energy was asked for.
        Assert.Equal([Diamond, Gold, RuzOriArenaTickets], Shown);

        var dialog = Open(isFullScreen: false);
        Assert.Equal([Diamond, Gold, RuzOriArenaTickets], Shown);
        // The bounds are inclusive, so adding and taking away one puts the purse strictly between
        // the two screens.
        Assert.InRange(Purse.canvas.Order, arena.Object.Get<Canvas>()!.Order + 1, dialog.Object.Get<Canvas>()!.Order - 1);

        var other = Open();
        Assert.Empty(Shown);
        other.Close();
        Assert.Equal([Diamond, Gold, RuzOriArenaTickets], Shown);

        Game.Stack.CloseAllScreens();
        Assert.Equal([Energy, Gold, Diamond], Shown);
    }

    [Fact]
    public void A_group_shares_one_plus_and_a_bar_without_a_way_has_none()
    {
        ways.Closed = GetMoreType.Gold;
        Open(root => root.CurrencyPanel(right: [Gold], left: [LesserForcePotions, GreaterForcePotions, SuperiorForcePotions], showXpBoost: true));
        Game.SavePicture("Purse");
        // From left to right: the three potions with the plus on the last, then Gold, which Ways
        // refuses to serve. The XP boost adds no currency bar to this list.
        Assert.Equal([false, false, true, false], Shown.Select(currency => Purse.BarOf(currency)!.plusImage.ActiveSelf));

        Game.Click(Purse.BarOf(SuperiorForcePotions)!);
        Assert.Equal(["Potion (Force, )"], ways.Opened);
    }

    [Theory]
    [InlineData(Gold, "Gold ")]
    [InlineData(Diamond, "Shop Diamonds")]
    [InlineData(TrainDummies, "Energy Train")]
    [InlineData(TowersArenaTickets, "Energy TowersArena")]
    [InlineData(VazovidiBossKeys, "Daily VazovidiBossKeys")]
    [InlineData(SummonHeroPool, "SummonTokens HERO_POOL")]
    [InlineData(SummonSeasonal, "SummonTokens SEASONAL")]
    [InlineData(SummonDragonIce, "DragonEggs DRAGON_ICE")]
    [InlineData(LesserCouragePotions, "Potion (Courage, )")]
    [InlineData(AdvancedTankTalentItems, "TalentItem (Tank, Advanced)")]
    [InlineData(SilverPillarsCurrency, "PillarsCurrency ")]
    [InlineData(SkillScroll, "SkillScroll Rare")]
    [InlineData(RewardsBooster5X, "RewardBooster Booster5X")]
    [InlineData(DragonSkillCurrency, "DragonTooth ")]
    [InlineData(ArmySizeCapHeroesScreen, "Army")]
    [InlineData(FullRefillEnergy, null)]
    [InlineData(Power, null)]
    [InlineData(DeckCurrency, null)]
    [InlineData(StickerJokers, null)]
    public void A_tap_leads_to_more(TopPanelCurrency currency, string? expected)
    {
        var taps = started.Get<ITopPanelClickHandlers>();
        taps.HandleClick(currency.Group, currency);
        // SingleOrDefault also fails if one tap opens two screens. HasRoute must agree with what
        // the tap did: a null row means no note and no route.
        Assert.Equal((expected, expected is not null), (ways.Opened.SingleOrDefault(), taps.HasRoute(currency)));
    }

    [Theory]
    [InlineData(true, 12, "9+")]
    [InlineData(true, 9, "9")]
    [InlineData(true, -1, "!")]
    [InlineData(false, 3, null)]
    public void A_tower_shows_its_reason(bool isActive, int count, string? expected)
    {
        reason.Tell(isActive, count);
        // Badges are indexed by the number of the enum value; an inactive reason leaves no active
        // label, which reads as null.
        Assert.Equal(expected, tabBar.badges[(int)MainTabBarButtonType.Quests].Object.GetAll<Label>(includeInactive: false).SingleOrDefault()?.Text);
    }

    /// Buttons without a tower, like "Battle", react on their lower half.
    [Theory]
    [InlineData(MainTabBarButtonType.Quests, 130, false)]
    [InlineData(MainTabBarButtonType.Quests, 105, true)]
    [InlineData(MainTabBarButtonType.Home, 130, true)]
    public void A_tower_takes_clicks_only_where_it_is_drawn(MainTabBarButtonType type, float height, bool isTower)
    {
        var tower = tabBar.tabs[(int)type];
        var (min, max) = tower.PointBounds;
        // The height counts back from the edge with the greatest Y, in the middle of the tab's
        // width.
        var touched = Game.Host.Touches.At(new((min.X + max.X) / 2, max.Y - height));
        Assert.Equal(isTower, touched.Any(hit => hit.IsInside(tower)));
        // Outside the drawn tower the whole bar must let the touch through, not just this tab.
        Assert.Equal(isTower, touched.Any(hit => hit.IsInside(tabBar.Object)));
    }

    [Fact]
    public void A_page_that_fails_leaves_home_up_and_the_bar_listening()
    {
        pages[1].IsBroken = true;
        Game.Tap("Heroes");
        Assert.Equal(MainTabBarButtonType.Home, tabBar.ActiveTab);

        started.Get<IProjectContextSignalBus>().Fire(new ToggleMainTabBarSignal(MainTabBarButtonType.Quests));
        Game.Settle();
        Assert.Equal("Quests", Game.Stack.TopScreen?.Name);
    }

    [Fact]
    public void A_page_over_another_gives_the_tower_back()
    {
        Game.Tap("Quests");
        // Opened straight on the stack and not through the page, so the tower has to follow the
        // open screen and not a tap.
        var shop = Blank.Open(Game, "Shop", isFullScreen: true);
        Assert.Equal(MainTabBarButtonType.Shop, tabBar.ActiveTab);
        shop.Close();
        Assert.Equal(MainTabBarButtonType.Quests, tabBar.ActiveTab);
    }

    [Fact]
    public void Whatever_the_player_does_the_tower_of_what_is_open_is_up()
    {
        // The fixed seed replays the same choices, so a failure can be repeated.
        var random = new Random(5);
        MainTabBarButtonType[] towers = [.. pages.Select(page => page.Tab), MainTabBarButtonType.Home];
        for (var round = 0; round < 150; round++)
        {
            for (var deeds = random.Next(1, 4); deeds > 0; deeds--)
            {
                var tower = towers[random.Next(towers.Length)];
                // Where a guard fails, the case falls to default and a tower is tapped. The guard
                // on Open keeps an Other screen from becoming the lowest one, whose name the check
                // below compares with a tab.
                switch (random.Next(4))
                {
                    case 0: started.Get<IProjectContextSignalBus>().Fire(new ToggleMainTabBarSignal(tower, shouldIgnoreInvisibility: random.Next(2) == 0)); break;
                    case 1 when !Game.Stack.IsEmpty: Game.Stack.HandleBackPressed(); break;
                    case 2 when !Game.Stack.IsEmpty: Open(); break;
                    default: tabBar.tabs.Tapped!((int)tower); break;
                }
                // Zero to three frames pass, fewer than the seven that Shop needs, so a deed can
                // meet a page that is still loading.
                Game.Host.Run(seconds: random.Next(4) / 60.0);
            }
            Game.Host.Run(seconds: .35);
            Assert.Equal(Game.Stack.IsEmpty ? "Home" : Game.Stack.GetScreenAt(0).Name, $"{tabBar.ActiveTab}");
        }
        Assert.Empty(Game.Host.Errors);
    }

    Blank Open(Action<SceneObject>? build = null, bool isFullScreen = true) => Blank.Open(Game, "Other", isFullScreen, build);

    sealed class Blank(bool isFullScreen) : PresentableScreen
    {
        public override bool IsFullScreen => isFullScreen;
        public override bool ShouldHideMainTabBar => Name == "Other";

        public static Blank Open(PlayedGame game, string name, bool isFullScreen, Action<SceneObject>? build = null)
        {
            var root = game.Host.Scene.Root.Child(name).Fill().Hidden();
            // Runs before the screen is added and shown, so its currency panel is in place by
            // then.
            build?.Invoke(root);
            var screen = root.Add(new Blank(isFullScreen));
            screen.Show();
            return screen;
        }
    }

    /// A page that takes some frames to load.
    sealed class Page(MainTabBarButtonType tab, int frames) : IMainTabPage
    {
        public MainTabBarButtonType Tab => tab;
        public string SceneName => $"{tab}";
        public PlayedGame Game { get; set; } = null!;
        public bool IsBroken { get; set; }

        public Task Open(object? state) => Game.Host.Scene.Loop.Begin(async () =>
        {
            // Disposed when the method ends, also when the throw below ends it early.
            using var announcement = Game.Stack.AnnounceScreen();
            if (IsBroken) throw new OperationCanceledException();
            if (frames > 0) await Game.Host.Scene.Loop.Frames(frames);
            // Clears the stack after the wait and not before it, so the page that finishes last
            // becomes the lowest screen.
            Game.Stack.CloseAllScreens();
            Blank.Open(Game, $"{tab}", isFullScreen: true);
        });
    }

    sealed class Reason : IMainTabBadge
    {
        (bool, int, NotificationType) sign;

        public event Action? Changed;

        public MainTabBarButtonType Tab => MainTabBarButtonType.Quests;

        public (bool isActive, int count, NotificationType type) ShouldShowNotification() => sign;

        public void Tell(bool isActive, int count)
        {
            // Stored before the event, because a listener that asks at once must get the new sign.
            sign = (isActive, count, NotificationType.Exclamation);
            Changed?.Invoke();
        }
    }

    sealed class Ways : IRoute<GenericGetMoreRequestedSignal>, IRoute<EnergyPopupRequestedSignal>, IRoute<DailyResettingCurrencyPopupViewRequestedSignal>,
        IRoute<ShopRequestedSignal>, IRoute<ArmyCapRequestedSignal>
    {
        public List<string> Opened { get; } = [];
        public GetMoreType? Closed { get; set; }

        /// <summary>
        /// Closed is null unless a test sets it, and then no type is refused.
        /// </summary>
        public bool Serves(GenericGetMoreRequestedSignal signal) => signal.type != Closed;
        /// <summary>
        /// Missing metadata prints as nothing, which is why the expected Gold note ends in a space.
        /// </summary>
        public Task Open(GenericGetMoreRequestedSignal signal) => Note($"{signal.type} {signal.metadata}");
        public Task Open(EnergyPopupRequestedSignal signal) => Note($"Energy {signal.energyType}");
        public Task Open(DailyResettingCurrencyPopupViewRequestedSignal signal) => Note($"Daily {signal.CurrencyType}");
        public Task Open(ShopRequestedSignal signal) => Note($"Shop {signal.state.sectionLinkType}");
        public Task Open(ArmyCapRequestedSignal signal) => Note("Army");

        Task Note(string screen)
        {
            Opened.Add(screen);
            return Task.CompletedTask;
        }
    }
}
