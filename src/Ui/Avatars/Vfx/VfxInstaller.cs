using Infrastructure.Wiring;

namespace Game.Avatars.Vfx;

sealed class VfxInstaller() : SceneInstaller("BattleScene")
{
    public override void Install(Container services) => services.Bind<BattleVfxPool>();
}
