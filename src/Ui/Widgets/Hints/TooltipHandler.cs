using System.Numerics;
using Engine;
using Engine.Input;

namespace Game.Widgets.Hints;

/// Answers a tap with a few words that go by themselves. A button that takes the taps itself calls ShowTooltip.
public sealed class TooltipHandler : Component, IPointerHandler
{
    TooltipScreenSpace? tooltipInstance;

    public event Action? OnTooltipShown;

    public string toolTipText { get; set; } = "";

    /// Of the words' lower edge, from the middle of its object.
    public float localPositionX { get; init; } = -10;
    public float localPositionY { get; init; } = 10;
    public float fadeoutDelaySeconds { get; init; } = 2;
    public float fontSize { get; init; } = 24;
    public TooltipScreenSpace.Orientation orientation { get; init; }

    /// The words keep their size, however large or small their object is shown.
    public bool matchParentScale { get; init; }

    public void ShowTooltip(string text)
    {
        tooltipInstance ??= TooltipScreenSpace.CreateToolTip(this);
        tooltipInstance.Object.Scale = new(matchParentScale ? ComputeUniformScale() : 1);
        tooltipInstance.ShowTooltip(text, new Vector2(localPositionX, localPositionY), fontSize, fadeoutDelaySeconds, orientation);
        OnTooltipShown?.Invoke();
    }

    public void ImmediateHide() => tooltipInstance?.Object.SetActive(false);

    /// Undoes the sizes of its object and of the parents, up to the first that has its own size.
    public float ComputeUniformScale()
    {
        var scale = 1f;
        for (var o = Object; o is not null && Math.Abs(o.Scale.X - 1) > 1e-6f; o = o.Parent) scale /= o.Scale.X;
        return scale;
    }

    public void OnDown(Pointer pointer) { }

    public void OnUp(Pointer pointer, bool inside)
    {
        if (inside && toolTipText != "") ShowTooltip(toolTipText);
    }

    protected override void OnDisable() => ImmediateHide();
}
