using Game.Characters;
using Game.Stickers.Opening;

namespace Game.Stickers;

/// Sticker packs that are being opened. The first one is already displayed while waiting for the server.
public sealed record StickerRevealSession(StickerAlbumConfigObject Album, ObjectRarity FirstPack, Task<StickerPackOpenResult> Opening)
{
    readonly TaskCompletionSource seen = new();

    /// Completes when the player has collected the last sticker from the opened packs, or when the screen was closed.
    public Task Seen => seen.Task;

    /// True once the screen that reveals the stickers has been shown. Stays false if it couldn't be loaded.
    internal bool IsShown { get; set; }

    internal void End() => seen.TrySetResult();
}
