/*
 * Registers the battle map's visuals under their class and interfaces, together with the floating
 * labels; Install adds the preloader to the bindings of InstallCommon.
 */
using Game.Battles.Visuals;
using Game.Shell;
using Game.Widgets.FloatingLabels;
using Infrastructure.Wiring;

namespace Game.Battles.Board;

sealed class BoardInstaller() : SceneInstaller(IGameSceneManager.BATTLE_SCENE)
{
    public override void Install(Container services)
    {
        var visuals = services.Get<BattleScreenVisuals>().battleMapVisuals;
        InstallCommon(services, visuals);
        services.BindInstance<IBattlePreloader>(visuals);
    }

    /// Installs the services that every scene with a battle map needs.
    public static void InstallCommon(Container services, BattleMapVisuals visuals)
    {
        services.BindInstance(visuals);
        services.BindInstance<IBattleMapVisuals>(visuals);
        services.BindInstance<IBattleCameraController>(visuals.CameraController);
        // Passes functions instead of lists, so that each call reads the figures present at that
        // time, not those at installation.
        services.BindInstance(new HeroFloatingLabelConfig { Faces = () => visuals.Faces, Bodies = () => visuals.Bodies });
        services.Bind<IFloatingLabelHeroWrapper, FloatingLabelHeroWrapper>();
    }
}
