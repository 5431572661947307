using Infrastructure.Wiring;

namespace Game.Shell;

sealed class GameFlowInstaller : ProjectInstaller
{
    public override void Install(Container services) => services.Bind<GameFlow>();
}
