using Game.Characters;
using Game.Stickers.Opening;

namespace Game.Stickers;

/// Packs on their way: the first one is seen while they are still being opened.
public sealed record StickerRevealSession(StickerAlbumConfigObject Album, ObjectRarity FirstPack, Task<StickerPackOpenResult> Opening)
{
    readonly TaskCompletionSource seen = new();

    /// The player has collected the last card, or was led away.
    public Task Seen => seen.Task;

    /// Else its screen couldn't be had, and nobody will see it.
    internal bool IsShown { get; set; }

    internal void End() => seen.TrySetResult();
}
