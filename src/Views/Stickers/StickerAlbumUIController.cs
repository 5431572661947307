/*
 * Opens the sticker album's scene when a show signal arrives, and serves that signal only while an
 * album is active, so the view has something to draw.
 */
using Game.Screens.Controllers;
using Game.Screens.Routing;

namespace Game.Stickers;

public sealed class StickerAlbumUIController(UIControllerInjectedDependencies deps, IStickerAlbumManager albums)
    : AbstractUIController<StickerAlbumView, VoidPayload>(deps), IRoute<ShowStickerAlbumSignal>
{
    public override string SceneName => StickerAlbumScene.Name;

    public bool Serves(ShowStickerAlbumSignal signal) => albums.ActiveAlbum is not null;
    public Task Open(ShowStickerAlbumSignal signal) => Show(default);
}
