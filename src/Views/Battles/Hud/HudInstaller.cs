/*
 * Registers the services of the battle HUD for the battle scene. Install takes the UI and its
 * input listener from the screen visuals and binds them as instances, then adds the view state,
 * listeners, view models and preloader. The manual and the scripted action managers both receive
 * the automatic one, and ids keep the three bindings of the same interface apart.
 */
using Game.Battles.Control;
using Game.Battles.Control.Scripts;
using Game.Battles.Flow;
using Game.Battles.Hud.Progress;
using Game.Shell;
using Infrastructure.Wiring;

namespace Game.Battles.Hud;

sealed class HudInstaller() : SceneInstaller(IGameSceneManager.BATTLE_SCENE)
{
    public override void Install(Container services)
    {
        var battleUI = services.Get<BattleScreenVisuals>().battleUI;
        services.BindInstance<IBattleUI>(battleUI);
        services.BindInstance<IBattleUserInputListener>(battleUI.inputListener);
        services.BindMethod(sceneContainer => sceneContainer.Get<BattleEngineUtils>().PortalSummonsManager);
        services.Bind<BattleUIState>();
        services.Bind<IBattleListener, BattleUIListener>();
        services.BindAll<BattleWavesCounterViewModel>();
        services.BindAll<PortalBattleProgressBarViewModel>();
        services.Bind<IBattlePreloader, BattleHudPreloader>();
        services.BindMethod<IBattlePlayerActionManager>(sceneContainer =>
                sceneContainer.Create<ManualBattlePlayerActionManager>(sceneContainer.Get<IBattlePlayerActionManager>(BattleSceneInstaller.AutoActionManager)))
            .WithId(BattleSceneInstaller.ManualActionManager);

        services.Bind<BattleTutorialScript>();
        services.BindMethod(
            sceneContainer => sceneContainer.Create<ScriptedBattlePlayerActionManager>(
                sceneContainer.Get<IBattlePlayerActionManager>(BattleSceneInstaller.AutoActionManager)));
        // This binding and the next resolve the concrete type bound above instead of calling
        // Create, so both interfaces lead to that one registration.
        services.BindMethod<IBattleListener>(sceneContainer => sceneContainer.Get<ScriptedBattlePlayerActionManager>());
        services.BindMethod<IBattlePlayerActionManager>(sceneContainer => sceneContainer.Get<ScriptedBattlePlayerActionManager>())
            .WithId(BattleSceneInstaller.IntroActionManager);
    }
}
