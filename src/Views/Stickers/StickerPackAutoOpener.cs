using Engine;
using Game.Cloud;
using Game.News;
using Game.Screens;
using Game.Shell.Navigation;
using Game.Stickers.Opening;
using Game.Tutorials;
using Infrastructure.Logging;
using Infrastructure.Wiring;

namespace Game.Stickers;

/// Opens new sticker packs automatically when the player is idle in the kingdom or in the album. If that fails, they stay in the album.
public sealed class StickerPackAutoOpener(
    IStickerAlbumManager albums, IStickerPackOpener opener, StickerPackOpeningFlow packs, PopupCoordinator popups, IScreensStackManager stack,
    ITutorialService tutorials, IInternetConnectionManager connection, ISceneNavigationService scenes, FrameLoop loop) : IInitializable, IDisposable
{
    const double CHECK_INTERVAL = .5;

    readonly CancellationTokenSource lifetime = new();
    int lastAlbumId, lastPending;
    bool wantsOpen, isWatching;

    int Pending => albums.ActiveAlbum is { } album ? albums.GetPendingPackCount(album.AlbumId) : 0;

    bool MayOpen => !stack.IsScreenAboutToShow && !opener.IsOpening && !tutorials.IsTutorialPlaying
        && !scenes.IsLoadingInProgress() && connection.IsConnectedToInternet;

    public void Initialize()
    {
        (lastAlbumId, lastPending) = (albums.ActiveAlbum?.AlbumId ?? 0, Pending);
        albums.AlbumChanged += HandleAlbumChanged;
    }

    public void Dispose()
    {
        albums.AlbumChanged -= HandleAlbumChanged;
        lifetime.Cancel();
    }

    /// Called when a sticker album has changed. Opens new sticker packs automatically, but only if there are more packs than before or if the album is new.
    void HandleAlbumChanged(int albumId)
    {
        if (albums.ActiveAlbum?.AlbumId != albumId) return;
        var before = albumId == lastAlbumId ? lastPending : 0;
        (lastAlbumId, lastPending) = (albumId, Pending);
        if (lastPending <= before) return;
        wantsOpen = true;
        if (!isWatching) loop.Begin(Watch);
    }

    async Task Watch()
    {
        isWatching = true;
        try
        {
            while (wantsOpen)
            {
                await loop.Delay(CHECK_INTERVAL, unscaled: true, lifetime.Token);
                if (Pending == 0) wantsOpen = false;
                else if (!MayOpen) continue;
                else if (stack.TopScreen?.Object.GetAll<StickerAlbumTabView>(includeInactive: false).FirstOrDefault() is { } album)
                    wantsOpen = !album.TryOpenPendingPacks();
                else if (popups.IsPlayerIdle) await OpenAtHome();
            }
        }
        catch (OperationCanceledException) { }
        finally { isWatching = false; }
    }

    /// Opens the new sticker packs while the player is idle in the kingdom, then shows other pending popups.
    async Task OpenAtHome()
    {
        wantsOpen = false;
        StickerPackOpenError error;
        using (stack.AnnounceScreen()) error = await packs.OpenPendingPacks();
        popups.ShowNextPopupIfPossible();
        if (error == StickerPackOpenError.None) wantsOpen |= Pending > 0;
        else VududuzLogger.LogWarning($"Auto-opening sticker packs failed: {error}; they wait in the album.");
    }
}
