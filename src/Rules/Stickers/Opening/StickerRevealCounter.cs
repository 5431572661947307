namespace Game.Stickers.Opening;

/// Counts the copies of each sticker that are displayed while the stickers of opened packs are revealed one by one. The album's saved data already contain
/// all of them.
public sealed class StickerRevealCounter
{
    readonly StickerAlbumConfigObject album;
    readonly Dictionary<int, int> counts;

    public StickerRevealCounter(StickerAlbumConfigObject album, StickerAlbumSaveData save, IEnumerable<OpenedStickerPack> packs)
    {
        this.album = album;
        counts = new(save.ownedCounts);
        foreach (var sticker in packs.SelectMany(pack => pack.Stickers)) counts[sticker.StickerId] = CountOf(sticker.StickerId) - 1;
    }

    /// Counts a revealed sticker. Returns the number of copies that the player has now, and whether the sticker completes its set.
    public (int Count, bool FillsSet) Add(StickerGrant sticker)
    {
        var count = counts[sticker.StickerId] = CountOf(sticker.StickerId) + 1;
        return (count, sticker.IsNew && album.TryGetSticker(sticker.StickerId, out _, out var set) && set.Stickers.All(each => CountOf(each.Id) > 0));
    }

    int CountOf(int stickerId) => counts.GetValueOrDefault(stickerId);
}
