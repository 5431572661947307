using Game.Installers;
using Infrastructure.Wiring;

namespace Game.Stickers;

sealed class StickerScreensInstaller : KingdomInstaller
{
    public override void Install(Container services)
    {
        services.BindAll<StickerAlbumUIController>();
        services.BindAll<StickerViewerUIController>();
        services.BindAll<StickerVaultUIController>();
        services.BindAll<StickerRevealUIController>();
        services.Bind<StickerPackShow>();
        services.BindAll<StickerPackAutoOpener>();
    }
}
