using Game.Screens.Controllers;
using Game.Screens.Routing;

namespace Game.Passes;

/// Opens a pass above the screen with all passes. Inactive ones are only shown there.
public sealed class BattlePassUIController(UIControllerInjectedDependencies deps, PassesUIController passesScreen, IPassManagerProvider passes)
    : AbstractUIController<BattlePassScreenView, ShowBattlePassScreenSignal>(deps), IRoute<ShowBattlePassScreenSignal>
{
    public override string SceneName => BattlePassScene.Name;
    public override bool IsPreloadAllowed => PassTypeExtensions.AllTypes.Any(pass => passes.GetManager(pass).IsCurrentCycleAvailable);

    public async Task Open(ShowBattlePassScreenSignal signal)
    {
        if (!passesScreen.IsShowing) await passesScreen.Show(default);
        if (passes.GetManager(signal.PassType).IsCurrentCycleAvailable) await Show(signal);
    }
}
