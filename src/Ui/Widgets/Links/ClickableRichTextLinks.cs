using System.Numerics;
using Engine;
using Engine.Typography;
using Game.Screens.Tooltips;
using Game.Widgets.Presses;
using Infrastructure.Wiring;

namespace Game.Widgets.Links;

/// Shows a tooltip when a link in the text is clicked.
public sealed class ClickableRichTextLinks : Component
{
    [Inject] readonly IInfoTooltipUtils infoTooltipUtils = null!;
    [Inject] readonly IInfoTooltipManager infoTooltipManager = null!;

    public required Label targetText { get; init; }
    public required ClickableObject clickableObject { get; init; }

    /// The distance by which the tooltip is moved away from the clicked position.
    public Vector2 tooltipOffset { get; init; }

    protected override void OnEnable() => ListenWhileOn(() => clickableObject.onObjectClicked += Explain, () => clickableObject.onObjectClicked -= Explain);

    void Explain(SceneObject clicked)
    {
        if (infoTooltipUtils.TryClickLink(Object, targetText) is { } link && infoTooltipUtils.TryParseLinkId(link.linkId) is { } found)
            infoTooltipManager.ShowTooltipUsingPayload(found.ToPayload(Object, link.positionOffset + tooltipOffset));
    }
}
