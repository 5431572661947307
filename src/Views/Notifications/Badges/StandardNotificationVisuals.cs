using Engine;
using Engine.Drawing;
using Engine.Typography;
using Game.Kit.Surfaces;

namespace Game.Notifications.Badges;

/// A badge that either shouts or tells a word.
public sealed class StandardNotificationVisuals : Component
{
    public required Painting notificationBG { get; init; }
    public required Label notificationText { get; init; }

    public void SetHighPriorityNotification(bool shouldShow)
    {
        notificationText.Object.SetActive(false);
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
        Show(isHighPriority);
    }

    public void Hide() => notificationBG.Object.SetActive(false);

    void Show(bool isHighPriority)
    {
        notificationBG.Show(new BadgeDisc(IsGold: !isHighPriority));
        notificationBG.Object.SetActive(true);
    }
}
