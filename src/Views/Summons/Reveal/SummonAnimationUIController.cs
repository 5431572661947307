/*
 * Opens the summoning screen on demand and passes reveals on to its view, with both reveal methods
 * going through Open first so that the view is loaded before it is used.
 */
using Game.Screens.Controllers;
using Infrastructure.Signals;

namespace Game.Summons.Reveal;

public sealed class SummonAnimationUIController(UIControllerInjectedDependencies deps, IProjectContextSignalBus signals)
    : AbstractUIController<SummonAnimationManager, VoidPayload>(deps, SummonAnimationScene.Name), ISummonAnimationUIController
{
    public async Task Reveal(SummonRevealOptions reveal)
    {
        await Open();
        view?.Reveal(reveal);
    }

    public async Task<bool> RevealMany(SummonRevealOptions reveal)
    {
        await Open();
        return view is not null && await view.RevealMany(reveal);
    }

    public void CloseCurrentAnimation() => view?.CloseIfShowing();

    /// Opens the summoning animation. No notifications are shown until it has ended, not even while it is loading.
    async Task Open()
    {
        // A repeated summon reuses the open screen without announcing the start a second time.
        if (IsShowing) return;
        signals.TryFire(new SummonAnimationStateChangedSignal(isPlaying: true));
        // If Show throws or ends without the screen showing, the start signal is taken back here;
        // otherwise it stays in force.
        try { await Show(default); }
        finally { if (!IsShowing) signals.TryFire(new SummonAnimationStateChangedSignal(isPlaying: false)); }
    }
}
