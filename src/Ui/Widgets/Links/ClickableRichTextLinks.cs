using System.Numerics;
using Engine;
using Engine.Typography;
using Game.Screens.Tooltips;
using Game.Widgets.Presses;
using Infrastructure.Wiring;

namespace Game.Widgets.Links;

/// Explains the words of a text that are links, when they are tapped.
public sealed class ClickableRichTextLinks : Component
{
    [Inject] readonly IInfoTooltipUtils infoTooltipUtils = null!;
    [Inject] readonly IInfoTooltipManager infoTooltipManager = null!;

    public required Label targetText { get; init; }
    public required ClickableObject clickableObject { get; init; }

    /// Moves its cards away from the finger.
    public Vector2 tooltipOffset { get; init; }

    protected override void OnEnable() => ListenWhileOn(() => clickableObject.onObjectClicked += Explain, () => clickableObject.onObjectClicked -= Explain);

    void Explain(SceneObject clicked)
    {
        if (infoTooltipUtils.TryClickLink(Object, targetText) is { } link && infoTooltipUtils.TryParseLinkId(link.linkId) is { } found)
            infoTooltipManager.ShowTooltipUsingPayload(found.ToPayload(Object, link.positionOffset + tooltipOffset));
    }
}
