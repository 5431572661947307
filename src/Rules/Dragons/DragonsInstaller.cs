using Infrastructure.Wiring;

namespace Game.Dragons;

sealed class DragonsInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<JokerShards>();
        services.Bind<DragonCardViewModel.Factory>();
    }
}
