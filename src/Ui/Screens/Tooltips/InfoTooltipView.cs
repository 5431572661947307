/*
 * Runs the tooltip screen while it is on: the main card explains the owner in the payload, the
 * secondary card a link tapped in either card. UpdatePayload must come before the screen is
 * enabled, since OnEnable and Update read the payload without a null check. FollowLink decides
 * what a tap on a card does, and openLink remembers which link the secondary card belongs to.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Input;
using Game.Screens.Controllers;
using Game.Tutorials;
using Game.Widgets.Presses;
using Infrastructure.Wiring;

namespace Game.Screens.Tooltips;

/// Shows a tooltip, and a second one for a link in it. Any other input closes both.
public sealed class InfoTooltipView : PresentableScreen, IUIControllerView<InfoTooltipPayload>, IDragHandler, IUpdate
{
    public const string TOOLTIP_BLOCKING_CANVAS_TAG = "TooltipBlockingCanvas";

    /// <summary>
    /// Counted in unscaled time, so a changed time scale does not alter it.
    /// </summary>
    const double BriefSeconds = 4.5;

    [Inject] readonly IInfoTooltipUtils utils = null!;
    [Inject] readonly TouchDispatcher touchDispatcher = null!;
    [Inject] readonly Keyboard keyboard = null!;
    [Inject] readonly Stage stage = null!;
    InfoTooltipPayload payload = null!;
    /// <summary>
    /// Null while the secondary card is hidden. ShowLink and HideLink keep the two in step.
    /// </summary>
    string? openLink;
    double shownAt;

    public required Group group { get; init; }
    public required InfoTooltipContent mainTooltip { get; init; }
    public required InfoTooltipContent secondaryTooltip { get; init; }
    public required ClickableObject blockingCanvasClickableObject { get; init; }

    public override bool IsFullScreen => false;
    public override bool ShouldHideMainTabBar => false;
    public override bool IsTransientPopup => true;
    public override TutorialScreenType? TutorialScreenType => Tutorials.TutorialScreenType.Tooltip;

    public void UpdatePayload(InfoTooltipPayload payload) => this.payload = payload;

    /// Closes the tooltip when its owner disappears, when its time is over, or when the player changes the page with the keyboard.
    public void Update()
    {
        // The time limit holds for brief tooltips only, because && binds more tightly than ||. One
        // shown at 10 s closes after 14.5 s.
        if (!payload.OwnerRectTransform.IsAlive || keyboard.PageStep != 0 || payload.Properties.IsBrief && Loop.UnscaledTime > shownAt + BriefSeconds) Close();
    }

    void IDragHandler.OnDrag(Pointer pointer, Vector2 delta) => CloseIfShowing();
    void IDragHandler.OnDragEnd() { }

    /// Closes the tooltip and passes the scrolling on to the list behind it.
    void IDragHandler.OnWheel(Pointer pointer, float distance)
    {
        CloseIfShowing();
        // The turn is dispatched again only when closing has switched this screen off.
        if (!IsOn) touchDispatcher.Turn(pointer.Point.X, pointer.Point.Y, distance);
    }

    protected override void OnCreate()
    {
        blockingCanvasClickableObject.onObjectClicked += _ => Close();
        blockingCanvasClickableObject.onObjectLongClicked += _ => Close();
        mainTooltip.OnTooltipClicked += FollowLink;
        secondaryTooltip.OnTooltipClicked += FollowLink;
    }

    /// <summary>
    /// The same view serves one tooltip after another, so the link card and the start time of the
    /// previous one are reset here.
    /// </summary>
    protected override void OnEnable()
    {
        ListenWhileOn<CloseAllTooltipsSignal>(Dismiss);
        ListenWhileOn(() => stage.Settled += FollowOwner, () => stage.Settled -= FollowOwner);
        HideLink();
        shownAt = Loop.UnscaledTime;
        group.BlocksTouches = !payload.Properties.IsPassing;
        mainTooltip.Show(payload);
    }

    void FollowLink(InfoTooltipContent card)
    {
        // The offset is taken from the main card even if the link is in the secondary one, since
        // ShowLink places its card relative to the main card.
        var tapped = card.LabelsAt(touchDispatcher.Point).Select(label => utils.TryClickLink(mainTooltip.Object, label)).FirstOrDefault(hit => hit is not null);
        // A tap beside the links closes everything, a second tap on the open link hides only its
        // card.
        if (tapped is not { } link) Close();
        else if (link.linkId == openLink) HideLink();
        else ShowLink(link);
    }

    void ShowLink(RichTextClickedEventArgs link)
    {
        // Hiding comes first, so that a link without a tooltip leaves no older card open and
        // openLink stays null.
        HideLink();
        if (utils.TryParseLinkId(link.linkId, payload) is not { } found) return;
        openLink = link.linkId;
        secondaryTooltip.Show(found.ToPayload(mainTooltip.Object, link.positionOffset));
    }

    void HideLink()
    {
        openLink = null;
        secondaryTooltip.Object.SetActive(false);
    }

    /// <summary>
    /// Shows the main card anew once the stage has settled, as its owner may have moved. The link
    /// card is hidden because its offset belongs to the former layout. If the owner is gone, Update
    /// does the closing.
    /// </summary>
    void FollowOwner()
    {
        if (!payload.OwnerRectTransform.IsAlive) return;
        HideLink();
        mainTooltip.Show(payload);
    }

    void Dismiss(CloseAllTooltipsSignal signal) => CloseIfShowing();
}
