/*
 * Chooses which panel the guild screen opens with and keeps the visit and warning marks behind the
 * tab's badge. All ways in, from the tab bar, a signal or a direct call, end in Present, which
 * lets one opening run at a time and passes the chosen state to the container view. Before that
 * the lock is checked and, if no guild is known, the server is asked for a limited time. After
 * opening, the tab is marked as visited and a member may be warned of an inactive leader.
 */
using Game.Campaign;
using Game.GuildBosses;
using Game.Heroes.Army;
using Game.Heroes.Card;
using Game.Identity;
using Game.Missions.List;
using Game.PartySelection;
using Game.Players;
using Game.QuickGo;
using Game.Screens;
using Game.Screens.Controllers;
using Game.Screens.Routing;
using Game.Shop;
using Infrastructure.Clocks;
using Infrastructure.Signals;
using Infrastructure.Waiting;
using static Game.Guilds.Hall.GuildScreensContainerState;

namespace Game.Guilds.Hall;

/// Opens the guild screen, which is the last tab of the main tab bar.
public sealed class GuildScreenUIController(UIControllerInjectedDependencies deps, ILocalArenaPlayerProvider arenaPlayers, ILocalPlayerProvider players,
    IUnlockConditionsManager unlocks, IGuildBackendServices guilds, IReadOnlyList<IGuildTabPage> tabPages, ITimeProvider clock, IFrameScheduler frameScheduler,
    IProjectContextSignalBus signals)
    : AbstractUIController<GuildScreensContainerView, VoidPayload>(deps, GuildScreensContainerScene.Name),
        IGuildScreenUIController, IMainTabPage, IPriorityPreloadScreen,
        IRoute<ShowGuildTabSignal>
{
    const double RefreshTimeout = 5;
    /// <summary>
    /// Inside the methods this name means the field, not the constructor parameter that is also
    /// passed to the base class.
    /// </summary>
    readonly UIControllerInjectedDependencies deps = deps;
    /// <summary>
    /// True from the start of an opening until it has finished or failed.
    /// </summary>
    bool isShowing;

    public event Action? OnUpdateMainTabBarNotification;

    public override bool IsPreloadAllowed => IsUnlocked;
    public int PreloadOrder => 50;
    public MainTabBarButtonType Tab => MainTabBarButtonType.Guild;

    protected override bool ShouldClearScreenStackOnOpen => true;
    protected override bool ShouldUnloadOnlyWhenGoingToBackground => true;
    protected override bool ShouldReleaseUnusedScreens => true;
    protected override IReadOnlyList<string> ExcludedFromReleaseUnusedScreens
        => [ShopScene.Name, HeroesScene.Name, MissionsListScene.Name, HeroCardScene.Name, PartySelectionScene.Name];

    bool IsUnlocked => unlocks.IsUnlocked(UnlockItemType.Guilds);

    /// Opens the guild screen and closes all others. Called by the main tab bar, whose `state` isn't needed here.
    public Task Open(object? state) => ShowGuildScreen(UIControllerShowMode.CloseAllScreensAndShow, handleMainTabBar: false);

    /// <summary>
    /// Only tabs that have a page are served; Open then passes the tab on as its number.
    /// </summary>
    public bool Serves(ShowGuildTabSignal signal) => tabPages.Any(page => page.Tab == signal.tab);
    public Task Open(ShowGuildTabSignal signal)
        => ShowGuildSpecificTab((int)signal.tab, UIControllerShowMode.Show, handleMainTabBar: true, signal.bossCategory, signal.shopItem);

    public async Task ShowGuildScreen(UIControllerShowMode showMode, bool handleMainTabBar)
    {
        // Returns before the tab is marked as visited, so a look at the locked panel doesn't use
        // up the badge for a first visit.
        if (!IsUnlocked)
        {
            await Present(new(GuildScreen.Locked), handleMainTabBar);
            return;
        }
        // Doesn't wait for the player: the container shows a waiting panel and replaces it itself
        // once his data are ready.
        if (arenaPlayers.LocalArenaPlayer is not { IsReady: true }) await Present(new(GuildScreen.ArenaPlayerNotReady), handleMainTabBar);
        else if (await HasGuild())
        {
            await ShowMembersTab(showMode, handleMainTabBar);
            // Started only after the panel is presented, since it needs the view, and not awaited,
            // so its server request doesn't delay the visit mark.
            TryShowLeaderInactiveAlert().Forget();
        }
        else await ShowJoinTab(showMode, handleMainTabBar);
        MarkGuildsTabVisited();
    }

    public Task ShowMembersTab(UIControllerShowMode showMode, bool handleMainTabBar) => PresentIfUnlocked(new(GuildScreen.ActiveGuild), handleMainTabBar);
    public Task ShowJoinTab(UIControllerShowMode showMode, bool handleMainTabBar) => PresentIfUnlocked(new(GuildScreen.GuildList), handleMainTabBar);

    public async Task ShowGuildSpecificTab(int tabIndex, UIControllerShowMode showMode, bool handleMainTabBar, GuildBossCategory? guildBossCategory,
        ShopItemSingleViewModel? shopItemToFocus)
    {
        if (!IsUnlocked)
        {
            await Present(new(GuildScreen.Locked), handleMainTabBar);
            return;
        }
        // The tab, boss category and shop item matter only to a member; without a guild they are
        // dropped and the list of guilds opens.
        if (await HasGuild()) await Present(new(GuildScreen.ActiveGuild, new(tabIndex, guildBossCategory, shopItemToFocus)), handleMainTabBar);
        else await ShowJoinTab(showMode, handleMainTabBar);
        MarkGuildsTabVisited();
    }

    /// <summary>
    /// The lock is checked here too, because ShowMembersTab and ShowJoinTab can be called directly.
    /// </summary>
    Task PresentIfUnlocked(GuildScreensContainerState state, bool handleMainTabBar) => Present(IsUnlocked ? state : new(GuildScreen.Locked), handleMainTabBar);

    /// Shows the guild screen. Further requests are ignored until it is open. handleMainTabBar also selects the guild's tab in the main tab bar.
    async Task Present(GuildScreensContainerState state, bool handleMainTabBar)
    {
        // An ignored request completes at once, so its caller goes on before the screen is open.
        if (isShowing) return;
        isShowing = true;
        try
        {
            await Show(new(), state: state);
            if (handleMainTabBar)
                signals.TryFire(new ToggleMainTabBarSignal(MainTabBarButtonType.Guild, shouldIgnoreInvisibility: true, shouldNavigate: false));
        }
        finally { isShowing = false; }
    }

    /// True if the player is in a guild. Asks the server if the game knows of no guild. False if there is no answer within a few seconds; the screen is then
    /// updated later.
    async Task<bool> HasGuild()
    {
        // A null player also counts as having no known guild and leads to the request.
        if (arenaPlayers.LocalArenaPlayer is not { HasGuild: true })
        {
            using var wait = deps.screenLoader.BlockInput(isCovered: true);       // the guild screen would close anything opened meanwhile
            var refresh = arenaPlayers.RefreshCurrentPlayer();
            // The request may outlast the wait, so it is also handed to Forget. WhenAny doesn't
            // throw if the request fails; the check below then decides.
            refresh.Forget();
            // An answer after 2 seconds ends the wait then; without one it ends after 5, and the
            // request keeps running.
            await Task.WhenAny(refresh, frameScheduler.Delay(RefreshTimeout, unscaled: true));
        }
        // Read again, because the refresh may have changed the player.
        return arenaPlayers.LocalArenaPlayer is { HasGuild: true };
    }

    void MarkGuildsTabVisited()
    {
        // Stops only if both marks are set, so the first visit of a later session still updates
        // the badge, and repeated visits raise no event.
        if (players.LocalPlayer is not { } player || player is { data.didVisitGuildTab: true, DidVisitGuildTabThisSession: true }) return;
        player.data.didVisitGuildTab = player.DidVisitGuildTabThisSession = true;
        OnUpdateMainTabBarNotification?.Invoke();
    }

    async Task TryShowLeaderInactiveAlert()
    {
        // The leader himself isn't warned, nor is anyone without a guild.
        if (view is null || arenaPlayers.LocalArenaPlayer is not { HasGuild: true, IsGuildLeader: false } player) return;
        await player.UpdateGuildData(guilds);
        // Checked after the await, during which the player may have left the screen.
        if (view is not { IsOn: true } page || players.LocalPlayer is not { data: var data }) return;      // the screen is also inactive during battles
        if (!InactiveLeaderWarningRule.ShouldWarn(player, data.lastInactiveGuildLeaderWarningTimestamp, clock.Now)) return;
        // Stored before the dialog is answered, so the rule counts this warning even if it is
        // declined. The event then makes the badge apply the rule with the new time.
        data.lastInactiveGuildLeaderWarningTimestamp = clock.Now.toRoundedTimestamp();
        OnUpdateMainTabBarNotification?.Invoke();
        GuildDialogHelper.GuildLeaderInactiveDialog().onAccept += () =>
        {
            // The screen may have left the stack while the dialog was open.
            if (page.IsDisplayedInStack) page.SwitchToGuildSearch();
        };
    }
}
