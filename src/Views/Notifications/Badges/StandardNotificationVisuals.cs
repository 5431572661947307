using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Kit;
using Game.Kit.Surfaces;

namespace Game.Notifications.Badges;

/// A badge that either shouts or tells a word.
public sealed class StandardNotificationVisuals : Component
{
    public required SpriteGraphic notificationBG { get; init; }
    public required Label notificationText { get; init; }

    /// In place of a word.
    public required SpriteGraphic sign { get; init; }

    /// Where all badges hang: two of them look like one.
    public static StandardNotificationVisuals Build(ISceneElement at)
    {
        var disc = at.Badge("").Hidden();
        return at.Object.Add(new StandardNotificationVisuals
        {
            notificationBG = disc,
            notificationText = disc.Object.GetAll<Label>(includeInactive: true).First(),
            sign = disc.Icon("alert", 30),
        });
    }

    public void SetHighPriorityNotification(bool shouldShow)
    {
        notificationText.Object.SetActive(false);
        sign.Object.SetActive(true);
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
        sign.Object.SetActive(false);
        Show(isHighPriority);
    }

    public void Hide() => notificationBG.Object.SetActive(false);

    void Show(bool isHighPriority)
    {
        notificationBG.Show(new BadgeDisc(IsGold: !isHighPriority));
        notificationBG.Object.SetActive(true);
    }
}
