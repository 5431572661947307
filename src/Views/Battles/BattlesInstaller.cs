/*
 * Binds the battle services of the whole project, including the orchestrator and the scene loader
 * that it resolves lazily.
 */
using Infrastructure.Wiring;

namespace Game.Battles;

sealed class BattlesInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.BindAll<BrokenBattleNotice>();
        services.BindAll<WindowCloseConfirmation>();
        services.Bind<IBattleOrchestrator, BattleOrchestrator>();
        services.Bind<BattleSceneLoader>();
    }
}
