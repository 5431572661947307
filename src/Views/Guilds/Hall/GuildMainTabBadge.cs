/*
 * Decides what the guild tab's badge shows and reports when that may have changed. Initialize
 * subscribes to the sources the decision reads, and each of their events ends in Changed; no
 * result is stored, so ShouldShowNotification works it out afresh from current data. The first
 * matching case wins: shop reward, then news, then unread chat. A second badge covers boss rewards
 * and relies on the first one's event.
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
sealed class GuildMainTabBadge(ILocalArenaPlayerProvider arenaPlayers, ILocalPlayerProvider players, IUnlockConditionsManager unlocks,
    IGuildJoinRequestsManager requests, IGuildScreenUIController screens, IReadOnlyList<IGuildTabPage> tabPages, MiniChatViewModel chat,
    ITimeProvider clock) : SignalListenerBase, IMainTabBadge
{
    public event Action? Changed;

    public MainTabBarButtonType Tab => MainTabBarButtonType.Guild;

    public (bool isActive, int count, NotificationType type) ShouldShowNotification()
    {
        if (!unlocks.IsUnlocked(UnlockItemType.Guilds) || players.LocalPlayer is not { } player) return default;
        // ToLookup asks each page at once, and gives an empty sequence for a tab without a page,
        // so the Any calls below are then false.
        var (arenaPlayer, badges) = (arenaPlayers.LocalArenaPlayer, tabPages.ToLookup(page => page.Tab, page => page.ShouldShowNotification()));
        if (arenaPlayer is { HasGuild: true } && badges[GuildScreenTab.Shop].Any(badge => badge.isShown)) return (true, -1, NotificationType.Reward);
        // If the arena player is null, neither HasGuild pattern matches, so only the visit flag,
        // the join requests and the warning rule can decide.
        if (!player.data.didVisitGuildTab
            || arenaPlayer is { HasGuild: false } && !player.DidVisitGuildTabThisSession
            || requests.JoinRequests.Count > 0
            || arenaPlayer is { HasGuild: true } && badges[GuildScreenTab.Activities].Any(badge => badge.isShown)
            || InactiveLeaderWarningRule.ShouldWarn(arenaPlayer, player.data.lastInactiveGuildLeaderWarningTimestamp, clock.Now)) return (true,
                -1, NotificationType.Exclamation);
        var (unread, maybeMore) = chat.GuildUnreadCount;
        // With 7 unread messages the count is 7, or -1 if there may be more; with 0 the badge is
        // inactive.
        return (unread > 0, maybeMore ? -1 : unread, NotificationType.Exclamation);
    }

    public override void Initialize()
    {
        // Each subscription is paired with its removal. Both must name the same method, or the
        // handler would stay attached.
        listening.To(() => screens.OnUpdateMainTabBarNotification += NotifyChanged, () => screens.OnUpdateMainTabBarNotification -= NotifyChanged);
        listening.To(() => requests.OnJoinRequestsUpdated += NotifyChanged, () => requests.OnJoinRequestsUpdated -= NotifyChanged);
        listening.To(() => arenaPlayers.OnArenaPlayerGuildChanged += OnGuildChanged, () => arenaPlayers.OnArenaPlayerGuildChanged -= OnGuildChanged);
        // The player may not be available yet, so his event is attached in the callback. The extra
        // notification replaces a badge that was worked out without him.
        arenaPlayers.RunWhenLocalPlayerReady(arenaPlayer =>
        {
            listening.To(() => arenaPlayer.onPlayerDetailsUpdated += NotifyChanged, () => arenaPlayer.onPlayerDetailsUpdated -= NotifyChanged);
            NotifyChanged();
        });
        listening.To(() => chat.OnDataChanged += NotifyChanged, () => chat.OnDataChanged -= NotifyChanged);
        foreach (var page in tabPages) listening.To(() => page.Changed += NotifyChanged, () => page.Changed -= NotifyChanged);
    }

    void NotifyChanged() => Changed?.Invoke();
    /// <summary>
    /// Only adapts the event's signature; the id isn't needed, as the badge reads the current
    /// player.
    /// </summary>
    void OnGuildChanged(string? guildId) => NotifyChanged();
}

/// The badge for rewards from guild bosses on the guild tab. Only shown if the tab has no other badge.
sealed class GuildBossRewardBadge(IReadOnlyList<IGuildTabPage> tabPages, IUnlockConditionsManager unlocks) : IMainTabBadge
{
    /// <summary>
    /// Found once at construction. Without a page for bosses it is null, and the badge stays
    /// inactive.
    /// </summary>
    readonly IGuildTabPage? bosses = tabPages.FirstOrDefault(page => page.Tab == GuildScreenTab.Bosses);

    /// Never raised, since GuildMainTabBadge raises its event for the same changes.
    public event Action? Changed { add { } remove { } }

    public MainTabBarButtonType Tab => MainTabBarButtonType.Guild;
    public int Order => 2;

    /// <summary>
    /// Only isActive varies; comparing with true turns the null of a missing page into false.
    /// </summary>
    public (bool isActive, int count, NotificationType type) ShouldShowNotification() =>
        (unlocks.IsUnlocked(UnlockItemType.Guilds) && bosses?.ShouldShowNotification().isShown == true, -1, NotificationType.Reward);
}
