using Engine;
using Engine.Building;

namespace Game.Widgets.Badges;

public static class NotificationBadgeElements
{
    /// Adds a controller that shows notification badges on an upper corner of the element. It shows none at first.
    public static PanelNotificationController Badges(this ISceneElement parent, bool isRightSide = true)
        => parent.Child("Badges").Fill().Free().Add(new PanelNotificationController { isRightSide = isRightSide });
}
