using Engine;
using Engine.Building;
using Engine.Input;
using Engine.Layout;

namespace Game.Widgets.Lists;

/// Arranges panels below each other, or in two columns if the window is wide enough. Each panel is added to the column where it is clearly higher up. A
/// single one is centred.
public sealed class PanelColumnsLayout : Arrangement
{
    /// The width that a list of panels needs for two columns.
    public const float WideFrom = 1440;

    public required float PanelWidth { get; init; }
    public float Gap { get; init; } = 28;

    /// The list's objects that take the full width, such as headings.
    public IReadOnlyCollection<SceneObject> WholeLines { get; init; } = [];

    /// Scrolls so that the panel with this index is completely visible: the first one is at the upper edge, the last one at the lower edge.
    public void ScrollTo(int index)
    {
        Object.Parent!.Get<ResponsiveWidthLayout>()?.LayOut();                // the window's size may have changed while the list was hidden
        this.LayOutNow();
        List<float> lines = [.. Object.Children.Where(child => child.ActiveSelf).Select(child => child.Position.Y)];
        var (first, last) = (lines.DefaultIfEmpty().Max(), lines.DefaultIfEmpty().Min());
        var line = lines.Count == 0 ? first : lines[Math.Clamp(index, 0, lines.Count - 1)];
        Object.Get<Scroll>()!.Normalized = new(0, first > last ? (line - last) / (first - last) : 1);
    }

    protected override void Arrange(ReadOnlySpan<SceneObject> shown)
    {
        var step = PanelWidth + Gap;
        var isWide = Object.Size.X >= 2 * step + Gap;
        var (left, right) = (Padding.Top, Padding.Top);
        for (var i = 0; i < shown.Length; i++)
        {
            var panel = shown[i];
            var isWhole = !isWide || IsWhole(shown, i) || IsWhole(shown, i - 1) && IsWhole(shown, i + 1);
            var isRight = !isWhole && right < left - Gap;
            var top = isWhole ? Math.Max(left, right) : isRight ? right : left;
            panel.AnchorMin = panel.AnchorMax = panel.Pivot = new(.5f, 1);
            panel.Position = new(isWhole ? 0 : isRight ? step / 2 : -step / 2, -top);
            var end = top + panel.Size.Y + Gap;
            if (isWhole || isRight) right = end;
            if (!isRight) left = end;
        }
        Object.SizeDelta = Object.SizeDelta with { Y = Math.Max(left, right) - Gap + Padding.Bottom };
    }

    /// True if the object at this index takes the full width of the list, as headings do. Also true for an index before the first or after the last object.
    bool IsWhole(ReadOnlySpan<SceneObject> shown, int index) => index < 0 || index >= shown.Length || WholeLines.Contains(shown[index]);
}
