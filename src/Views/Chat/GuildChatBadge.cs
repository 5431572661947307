/*
 * Marks the guild's main tab while its chat has unread messages. Subscribers of Changed are passed
 * straight to the view model's event, and ShouldShowNotification then computes the state afresh.
 */
using Game.Campaign;
using Game.Screens;
using static Game.Widgets.Badges.PanelNotificationController;

namespace Game.Chat;

/// The player's guild has talked. Where nobody knows how much, there is no number.
sealed class GuildChatBadge(GuildChatViewModel chat, IUnlockConditionsManager unlocks) : IMainTabBadge
{
    public event Action? Changed
    {
        add => chat.OnNewUnreadMessageAdded += value;
        remove => chat.OnNewUnreadMessageAdded -= value;
    }

    public MainTabBarButtonType Tab => MainTabBarButtonType.Guild;
    public int Order => 1;

    public (bool isActive, int count, NotificationType type) ShouldShowNotification()
    {
        var (count, maybeMore) = unlocks.IsUnlocked(UnlockItemType.Guilds) ? chat.UnreadMessagesCount() : (0, false);
        // Example: 5 unread with possibly more gives an active badge with -1, while locked guilds
        // give 0 and no badge.
        return (count > 0, maybeMore ? -1 : count, NotificationType.Exclamation);
    }
}
