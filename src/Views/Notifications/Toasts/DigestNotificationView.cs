/*
 * Sums up the quest reports that got no notification of their own. Build creates a panel with a
 * single label, and SetupContent fills it whenever the reused view receives a payload.
 */
using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Kit;
using Infrastructure.Localization;

namespace Game.Notifications.Toasts;

public sealed record DigestNotificationPayload(IReadOnlyList<NotificationRequest> AllNotificationRequests, int DisplayedNotifications);

/// A notification with the number of quests that made progress without a notification of their own.
public sealed class DigestNotificationView : GameNotificationViewBase
{
    /// <summary>
    /// Static, because GameNotificationsManager finds the view to reuse by its template.
    /// </summary>
    public static readonly TemplateInstantiator<GameNotificationViewBase> Template = new(Build);

    public required Label mainText { get; init; }

    protected override void SetupContent(object payload)
    {
        var (all, displayed) = (DigestNotificationPayload)payload;
        // With 7 requests and 3 displayed, the message says 4.
        mainText.Text = "LocalNotifications.Digest.Message".Translate(("numRequests", all.Count - displayed));
    }

    static DigestNotificationView Build(SceneObject root)
    {
        var panel = Panel(root, width: 400, height: 76);
        return root.Add(new DigestNotificationView { panel = panel, mainText = panel.Text("", TextStyles.Bright(28)).AutoSize(18).Fill(sides: 20, ends: 10) });
    }
}
