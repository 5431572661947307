/*
 * Registers joker shards, the dragon shop and the factory for dragon cards in the container.
 */
using Infrastructure.Wiring;

namespace Game.Dragons;

sealed class DragonsInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<JokerShards>();
        services.BindAll<DragonsShopViewModel>();
        services.Bind<DragonCardViewModel.Factory>();
    }
}
