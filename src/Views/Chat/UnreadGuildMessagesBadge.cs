using Engine;
using Game.Widgets.Badges;
using Infrastructure.Wiring;

namespace Game.Chat;

/// A badge with the number of unread guild messages, for buttons that open the chat.
public sealed class UnreadGuildMessagesBadge : Component
{
    [Inject] readonly MiniChatViewModel viewModel = null!;

    public required PanelNotificationController badge { get; init; }

    protected override void OnEnable()
    {
        ListenWhileOn(() => viewModel.OnDataChanged += Refresh, () => viewModel.OnDataChanged -= Refresh);
        Refresh();
    }

    void Refresh()
    {
        var (count, maybeMore) = viewModel.GuildUnreadCount;
        badge.SetDynamicWidthNotificationText(count < 1 ? "" : PanelNotificationController.FormatUnreadNotification(count, maybeMore));
    }
}
