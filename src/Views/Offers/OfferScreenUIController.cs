using Engine;
using Game.Offers.Panels;
using Game.Screens;
using Game.Screens.Controllers;
using Game.Shell;
using Game.Tutorials;
using Infrastructure.Signals;

namespace Game.Offers;

public sealed class OfferScreenUIController(
    UIControllerInjectedDependencies deps, FrameLoop loop, Scenes scenes,
    ITutorialService tutorials, IScreensStackManager stack, IProjectContextSignalBus signals)
    : AbstractUIController<OfferScreenView, IBaseOfferPanelViewModel>(deps, OfferPopupScene.Name), IOfferScreenUIController
{
    bool isShowing;

    protected override LoadingOverlayMode LoadingOverlayMode => LoadingOverlayMode.None;

    /// Shows an offer when no tutorial is active and, if requested, no screen is open. Ignored while another offer is waiting. isPromotedOffer is only passed
    /// on in the OfferPopupShownSignal.
    public async Task ShowOffer(IBaseOfferPanelViewModel offerViewModel, bool shouldWaitForEmptyScreenStack, bool isPromotedOffer, CancellationToken token)
    {
        if (isShowing) return;
        isShowing = true;
        try
        {
            await loop.Until(MayShow, token);
            await Preload();
            // Checked again, since a battle or a screen may have opened during loading. The offer is then shown later.
            if (token.IsCancellationRequested || !MayShow() || offerViewModel is { IsExpired: true } or { IsPurchasable: false }) return;
            await Show(offerViewModel);
            signals.TryFire(new OfferPopupShownSignal(offerViewModel, isPromotedOffer));
        }
        catch (OperationCanceledException) when (token.IsCancellationRequested) { }
        finally { isShowing = false; }

        bool MayShow() => !tutorials.IsTutorialPlaying
            && (!shouldWaitForEmptyScreenStack || stack.IsEmpty && scenes.Find(IGameSceneManager.BATTLE_SCENE) is null);
    }
}
