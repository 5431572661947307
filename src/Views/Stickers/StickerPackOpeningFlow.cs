using Game.Characters;
using Game.Cloud;
using Game.Screens.Controllers;
using Game.Stickers.Opening;

namespace Game.Stickers;

/// Opens packs, in the album and in the kingdom. The packs are requested from the server while the player already sees the first one.
public sealed class StickerPackOpeningFlow(
    IStickerAlbumManager albums, IStickerPackOpener opener, IUIController<StickerRevealSession> screen,
    StickerCompletionScreen completions, IInternetConnectionManager connection)
{
    /// Opens all new sticker packs. Completes when the player has collected the last card.
    public async Task<StickerPackOpenError> OpenPendingPacks()
    {
        if (!connection.IsConnectedToInternet) return StickerPackOpenError.ServerFailed;
        if (opener.IsOpening) return StickerPackOpenError.Busy;
        if (albums.ActiveAlbum is not { } album || !albums.TryGetSave(album.AlbumId, out var save) || save.pendingPacks is not [var first, ..])
            return StickerPackOpenError.NoPacks;

        var reveal = new StickerRevealSession(album, (ObjectRarity)first, opener.OpenPendingPacks(album.AlbumId, CancellationToken.None));
        await screen.Show(reveal);
        if (reveal.IsShown) await reveal.Seen;
        var result = await reveal.Opening;
        if (result.IsSuccess) completions.Show(result.Completions);
        return result.Error;
    }
}
