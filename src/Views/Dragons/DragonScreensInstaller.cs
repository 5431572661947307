/*
 * Registers the dragon shop, the joker shard dialog and the dragons' entries for the lists of item
 * sources with the kingdom's container.
 */
using Game.GetMore;
using Game.Installers;
using Infrastructure.Wiring;

namespace Game.Dragons;

sealed class DragonScreensInstaller : KingdomInstaller
{
    public override void Install(Container services)
    {
        services.BindAll<DragonCardUIController>();
        services.BindAll<JokerShardRedeemDialogUIController>();
        services.BindAll<DragonsShopPageFactory>();
        services.BindAll<DragonsShopRoute>();
        services.Bind<IGetMoreSource, DragonsGetMoreSource>();
    }
}
