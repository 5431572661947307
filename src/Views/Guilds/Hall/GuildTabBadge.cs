/*
 * Works out the guild tab's badge on request and tells listeners when to ask again. Initialize
 * ties the events of the guild screen, join requests, player, chat and tab pages to Tell, which
 * raises Changed without saying what changed. ShouldShowNotification then goes through its cases
 * in order of importance and returns the first that applies, with unread chat last. The boss badge
 * below is separate and depends on this class for its updates.
 */
using Game.Campaign;
using Game.Chat;
using Game.Identity;
using Game.Players;
using Game.QuickGo;
using Game.Screens;
using Infrastructure.Clocks;
using Infrastructure.Signals;
using static Game.Widgets.Badges.PanelNotificationController;

namespace Game.Guilds.Hall;

/// The badge of the guild tab. Shows rewards, requests to join, completed tasks, other news or the number of unread messages.
sealed class GuildTabBadge(ILocalArenaPlayerProvider online, ILocalPlayerProvider players, IUnlockConditionsManager unlocks, IGuildJoinRequestsManager requests,
    IGuildScreenUIController screens, IReadOnlyList<IGuildTabPage> tabPages, MiniChatViewModel chat, ITimeProvider clock) : SignalListenerService, IMainTabBadge
{
    public event Action? Changed;

    public MainTabBarButtonType Tab => MainTabBarButtonType.Guild;

    public (bool isActive, int count, NotificationType type) ShouldShowNotification()
    {
        // Without the unlocked feature or a local player the default value is returned, whose
        // isActive is false.
        if (!unlocks.IsUnlocked(UnlockItemType.Guilds) || players.LocalPlayer is not { } player) return default;
        // All pages are asked here, before any case is tested. A tab without a page yields an
        // empty group rather than an error.
        var (lord, signs) = (online.LocalArenaPlayer, tabPages.ToLookup(page => page.Tab, page => page.ShouldShowNotification()));
        // Comes first so that a reward in the shop isn't hidden by an exclamation mark, even
        // before the first visit.
        if (lord is { HasGuild: true } && signs[GuildTab.Shop].Any(sign => sign.isShown)) return (true, -1, NotificationType.Reward);
        // Any one of these is enough. The session mark counts only for a player known to have no
        // guild; a null lord matches neither true nor false.
        if (!player.data.didVisitGuildTab
            || lord is { HasGuild: false } && !player.DidVisitGuildTabThisSession
            || requests.JoinRequests.Count > 0
            || lord is { HasGuild: true } && signs[GuildTab.Activities].Any(sign => sign.isShown)
            || InactiveLeaderWarningRule.ShouldWarn(lord, player.data.lastInactiveGuildLeaderWarningTimestamp, clock.Now)) return (true,
                -1, NotificationType.Exclamation);
        var (unread, maybeMore) = chat.GuildUnreadCount;
        // An inexact number isn't shown: 12 unread gives 12, but -1 if maybeMore is true.
        return (unread > 0, maybeMore ? -1 : unread, NotificationType.Exclamation);
    }

    public override void Initialize()
    {
        // The second action undoes the first and must remove the same method that was added.
        listening.To(() => screens.OnUpdateMainTabBarNotification += Tell, () => screens.OnUpdateMainTabBarNotification -= Tell);
        listening.To(() => requests.OnJoinRequestsUpdated += Tell, () => requests.OnJoinRequestsUpdated -= Tell);
        listening.To(() => online.OnArenaPlayerGuildChanged += TellOfGuild, () => online.OnArenaPlayerGuildChanged -= TellOfGuild);
        // Runs when the player's data are there, possibly after Initialize has returned, so Tell
        // is called for whoever asked too early.
        online.RunWhenLocalPlayerReady(lord =>
        {
            listening.To(() => lord.onPlayerDetailsUpdated += Tell, () => lord.onPlayerDetailsUpdated -= Tell);
            Tell();
        });
        listening.To(() => chat.OnDataChanged += Tell, () => chat.OnDataChanged -= Tell);
        // Covers all pages, including that for bosses, which is why the boss badge needs no event
        // of its own.
        foreach (var page in tabPages) listening.To(() => page.Changed += Tell, () => page.Changed -= Tell);
    }

    /// <summary>
    /// Does nothing while nobody listens.
    /// </summary>
    void Tell() => Changed?.Invoke();
    void TellOfGuild(string? guildId) => Tell();
}

/// The badge for rewards from guild bosses. Has the lowest priority.
sealed class GuildBossRewardBadge(IReadOnlyList<IGuildTabPage> tabPages, IUnlockConditionsManager unlocks) : IMainTabBadge
{
    /// <summary>
    /// Null if there is no page for bosses; the page is looked up once, but its notification is
    /// read at each request.
    /// </summary>
    readonly IGuildTabPage? bosses = tabPages.FirstOrDefault(page => page.Tab == GuildTab.Bosses);

    /// Never raised, since GuildTabBadge raises its event for the same changes.
    public event Action? Changed { add { } remove { } }

    public MainTabBarButtonType Tab => MainTabBarButtonType.Guild;
    public int Order => 2;

    /// <summary>
    /// The page isn't asked while guilds are locked, and a missing page counts as nothing to show.
    /// </summary>
    public (bool isActive, int count, NotificationType type) ShouldShowNotification() =>
        (unlocks.IsUnlocked(UnlockItemType.Guilds) && bosses?.ShouldShowNotification().isShown == true, -1, NotificationType.Reward);
}
