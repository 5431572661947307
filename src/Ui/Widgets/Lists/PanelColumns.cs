using Engine;
using Engine.Layout;

namespace Game.Widgets.Lists;

/// One panel below the other, or in two columns where the window has room for them: the next one then stands wherever it comes higher.
public sealed class PanelColumns : Arrangement
{
    /// For two of the usual panels side by side.
    public const float Broad = 1440;

    public required float PanelWidth { get; init; }
    public float Gap { get; init; } = 28;

    protected override void Arrange(ReadOnlySpan<SceneObject> shown)
    {
        var step = PanelWidth + Gap;
        var isBroad = Object.Size.X >= 2 * step + Gap;
        var (left, right) = (Padding.Top, Padding.Top);
        foreach (var panel in shown)
        {
            ref var end = ref isBroad && right < left ? ref right : ref left;
            panel.AnchorMin = panel.AnchorMax = panel.Pivot = new(.5f, 1);
            panel.Position = new(!isBroad ? 0 : right < left ? step / 2 : -step / 2, -end);
            end += panel.Size.Y + Gap;
        }
        Object.SizeDelta = Object.SizeDelta with { Y = Math.Max(left, right) - Gap + Padding.Bottom };
    }
}
