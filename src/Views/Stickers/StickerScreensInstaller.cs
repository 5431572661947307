using Game.Installers;
using Game.Screens.Controllers;
using Infrastructure.Wiring;

namespace Game.Stickers;

sealed class StickerScreensInstaller : KingdomInstaller
{
    public override void Install(Container services)
    {
        services.BindScreen<StickerCardViewer, StickerInSet>(StickerViewerScene.Name);
        services.BindScreen<StickerVaultView, StickerAlbumConfigObject>(StickerVaultScene.Name);
        services.BindScreen<StickerPackReveal, StickerReveal>(StickerRevealScene.Name);
        services.Bind<StickerPackShow>();
        services.BindAll<StickerPackAutoOpener>();
    }
}
