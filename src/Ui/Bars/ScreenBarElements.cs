using Engine;
using Engine.Building;
using Engine.Drawing;
using Game.Art;
using Game.Currencies;
using Game.Kit;
using Game.Screens;
using Game.Widgets.Badges;

namespace Game.Bars;

public static class ScreenBarElements
{
    /// The height that screens must leave free for the top panel.
    public const float CurrencyPanelHeight = 84;

    extension(SceneObject root)
    {
        /// Defines the currencies that the top panel shows while this screen is open. Call it on the screen's root.
        public TopPanelController CurrencyPanel(TopPanelCurrency[] right, TopPanelCurrency[]? left = null, bool showXpBoost = false)
            => root.Add(new TopPanelController(new(left ?? [], right) { ShowXpBoost = showXpBoost }));

        /// Adds the top panel. These currencies are shown while no screen defines others.
        public TopPanel TopBar(params TopPanelCurrency[] usual)
        {
            var top = root.Child("TopPanel").DockTop(CurrencyPanelHeight).FromEdgeToEdge().OnCanvas(SortingLayer.UI);
            return top.Add(new TopPanel
            {
                canvas = top.Get<Canvas>()!,
                xpBoostItem = TopPanelXpBoost.Build(top).Hidden(),
                defaultController = top.CurrencyPanel(right: usual)
            });
        }

        /// Adds the animation of received rewards. Those without a counter fly to `elsewhere`.
        public void RewardFlights(TopPanel? topPanel, ISceneElement elsewhere, CurrencyBar? ownCounter = null)
        {
            var flights = root.Child("RewardFlights").OnCanvas(SortingLayer.UITopFeedback).Fill();
            flights.Add(new Group { BlocksTouches = false });
            flights.Add(new CompletionRewardsProxyOverlayView { topPanel = topPanel, homeTab = elsewhere.Object, ownCounter = ownCounter });
        }

        /// Adds the top panel and the main tab bar. They are also visible above other screens, so they must not be hidden together with the kingdom.
        public MainTabBar HomeBars()
        {
            var topPanel = root.TopBar(TopPanelCurrency.Energy, TopPanelCurrency.Gold, TopPanelCurrency.Diamond);
            var tabs = root.CastleTabs(
                ("shop", "GetMore.ItemTitle.Shop"),
                ("heroes", "GetMore.HeroesTitle"),
                ("home", "MainTabBar.Home"),
                ("quests", "MainTabBar.Quests"),
                ("guild", "LiveEvents.Guild.Tab.Guild")).OnCanvas(SortingLayer.UI);
            root.RewardFlights(topPanel, elsewhere: tabs[(int)MainTabBarButtonType.Home]);
            return tabs.Object.Add(new MainTabBar
            {
                tabs = tabs,
                myCanvas = tabs.Object.Get<Canvas>()!,
                badges = [.. Enum.GetValues<MainTabBarButtonType>().Select(type => tabs[(int)type].Child("Corner").Bottom(96, 72, y: 42).Badges())],
            });
        }
    }
}
