using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Kit;
using Game.Kit.Surfaces;

namespace Game.Notifications.Badges;

/// A badge with an icon or a short text.
public sealed class StandardNotificationVisuals : Component
{
    public required SpriteGraphic notificationBG { get; init; }
    public required Label notificationText { get; init; }

    /// The icon that the badge shows if it has no text.
    public required SpriteGraphic icon { get; init; }

    /// Creates a hidden badge in the upper right corner of the object. Several badges on the same object cover each other exactly.
    public static StandardNotificationVisuals Build(ISceneElement parent)
    {
        var disc = parent.Badge("", out var text).Hidden();
        return parent.Object.Add(new StandardNotificationVisuals
        {
            notificationBG = disc,
            notificationText = text,
            icon = disc.Icon("alert", 30),
        });
    }

    public void SetHighPriorityNotification(bool shouldShow)
    {
        notificationText.Object.SetActive(false);
        icon.Object.SetActive(true);
        Show(isHighPriority: true);
        if (!shouldShow) Hide();
    }

    public void SetLowPriorityNotification(string text, bool shouldShow)
    {
        if (shouldShow) SetNotificationText(text, isHighPriority: false);
        else Hide();
    }

    public void SetNotificationText(string text, bool isHighPriority)
    {
        notificationText.Text = text;
        notificationText.Object.SetActive(true);
        icon.Object.SetActive(false);
        Show(isHighPriority);
    }

    public void Hide() => notificationBG.Object.SetActive(false);

    void Show(bool isHighPriority)
    {
        notificationBG.Show(new BadgeDisc(IsGold: !isHighPriority));
        notificationBG.Object.SetActive(true);
    }
}
