using Engine;
using Engine.Building;

namespace Game.Widgets.Badges;

public static class BadgeWords
{
    /// Room for a badge that changes, on an upper corner. At first there is none.
    public static PanelNotificationController Badges(this IPlaced at, bool isRightSide = true)
        => at.Child("Badges").Fill().Free().Add(new PanelNotificationController { isRightSide = isRightSide });
}
