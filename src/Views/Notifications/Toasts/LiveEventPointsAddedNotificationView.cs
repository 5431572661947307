/*
 * Shows points earned for a live event as a toast, and lets further points for the same event be
 * added to it. The payload carries a finished title, the points, an icon name and a localization
 * key. Build creates the view with empty labels through Template, and SetupContent then fills them
 * from the payload.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Kit;
using Infrastructure.Formatting;
using Infrastructure.Localization;

namespace Game.Notifications.Toasts;

/// The content of a notification about points for an event. PointsTerm is a localization key with the parameter pointsCount.
public sealed record LiveEventPointsAddedNotificationPayload(string Title, int Points, string ScoreIcon, string PointsTerm) : IMergeableToastPayload
{
    /// <summary>
    /// Adds the points if both titles are equal, so 30 points followed by 20 become 50. Returns
    /// null for another title or another kind of payload, which can't be merged. The icon and the
    /// term come from this payload and aren't compared.
    /// </summary>
    public object? With(object further) =>
        further is LiveEventPointsAddedNotificationPayload more && more.Title == Title ? this with { Points = Points + more.Points } : null;
}

/// A notification about points for an event. Further points are added while it is visible.
public sealed class LiveEventPointsAddedNotificationView : GameNotificationViewBase
{
    public static readonly TemplateInstantiator<GameNotificationViewBase> Template = new(Build);

    public required Label liveEventTitle { get; init; }
    public required Label pointsAdded { get; init; }
    public required SpriteGraphic scoreIcon { get; init; }

    protected override void SetupContent(object payload)
    {
        // The cast throws for another type, so Template must be presented together with this kind
        // of payload.
        var shown = (LiveEventPointsAddedNotificationPayload)payload;
        liveEventTitle.Says(shown.Title).Rich();
        pointsAdded.Says(shown.PointsTerm.Translate(("pointsCount", shown.Points.ToGameString()))).Rich();
        scoreIcon.ShowIcon(shown.ScoreIcon);
    }

    static LiveEventPointsAddedNotificationView Build(SceneObject root)
    {
        var panel = Panel(root, width: 480, height: 92);
        return root.Add(new LiveEventPointsAddedNotificationView
        {
            panel = panel,
            scoreIcon = panel.Icon("trophy", 68).Left(x: 20),
            liveEventTitle = panel.Text("", TextStyles.Pale(24)).Aligned(Align.Start).AutoSize(15).Left(356, 30, x: 104, y: 19),
            pointsAdded = panel.Text("", TextStyles.Bright(31)).Aligned(Align.Start).AutoSize(18).Left(356, 40, x: 104, y: -16),
        });
    }
}
