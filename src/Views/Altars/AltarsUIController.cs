/*
 * Opens the hero altars for a routed AltarOpenSignal, which it passes on as the state that
 * AltarsView.LoadState reads, and allows preloading once the rank-up altar is unlocked.
 */
using Game.Campaign;
using Game.Screens.Controllers;
using Game.Screens.Routing;

namespace Game.Altars;

public sealed class AltarsUIController(UIControllerInjectedDependencies deps, IUnlockConditionsManager unlocks)
    : AbstractUIController<AltarsView, VoidPayload>(deps, AltarsScene.Name), IRoute<AltarOpenSignal>
{
    public override bool IsPreloadAllowed => unlocks.IsUnlocked(UnlockItemType.RankUpAltar);
    protected override IReadOnlyList<string> DependenciesToPreload => [SacrificeCompletePopupScene.Name];

    public Task Open(AltarOpenSignal signal) => Show(new(), state: signal);
    public void Hide() => view?.CloseIfShowing();
}
