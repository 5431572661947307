/*
 * Compares two offers on neighbouring cards under a common title and countdown. Build creates both
 * cards from the same part view, and Show fills them again from the view model on each call,
 * passing Buy as the callback for their buttons.
 */
using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Kit;
using Game.Widgets.Timers;

namespace Game.Offers.Panels;

/// A panel with two offers side by side, the second of which contains more.
public sealed class DualOfferPanelView : AbstractOfferPanelView<DualOffersPanelViewModel>
{
    public required DualOfferPartView baseOfferView { get; init; }
    public required DualOfferPartView desiredOfferView { get; init; }
    public required Label headerTitle { get; init; }
    public required TextTimerVisuals mainTimerVisuals { get; init; }

    /// <summary>
    /// Both cards are 306 wide and moved 161 from the centre, which leaves 322 - 306 = 16 between
    /// them. Their height is 868 - 146 - 22 = 700.
    /// </summary>
    public static DualOfferPanelView Build(SceneObject root)
    {
        root.Top(OfferPanelElements.Width, 868);
        var scenery = root.Scenery();
        return root.Add(new DualOfferPanelView
        {
            background = scenery,
            giftButtons = [],
            headerTitle = root.Text("", TextStyles.Title(46)).AutoSize(26).Top(600, 64, y: 14),
            mainTimerVisuals = root.Countdown().Top(y: 80),
            baseOfferView = DualOfferPartView.Build(root.Child("Base").FullHeight(306, top: 146, bottom: 22).Move(x: -161), isBetter: false),
            desiredOfferView = DualOfferPartView.Build(root.Child("Desired").FullHeight(306, top: 146, bottom: 22).Move(x: 161), isBetter: true),
        });
    }

    /// <summary>
    /// A change to either product concerns this panel, so both ids are compared.
    /// </summary>
    protected override bool IsAbout(DualOffersPanelViewModel shown, Offer offer) =>
        offer.Id == shown.BaseOfferPartViewModel.Product.Id || offer.Id == shown.DesiredOfferPartViewModel.Product.Id;

    protected override void Show(DualOffersPanelViewModel offers)
    {
        headerTitle.Says(offers.Title);
        // The countdown needs an end time. An indefinite offer, or one with EndTime 0, hides it
        // and sets no refresh method.
        if (mainTimerVisuals.Object.SetActiveState(offers is { IsIndefinite: false, EndTime: > 0 }))
            mainTimerVisuals.SetRefreshMethod(() => offers.GetRemainingSeconds, isStrict: true, onTimerFinished: offers.HandleOfferFinished);
        baseOfferView.Setup(offers.BaseOfferPartViewModel, Buy);
        desiredOfferView.Setup(offers.DesiredOfferPartViewModel, Buy);
    }
}
