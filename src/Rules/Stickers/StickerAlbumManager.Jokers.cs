/*
 * Keeps the player's jokers as a number in the album's save, and the last values the player looked
 * at in memory. A change checks its conditions first, then writes the save, then calls
 * NotifyChanged, so listeners read the finished state. The badge checks compare the save with what
 * the matching Mark method noted, and a different value brings the badge back. Of the Mark
 * methods, only MarkStickerSeen changes the save and notifies.
 */
using Infrastructure.Diagnostics;

namespace Game.Stickers;

/// The part that manages the jokers, each of which replaces a missing sticker. Also remembers until the game is closed which new stickers, jokers and star
/// dust the player has already seen.
partial class StickerAlbumManager
{
    readonly Dictionary<int, int> seenJokerCounts = [], seenStarDust = [];
    /// <summary>
    /// Contains album ids, not sticker ids. AddStickers removes the album again when a new sticker
    /// arrives, which brings its badge back.
    /// </summary>
    readonly HashSet<int> newStickersSeen = [];

    public int GetJokerCount(int albumId) => TryGetSave(albumId, out var save) ? Math.Max(0, save.jokers) : 0;

    /// <summary>
    /// More jokers than missing stickers would have no use, so the smaller limit counts. With room
    /// for 5 jokers, 3 missing stickers and 1 joker held, 2 more fit.
    /// </summary>
    public int GetJokerRoom(int albumId) => IsActive(albumId) && GetAlbumConfig(albumId) is { } album
        ? Math.Max(0, Math.Min(album.MaxHeldJokers, GetMissingStickerCount(albumId)) - GetJokerCount(albumId))
        : 0;

    /// <summary>
    /// Returns the jokers that did not fit, so the caller can handle the rest. With room for 2,
    /// adding 5 returns 3; an inactive album returns all 5.
    /// </summary>
    public int AddJokers(int albumId, int amount)
    {
        if (amount < 1) return 0;
        if (!IsActive(albumId)) return amount;
        var (save, added) = (GetSave(albumId), Math.Min(GetJokerRoom(albumId), amount));
        save.jokers = GetJokerCount(albumId) + added;
        BugsnagWrapper.Breadcrumb($"Sticker jokers: album {albumId} +{added} held ({save.jokers}), {amount - added} unusable");
        NotifyChanged(albumId);
        return amount - added;
    }

    public bool TryRemoveJokers(int albumId, int amount)
    {
        if (amount <= 0) return true;
        if (!TryGetSave(albumId, out var save) || save.jokers < amount) return false;
        save.jokers -= amount;
        NotifyChanged(albumId);
        return true;
    }

    /// <summary>
    /// The joker is taken only after all checks have passed. The sticker is not added to
    /// unseenStickers, and completed sets are left for the claim methods.
    /// </summary>
    public bool TryUseJoker(int albumId, int stickerId)
    {
        if (!IsActive(albumId) || GetJokerCount(albumId) < 1 || GetAlbumConfig(albumId)?.TryGetSticker(stickerId, out _, out _) is not true) return false;
        var save = GetSave(albumId);
        if (save.Owns(stickerId)) return false;
        save.ownedCounts[stickerId] = 1;
        save.jokers--;
        BugsnagWrapper.Breadcrumb($"Sticker joker used on {stickerId} in album {albumId} ({save.jokers} left)");
        NotifyChanged(albumId);
        return true;
    }

    /// <summary>
    /// Compares for equality, so going from 3 seen jokers to 2 also shows the badge again.
    /// </summary>
    public bool ShouldBadgeJokers(int albumId) =>
        GetJokerCount(albumId) is > 0 and var jokers && !IsAlbumComplete(albumId) && !(seenJokerCounts.TryGetValue(albumId, out var seen) && seen == jokers);
    public void MarkJokersSeen(int albumId) => seenJokerCounts[albumId] = GetJokerCount(albumId);

    public bool ShouldBadgeNewStickers(int albumId) => !newStickersSeen.Contains(albumId) && TryGetSave(albumId, out var save) && save.unseenStickers.Count > 0;
    public void MarkNewStickersSeen(int albumId) => newStickersSeen.Add(albumId);
    public bool IsStickerUnseen(int albumId, int stickerId) => TryGetSave(albumId, out var save) && save.unseenStickers.Contains(stickerId);
    public bool SetHasUnseen(int albumId, int setId)
        => GetAlbumConfig(albumId)?.GetSet(setId)?.Stickers.Any(sticker => IsStickerUnseen(albumId, sticker.Id)) is true;

    public void MarkStickerSeen(int albumId, int stickerId)
    {
        if (TryGetSave(albumId, out var save) && save.unseenStickers.Remove(stickerId)) NotifyChanged(albumId);
    }

    public bool ShouldBadgeVault(int albumId) =>
        TryGetSave(albumId, out var save) && !(seenStarDust.TryGetValue(albumId, out var seen) && seen == save.starDust)
        && GetAlbumConfig(albumId)?.VaultOffers.Any(offer => GetVaultStatus(albumId, offer.Id) == StickerVaultStatus.Available) is true;
    public void MarkVaultSeen(int albumId) => seenStarDust[albumId] = TryGetSave(albumId, out var save) ? save.starDust : 0;
}
