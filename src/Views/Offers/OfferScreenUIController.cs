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
    : AbstractUIController<OfferScreenView, IBaseOfferPanelViewModel>(deps), IOfferScreenUIController
{
    bool isShowing;

    public override string SceneName => OfferPopupScene.Name;
    protected override LoadingOverlayMode LoadingOverlayMode => LoadingOverlayMode.None;

    /// Waits for a moment without lessons, and for an empty stage if that is wanted. One at a time.
    public async Task ShowOffer(IBaseOfferPanelViewModel offerViewModel, bool shouldWaitForEmptyScreenStack, bool isPromotedOffer, CancellationToken token)
    {
        if (isShowing) return;
        isShowing = true;
        try
        {
            await loop.Until(MayShow, token);
            await Preload();
            // A battle may have begun meanwhile, or another screen, where the player may ask for its own offer: this one comes when he is back.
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
