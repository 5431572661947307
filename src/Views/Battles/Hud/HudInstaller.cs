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
        services.BindMethod(scene => scene.Get<BattleEngineUtils>().PortalSummonsManager);
        services.Bind<BattleUIState>();
        services.Bind<IBattleListener, BattleUIListener>();
        services.BindAll<BattleWavesCounterViewModel>();
        services.BindAll<PortalBattleProgressBarViewModel>();
        services.Bind<IBattlePreloader, BattleHudPreloader>();
        services.BindMethod<IBattlePlayerActionManager>(scene =>
                scene.Create<ManualBattlePlayerActionManager>(scene.Get<IBattlePlayerActionManager>(BattleSceneInstaller.AutoActionManager)))
            .WithId(BattleSceneInstaller.ManualActionManager);

        services.Bind<BattleTutorialScript>();
        services.BindMethod(
            scene => scene.Create<ScriptedBattlePlayerActionManager>(scene.Get<IBattlePlayerActionManager>(BattleSceneInstaller.AutoActionManager)));
        services.BindMethod<IBattleListener>(scene => scene.Get<ScriptedBattlePlayerActionManager>());
        services.BindMethod<IBattlePlayerActionManager>(scene => scene.Get<ScriptedBattlePlayerActionManager>())
            .WithId(BattleSceneInstaller.IntroActionManager);
    }
}
