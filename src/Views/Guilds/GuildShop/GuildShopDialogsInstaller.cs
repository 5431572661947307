/*
 * Binds the guild shop's purchase dialogs to their interface for the project.
 */
using Infrastructure.Wiring;

namespace Game.Guilds.GuildShop;

sealed class GuildShopDialogsInstaller : ProjectInstaller
{
    public override void Install(Container services) => services.Bind<IGuildShopPurchaseDialogs, GuildShopPurchaseDialogs>();
}
