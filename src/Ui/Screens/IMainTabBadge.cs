using static Game.Widgets.Badges.PanelNotificationController;

namespace Game.Screens;

/// A reason to look behind a tower. Of several, the first that is active shows.
public interface IMainTabBadge
{
    event Action? Changed;

    MainTabBarButtonType Tab { get; }

    /// Lower ones come first; then bindings say the order.
    int Order => 0;

    /// With a count from 1 on it is a number, else the sign of its type.
    (bool isActive, int count, NotificationType type) ShouldShowNotification();
}
