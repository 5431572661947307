using static Game.Widgets.Badges.PanelNotificationController;

namespace Game.Screens;

/// A reason for a badge on a tab of the main tab bar. If there are several, the first active one is shown.
public interface IMainTabBadge
{
    event Action? Changed;

    MainTabBarButtonType Tab { get; }

    /// The priority of this badge if several could be shown on the same tab: the active one with the lowest value is shown. If values are equal, the one that
    /// was registered first.
    int Order => 0;

    /// Determines whether and how the badge on a tab of the main tab bar is shown. A count of 1 or more is shown as a number, otherwise the icon of the type.
    (bool isActive, int count, NotificationType type) ShouldShowNotification();
}
