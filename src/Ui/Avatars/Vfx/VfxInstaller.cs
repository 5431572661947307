/*
 * Registers BattleVfxPool as a service of the battle scene.
 */
using Game.Shell;
using Infrastructure.Wiring;

namespace Game.Avatars.Vfx;

sealed class VfxInstaller() : SceneInstaller(IGameSceneManager.BATTLE_SCENE)
{
    public override void Install(Container services) => services.Bind<BattleVfxPool>();
}
