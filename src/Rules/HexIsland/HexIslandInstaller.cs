using Infrastructure.Wiring;

namespace Game.HexIsland;

sealed class HexIslandInstaller : ProjectInstaller
{
    public override void Install(Container services) => services.Bind<IVazovidiManager, NoHexIsland>();
}
