using Engine;
using Engine.Building;

namespace Game.Widgets.Badges;

public static class NotificationBadgeExtensions
{
    /// Room for a badge that changes, on an upper corner. At first there is none.
    public static PanelNotificationController Badges(this ISceneElement at, bool isRightSide = true)
        => at.Child("Badges").Fill().Free().Add(new PanelNotificationController { isRightSide = isRightSide });
}
