/*
 * Registers the sticker services in the container, mostly under the interfaces by which other
 * classes ask for them.
 */
using Game.Currencies;
using Game.Rewards.Grants;
using Game.Stickers.Opening;
using Infrastructure.Wiring;

namespace Game.Stickers;

sealed class StickersInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<IStickerAlbumCatalog, StickerAlbumCatalog>();
        services.Bind<IStickerAlbumManager, StickerAlbumManager>();
        services.Bind<IStickerPackOpener, StickerPackOpener>();
        services.Bind<IStickerVault, StickerVault>();
        services.BindAll<StickerAlbumFinalizer>();
        services.Bind<StickerCompletionScreen>();
        services.Bind<ICurrencyBarValueSource, StickerCurrencyBarSource>();
        // Bound as its own class because the constructor of StickerRewardGranter asks for that
        // type.
        services.Bind<ExpiredStickerConverter>();
        services.Bind<RewardGranterBase, StickerRewardGranter>();
    }
}
