/*
 * Binds each sticker screen's view and payload type to the Name constant that its scene builder
 * also uses, so that both share one string, and registers the pack-opening services.
 */
using Game.Installers;
using Game.Screens.Controllers;
using Infrastructure.Wiring;

namespace Game.Stickers;

sealed class StickerScreensInstaller : KingdomInstaller
{
    public override void Install(Container services)
    {
        services.BindScreen<StickerCardViewer, StickerViewerRequest>(StickerViewerScene.Name);
        services.BindScreen<StickerVaultView, StickerAlbumConfigObject>(StickerVaultScene.Name);
        services.BindScreen<StickerPackReveal, StickerRevealSession>(StickerRevealScene.Name);
        services.Bind<StickerPackOpeningFlow>();
        services.BindAll<StickerPackAutoOpener>();
    }
}
