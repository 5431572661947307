using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Kit;

namespace Game.Notifications.Toasts;

public sealed record SimpleNotificationPayload(string Title, string? Message, string? Icon);

/// A few words near the middle of the stage. They take the room of an icon or a title that isn't there.
public sealed class SimpleNotificationView : GameNotificationViewBase
{
    const float Width = 620, Margin = 24, IconSize = 84;

    public static readonly TemplateRef<GameNotificationViewBase> Template = new(Build);

    public required Painting icon { get; init; }
    public required Label title { get; init; }
    public required Label message { get; init; }

    public override bool ShouldApplyYOffset => false;

    protected override void SetupContent(object payload)
    {
        var (heading, text, picture) = (SimpleNotificationPayload)payload;
        if (icon.Object.SetActiveState(picture is not null)) icon.ShowIcon(picture!);

        var left = picture is null ? Margin : Margin + IconSize + 16;
        var (width, hasTitle) = (Width - left - Margin, heading != "");
        title.Says(heading).Rich().Left(width, 44, left, y: 30);
        message.Says(text ?? "").Rich().Left(width, hasTitle ? 62 : 104, left, y: hasTitle ? -22 : 0);
    }

    static SimpleNotificationView Build(SceneObject root)
    {
        var panel = Panel(root, Width, height: 136);
        return root.Add(new SimpleNotificationView
        {
            mainButton = panel,
            icon = panel.Icon("bell", IconSize).Left(x: Margin),
            title = panel.Text("", Letters.Title(33)).Aligned(Align.Start).AutoSize(20),
            message = panel.Text("", Letters.Light(26)).Wrapped().Aligned(Align.Start).AutoSize(16),
        });
    }
}
