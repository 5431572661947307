using Game.News;
using Game.Screens.Controllers;
using Infrastructure.Signals;
using Infrastructure.Waiting;

namespace Game.Empire.Production;

public sealed class OfflineIdleSummaryDialogUIController(
    UIControllerInjectedDependencies deps, EmpireProductionManager production, IProjectContextSignalBus signals)
    : AbstractUIController<OfflineIdleSummaryDialogView, OfflineProductionCalculationResult>(deps, OfflineIdleSummaryDialogView.SceneName), IPopupStep
{
    protected override bool UnloadOnClose => true;

    public PopupPriority Place => PopupPriority.OfflineSummary;

    /// Listens for resources that the kingdom's buildings have produced during the player's absence, to show him a summary. They can appear at any time, for
    /// example after the window was minimised.
    public override void Initialize()
    {
        base.Initialize();
        Listen(() => production.OnProductionStateChanged += RequestPopup, () => production.OnProductionStateChanged -= RequestPopup);
    }

    public bool TryShow()
    {
        if (production.TakeOfflineSummary() is not { } summary) return false;
        Show(summary).Forget();
        return true;
    }

    void RequestPopup(bool isProducing)
    {
        if (isProducing && production.HasOfflineSummary) signals.TryFireEmpty<ShowPopupRequestSignal>();
    }
}
