/*
 * Shows a toast with a message and optionally a title and an icon. Build only creates the panel
 * and its elements; the labels get their place in SetupContent, since it depends on which parts
 * the payload contains.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Kit;

namespace Game.Notifications.Toasts;

public sealed record SimpleNotificationPayload(string Title, string? Message, string? Icon);

/// A notification with a short text, and optionally an icon and a title.
public sealed class SimpleNotificationView : GameNotificationViewBase
{
    const float Margin = 18, IconSize = 68;

    public static readonly TemplateInstantiator<GameNotificationViewBase> Template = new(Build);

    public required SpriteGraphic icon { get; init; }
    public required Label title { get; init; }
    public required Label message { get; init; }

    public override bool IsAnswer => true;

    /// In seconds. A notification of this kind stays visible longer than others, since it contains more text.
    public override float PresentationTime => 3;

    protected override void SetupContent(object payload)
    {
        var (heading, text, picture) = (SimpleNotificationPayload)payload;
        if (icon.Object.SetActiveState(picture is not null)) icon.ShowIcon(picture!);

        // The text starts at 18 + 68 + 14 = 100 with an icon and at 18 without. The width leaves
        // the same margin of 18 on the right.
        var left = picture is null ? Margin : Margin + IconSize + 14;
        var (width, hasTitle) = (Largest.X - left - Margin, heading != "");
        // Without a message the title is centred and uses the full height of 76. A null message
        // makes this happen, whereas an empty one still moves the title up.
        title.Says(heading).Rich().Left(width, text is null ? 76 : 34, left, y: text is null ? 0 : 22);
        // Below a title the message gets 44 in height and is moved down by 18; without one it uses
        // all 76.
        message.Says(text ?? "").Rich().Left(width, hasTitle ? 44 : 76, left, y: hasTitle ? -18 : 0);
    }

    static SimpleNotificationView Build(SceneObject root)
    {
        var panel = Panel(root, Largest.X, Largest.Y);
        return root.Add(new SimpleNotificationView
        {
            panel = panel,
            icon = panel.Icon("bell", IconSize).Left(x: Margin),
            title = panel.Text("", TextStyles.Title(28)).Aligned(Align.Start).AutoSize(17),
            message = panel.Text("", TextStyles.Light(23)).Wrapped().Aligned(Align.Start).AutoSize(15),
        });
    }
}
