using System.Numerics;
using Engine;
using Engine.Input;

namespace Game.Widgets.Hints;

/// Shows a short text when the object is clicked, which disappears after a moment. Buttons that handle clicks themselves can call ShowTooltip.
public sealed class TooltipHandler : Component, IPointerHandler
{
    TooltipScreenSpace? tooltipInstance;

    public event Action? OnTooltipShown;

    public string toolTipText { get; set; } = "";

    /// The horizontal position of the tooltip's text in relation to the centre of the clicked object. localPositionY is the vertical position of the text's
    /// lower edge.
    public float localPositionX { get; init; } = -10;
    public float localPositionY { get; init; } = 10;
    public float fadeoutDelaySeconds { get; init; } = 2;
    public float fontSize { get; init; } = 24;
    public TooltipScreenSpace.Orientation orientation { get; init; }

    /// True to keep the size of the text constant, regardless of the object's scale.
    public bool matchParentScale { get; init; }

    public void ShowTooltip(string text)
    {
        tooltipInstance ??= TooltipScreenSpace.CreateToolTip(this);
        tooltipInstance.Object.Scale = new(matchParentScale ? ComputeUniformScale() : 1);
        tooltipInstance.ShowTooltip(text, new Vector2(localPositionX, localPositionY), fontSize, fadeoutDelaySeconds, orientation);
        OnTooltipShown?.Invoke();
    }

    public void ImmediateHide() => tooltipInstance?.Object.SetActive(false);

    /// The factor that compensates the scale of the object and of its scaled parents.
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
