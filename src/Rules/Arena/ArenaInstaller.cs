using Infrastructure.Wiring;

namespace Game.Arena;

sealed class ArenaInstaller : ProjectInstaller
{
    public override void Install(Container services) => services.BindAll<NoRuzOri>();
}
