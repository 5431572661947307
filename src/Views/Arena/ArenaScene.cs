/*
 * Builds both arena screens with one shared method, in which isRaids selects the title and the
 * variants of the attack and defense pages. The six pages, their tabs and their badges are linked
 * by position alone. All pages start hidden, and ArenaScreen then shows the one that belongs to
 * the chosen tab.
 */
using Engine;
using Engine.Building;
using Game.Arena.Attack;
using Game.Arena.Defense;
using Game.Arena.Pages;
using Game.Art;
using Game.Bars;
using Game.Currencies;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Widgets.Audio;
using Game.Widgets.Badges;

namespace Game.Arena;

/// Creates the screens of both arenas, which have the same layout.
public static class ArenaScene
{
    /// <summary>
    /// Keys under which the two builders below are registered.
    /// </summary>
    public const string RuzOri = "RuzOriScene", TowersArena = "TowersArenaScene";

    /// The height of the tab bar at the bottom of the arena screens.
    internal const float TabBarHeight = 157;

    [SceneBuilder(RuzOri)]
    public static ArenaScreen BuildArena(SceneObject root) => Build(root, TopPanelCurrency.RuzOriArenaTickets, isRaids: false);

    [SceneBuilder(TowersArena)]
    public static ArenaScreen BuildRaids(SceneObject root) => Build(root, TopPanelCurrency.TowersArenaTickets, isRaids: true);

    static ArenaScreen Build(SceneObject root, TopPanelCurrency tickets, bool isRaids)
    {
        root.Add(new ScreenMusic(AudioManager.MusicType.RuzOri));
        var background = root.Paint(new PageBackground()).BlockTouches().FillWindow();
        var title = isRaids ? "General.TowersArena" : "Playmode.Arena";
        // ArenaScreen casts a tab's index to TabType and uses it as an index here, so this order
        // must match both that enum and the tabs below. A page inserted in only one place would
        // open under the wrong tab.
        AbstractArenaPage[] pages =
        [
            AttackTabView.Build(Page("Attack"), title, isRaids),
            TiersTabView.Build(Page("Tiers")),
            DefenseTabView.Build(Page("Defense"), isRaids),
            BattleLogTabView.Build(Page("Log")),
            RankingPage.Build(Page("Leaderboard")),
            SeasonalBonusesPage.Build(Page("Statuses")),
        ];
        // In the order of the pages: tapping the third tab, index 2, shows the defense page and
        // its badge is badges[2].
        var tabBar = root.CastleTabs(
            ("battle", "ArenaScreen.Tab.Attack"), ("league-gold", "ArenaScreen.Tab.Tiers"), ("shield", "ArenaScreen.Tab.Defense"),
            ("scroll", "ArenaScreen.Tab.Log"), ("crown", "ArenaScreen.Tab.Leaderboard"), ("bonus", "ArenaScreen.Tab.Statuses"));
        root.CurrencyPanel(right: [tickets, TopPanelCurrency.Diamond]);
        // A separate layer that reaches the window's edges, for the back and help buttons.
        var corners = root.Child("Corners").Fill().FromEdgeToEdge();
        return root.Add(new ArenaScreen
        {
            background = background,
            backButton = corners.BackButton(),
            infoButton = corners.HelpButton(),
            pages = pages,
            tabs = tabBar,
            badges = [.. pages.Select((_, index) => tabBar[index].Child("Corner").Bottom(96, 72, y: 42).Badges())],
        });

        // Hidden from the start, so that no page is active before ArenaScreen.ShowTab chooses one.
        SceneObject Page(string name) => root.Child(name).Fill().Hidden();
    }
}
