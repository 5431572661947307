using Game.Screens.Controllers;
using Game.Screens.Routing;

namespace Game.Passes;

/// Opens the battle pass or another pass above the screen that lists all passes. Inactive ones are only shown in that list.
public sealed class BattlePassUIController(
    UIControllerInjectedDependencies deps, UIController<PassesScreenView, VoidPayload> passesScreen, IPassManagerProvider passes)
    : AbstractUIController<BattlePassScreenView, ShowBattlePassScreenSignal>(deps, BattlePassScene.Name), IRoute<ShowBattlePassScreenSignal>
{
    public override bool IsPreloadAllowed => PassTypeExtensions.AllTypes.Any(pass => passes.GetManager(pass).IsCurrentCycleAvailable);

    public async Task Open(ShowBattlePassScreenSignal signal)
    {
        if (!passesScreen.IsShowing) await passesScreen.Show(default);
        if (passes.GetManager(signal.PassType).IsCurrentCycleAvailable) await Show(signal);
    }
}
