/*
 * Listens for clicks while enabled, asks infoTooltipUtils which link was tapped and what it means,
 * and has infoTooltipManager show the answer as a card for this object. Construct must run before
 * the first click, since both services are used without a check.
 */
using Engine;
using Engine.Typography;
using Game.Screens.Tooltips;
using Game.Widgets.Presses;
using Infrastructure.Wiring;

namespace Game.Widgets.Links;

/// Explains the words of a text that are links, when they are tapped.
public sealed class ClickableRichTextLinks : Component
{
    IInfoTooltipUtils? infoTooltipUtils;
    IInfoTooltipManager? infoTooltipManager;

    public required Label targetText { get; init; }
    public required ClickableObject clickableObject { get; init; }

    [Inject]
    public void Construct(IInfoTooltipUtils infoTooltipUtils, IInfoTooltipManager infoTooltipManager)
        => (this.infoTooltipUtils, this.infoTooltipManager) = (infoTooltipUtils, infoTooltipManager);

    /// <summary>
    /// Paired with OnDisable, so that enabling the object again doesn't make one click explain
    /// twice.
    /// </summary>
    protected override void OnEnable() => clickableObject.onObjectClicked += Explain;
    protected override void OnDisable() => clickableObject.onObjectClicked -= Explain;

    void Explain(SceneObject clicked) => _ = Run(async _ =>
    {
        var tapped = infoTooltipUtils!.TryClickLink(Object, targetText);
        // A tap beside the links ends here, before anything is looked up.
        if (tapped.linkIndex < 0 || tapped.linkId == "") return;
        // The lookup may take a while, and the object may be gone when it ends; then no card is
        // shown, as when nothing is found.
        if (await infoTooltipUtils.TryParseLinkIdAsync(tapped) is not { } found || !IsAlive) return;
        infoTooltipManager!.ShowTooltipUsingPayload(new(Object, new()
        {
            Title = found.TitleText,
            Description = found.DescriptionText,
            TitleImage = found.TitleImage,
            HeaderLeftText = found.LeftHeaderTitle,
            HeaderRightText = found.RightHeaderTitle,
            FooterCenterText = found.FooterCenterText,
            AuxiliaryData = found.AuxData,
            PositionOffset = tapped.positionOffset,
        }));
    });
}
