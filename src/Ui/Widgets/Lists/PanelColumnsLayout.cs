using Engine;
using Engine.Building;
using Engine.Input;
using Engine.Layout;

namespace Game.Widgets.Lists;

/// One panel below the other, or in two columns where the window has room for them: the next one then stands wherever it comes clearly
/// higher. One that is alone stands in the middle.
public sealed class PanelColumnsLayout : Arrangement
{
    /// For two of the usual panels side by side.
    public const float Broad = 1440;

    public required float PanelWidth { get; init; }
    public float Gap { get; init; } = 28;

    /// Those that take a whole line, as the title of what follows.
    public IReadOnlyCollection<SceneObject> WholeLines { get; init; } = [];

    /// The first line stands at the top, the last one at the bottom, those between in proportion. So each is seen whole.
    public void ScrollTo(int place)
    {
        Object.Parent!.Get<ResponsiveWidthLayout>()?.LayOut();                // the window may have been another when this was last seen
        this.LayOutNow();
        List<float> lines = [.. Object.Children.Where(child => child.ActiveSelf).Select(child => child.Position.Y)];
        var (first, last) = (lines.DefaultIfEmpty().Max(), lines.DefaultIfEmpty().Min());
        var line = lines.Count == 0 ? first : lines[Math.Clamp(place, 0, lines.Count - 1)];
        Object.Get<Scroll>()!.Normalized = new(0, first > last ? (line - last) / (first - last) : 1);
    }

    protected override void Arrange(ReadOnlySpan<SceneObject> shown)
    {
        var step = PanelWidth + Gap;
        var isBroad = Object.Size.X >= 2 * step + Gap;
        var (left, right) = (Padding.Top, Padding.Top);
        for (var i = 0; i < shown.Length; i++)
        {
            var panel = shown[i];
            var isWhole = !isBroad || IsWhole(shown, i) || IsWhole(shown, i - 1) && IsWhole(shown, i + 1);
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

    /// The ends part panels, too.
    bool IsWhole(ReadOnlySpan<SceneObject> shown, int index) => index < 0 || index >= shown.Length || WholeLines.Contains(shown[index]);
}
