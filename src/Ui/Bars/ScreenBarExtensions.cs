using Engine;
using Engine.Building;
using Engine.Drawing;
using Game.Art;
using Game.Currencies;
using Game.Kit;
using Game.Screens;
using Game.Widgets.Badges;

namespace Game.Bars;

public static class ScreenBarExtensions
{
    /// The room along the upper edge that a screen leaves to the top bar.
    public const float CurrencyPanelHeight = 84;

    extension(SceneObject root)
    {
        /// On the root of a screen: the currencies that the top bar shows while it is open.
        public TopPanelController Purse(TopPanelCurrency[] right, TopPanelCurrency[]? left = null, bool showXpBoost = false)
            => root.Add(new TopPanelController(new(left ?? [], right) { ShowXpBoost = showXpBoost }));

        /// Shows these currencies as long as no screen has a wish.
        public TopPanel TopBar(params TopPanelCurrency[] usual)
        {
            var top = root.Child("TopPanel").Head(CurrencyPanelHeight).FromEdgeToEdge().OnCanvas(SortingLayer.UI);
            return top.Add(new TopPanel
            {
                canvas = top.Get<Canvas>()!,
                xpBoostItem = TopPanelXpBoost.Build(top).Hidden(),
                defaultController = top.Purse(right: usual)
            });
        }

        /// What was taken flies into the top bar, and what has no counter there to another place.
        public void RewardFlights(TopPanel? topPanel, ISceneElement elsewhere)
        {
            var flights = root.Child("RewardFlights").OnCanvas(SortingLayer.UITopFeedback).Fill();
            flights.Add(new Group { BlocksTouches = false });
            flights.Add(new CompletionRewardsProxyOverlayView { topPanel = topPanel, homeTab = elsewhere.Object });
        }

        /// The top bar and the wall with its five towers. They stand over screens, too: nothing may hide them with the kingdom.
        public MainTabBar HomeBars()
        {
            var topPanel = root.TopBar(TopPanelCurrency.Energy, TopPanelCurrency.Gold, TopPanelCurrency.Diamond);
            var tabs = root.TabWall(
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
