using Engine;
using Game.QuickGo;
using static Game.Widgets.Badges.PanelNotificationController;

namespace Game.Guilds;

/// The content of a tab on the screen of the player's guild. Each implementation that is bound in the kingdom gets a tab.
public interface IGuildTabPage
{
    /// Raised when the notification badge on this tab of the guild screen may have changed.
    event Action? Changed;

    GuildScreenTab Tab { get; }

    /// Creates the content of this tab of the guild screen, which fills its parent. It is only active while the tab is selected.
    Component Build(SceneObject container);

    /// Called each time this tab of the guild screen is selected. The state contains what to show.
    void Open(ActiveGuildScreenState state) { }

    (bool isShown, NotificationType type) ShouldShowNotification() => default;
}
