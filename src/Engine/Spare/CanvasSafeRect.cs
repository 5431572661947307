/*
 * Turns the stage's safe area insets into anchors, which are shares of the parent's rectangle, on
 * enabling and again at each change of the stage. The bands reuse the edges computed for the page,
 * so that their anchors meet its own.
 */
using System.Numerics;
using Engine.Drawing;
using Infrastructure.Wiring;

namespace Engine.Spare;

/// Keeps a page within the safe area of the stage. Two optional bands fill the areas above and below it.
public sealed class CanvasSafeRect : Component
{
    [Inject] readonly Stage stage = null!;

    public required SceneObject safeAreaTransform { get; init; }
    public SceneObject? fadeTopTransform { get; init; }
    public SceneObject? fadeBottomTransform { get; init; }

    protected override void OnEnable()
    {
        ListenWhileOn(() => stage.Changed += Apply, () => stage.Changed -= Apply);
        Apply();
    }

    void Apply()
    {
        var (size, taken) = (new Vector2(stage.Width, stage.Height), stage.SafeAreaInsets);
        // Y runs upwards, so Bottom sets min and Top sets max: insets of 50 and 100 in a height of
        // 1000 give .05 and .9.
        var (min, max) = (new Vector2(taken.Left, taken.Bottom) / size, Vector2.One - new Vector2(taken.Right, taken.Top) / size);
        (safeAreaTransform.AnchorMin, safeAreaTransform.AnchorMax) = (min, max);
        if (fadeBottomTransform is { } bottom) (bottom.AnchorMin, bottom.AnchorMax) = (Vector2.Zero, new(1, min.Y));
        if (fadeTopTransform is { } top) (top.AnchorMin, top.AnchorMax) = (new(0, max.Y), Vector2.One);
    }
}
