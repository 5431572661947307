using static Game.Widgets.Badges.PanelNotificationController;

namespace Game.Screens;

/// A reason for a badge on a tab of the main tab bar. If there are several, the first active one is shown.
public interface IMainTabBadge
{
    event Action? Changed;

    MainTabBarButtonType Tab { get; }

    /// Lower values are checked first. If they are equal, the order of registration counts.
    int Order => 0;

    /// A count of 1 or more is shown as a number, otherwise the icon of the type.
    (bool isActive, int count, NotificationType type) ShouldShowNotification();
}
