/*
 * Changes which stickers a player owns, and works out and claims the completion of sets and
 * albums. Ownership is a count per sticker id: the first copy makes a sticker owned, and each
 * further copy gives star dust. Completion is computed from these counts whenever it is asked for;
 * only the fact that a reward was claimed is saved. The claim methods set that mark and return the
 * rewards as a StickerCompletion, so the caller has to hand them out.
 */
using System.Diagnostics.CodeAnalysis;
using Infrastructure.Diagnostics;
using Infrastructure.Logging;

namespace Game.Stickers;

partial class StickerAlbumManager
{
    /// Adds stickers to an album, which the caller must have checked to be active. Returns for each sticker whether it is new, and the star dust for a
    /// duplicate. Unknown stickers are left out.
    public IReadOnlyList<StickerGrant> AddStickers(int albumId, IReadOnlyList<int>? stickerIds)
    {
        if (stickerIds is not { Count: > 0 }) return [];
        if (GetAlbumConfig(albumId) is not { } album)
        {
            VududuzLogger.LogReportedError($"AddStickers: unknown album {albumId}.");
            return [];
        }
        var save = GetSave(albumId);
        List<StickerGrant> grants = [];
        foreach (var id in stickerIds)
        {
            if (!album.TryGetSticker(id, out var sticker, out _))
            {
                VududuzLogger.LogReportedErrorOnce($"AddStickers: sticker {id} is not in album {albumId}.", $"StickerUnknown_{albumId}_{id}");
                continue;
            }
            // Must be read before the count goes up. If the list has the same unowned id twice,
            // the first entry is new with 0 dust and the second is a duplicate that gives dust.
            var isNew = !save.Owns(id);
            save.ownedCounts[id] = save.GetCount(id) + 1;
            if (isNew)
            {
                if (!save.unseenStickers.Contains(id)) save.unseenStickers.Add(id);
                newStickersSeen.Remove(albumId);
            }
            var dust = isNew ? 0 : album.GetDuplicateStarDust(sticker);
            save.starDust += dust;
            grants.Add(new(id, isNew, dust));
        }
        NotifyChanged(albumId);
        return grants;
    }

    /// <summary>
    /// Takes back copies together with the star dust they gave as duplicates. Changes nothing and
    /// returns false if fewer than the requested copies are owned. Claimed rewards stay claimed.
    /// </summary>
    public bool TryRemoveSticker(int albumId, int stickerId, int amount)
    {
        if (amount <= 0 || GetAlbumConfig(albumId)?.TryGetSticker(stickerId, out var sticker, out _) is not true) return false;
        if (!TryGetSave(albumId, out var save) || save.GetCount(stickerId) is var owned && owned < amount) return false;
        // The first copy never gave dust, so at most owned - 1 copies count. With 3 owned,
        // removing 2 takes back dust for 2 copies, and removing all 3 also takes it back for 2.
        var dust = Math.Min(amount, owned - 1) * GetAlbumConfig(albumId)!.GetDuplicateStarDust(sticker);
        // The player may have spent the dust already, so the balance stops at 0.
        save.starDust = Math.Max(0, save.starDust - dust);
        if (owned == amount) save.ownedCounts.Remove(stickerId);
        else save.ownedCounts[stickerId] = owned - amount;
        NotifyChanged(albumId);
        return true;
    }

    /// <summary>
    /// Values each copy like a duplicate, first as star dust and then as gold. With 5 dust per
    /// duplicate, 2 gold per dust and 3 copies, the result is 30. A negative amount gives 0.
    /// </summary>
    public int GetGoldForExpiredSticker(int albumId, int stickerId, int amount)
    {
        if (GetAlbumConfig(albumId) is { } album && album.TryGetSticker(stickerId, out var sticker, out _))
            return album.GetDuplicateStarDust(sticker) * album.GoldPerStarDust * Math.Max(0, amount);
        VududuzLogger.LogReportedErrorOnce($"Sticker {stickerId} of album {albumId} is unknown and has no gold value.", $"StickerNoGold_{albumId}_{stickerId}");
        return 0;
    }

    public int GetOwnedInSet(int albumId, int setId) =>
        TryGetSave(albumId, out var save) && GetAlbumConfig(albumId)?.GetSet(setId) is { } set ? set.Stickers.Count(sticker => save.Owns(sticker.Id)) : 0;

    /// <summary>
    /// A set without stickers is never complete; otherwise its reward could be claimed without
    /// owning anything.
    /// </summary>
    public bool IsSetComplete(int albumId, int setId) =>
        GetAlbumConfig(albumId)?.GetSet(setId) is { Stickers.Count: > 0 and var count } && GetOwnedInSet(albumId, setId) == count;

    public bool IsAlbumComplete(int albumId) =>
        TryGetSave(albumId, out var save) && GetAlbumConfig(albumId) is { StickerCount: > 0 } album && album.AllStickers.All(sticker => save.Owns(sticker.Id));

    /// <summary>
    /// Without a save, all stickers of the album count as missing. An unknown album gives 0, which
    /// also leaves no room for jokers.
    /// </summary>
    public int GetMissingStickerCount(int albumId)
    {
        TryGetSave(albumId, out var save);
        return GetAlbumConfig(albumId)?.AllStickers.Count(sticker => save?.Owns(sticker.Id) is not true) ?? 0;
    }

    /// <summary>
    /// Claims everything that is complete and unclaimed, sets first and then the album. Each claim
    /// is marked before its rewards are returned, so a second call returns an empty list and the
    /// caller must not drop the first result. It does not call NotifyChanged.
    /// </summary>
    public IReadOnlyList<StickerCompletion> ClaimNewCompletions(int albumId)
    {
        if (GetAlbumConfig(albumId) is not { } album || !TryGetSave(albumId, out var save)) return [];
        List<StickerCompletion> completions = [];
        foreach (var set in album.Sets.Where(set => IsSetClaimable(albumId, set.Id)).ToList())
        {
            save.claimedSetRewards.Add(set.Id);
            completions.Add(Completion(albumId, set));
        }
        // Depends on the owned stickers only, so the album reward does not require that the set
        // rewards were claimed earlier.
        if (!save.albumRewardClaimed && IsAlbumComplete(albumId))
        {
            save.albumRewardClaimed = true;
            completions.Add(Completion(album));
        }
        if (completions.Count > 0) BugsnagWrapper.Breadcrumb($"Sticker completions claimed: album {albumId}, {completions.Count}");
        return completions;
    }

    public bool TryClaimAlbumCompletion(int albumId, [MaybeNullWhen(false)] out StickerCompletion completion)
    {
        completion = null;
        if (GetAlbumConfig(albumId) is not { } album || !TryGetSave(albumId, out var save) || save.albumRewardClaimed || !IsAlbumComplete(albumId))
            return false;
        save.albumRewardClaimed = true;
        completion = Completion(album);
        BugsnagWrapper.Breadcrumb($"Sticker album {albumId} completion claimed");
        return true;
    }

    /// <summary>
    /// Doesn't ask whether the album is active, so sets can still be claimed when the season is
    /// over.
    /// </summary>
    public bool IsSetClaimable(int albumId, int setId)
        => TryGetSave(albumId, out var save) && !save.claimedSetRewards.Contains(setId) && IsSetComplete(albumId, setId);
    public int GetClaimableSetCount(int albumId) => GetAlbumConfig(albumId)?.Sets.Count(set => IsSetClaimable(albumId, set.Id)) ?? 0;

    public bool TryClaimSet(int albumId, int setId, [MaybeNullWhen(false)] out StickerCompletion completion)
    {
        completion = null;
        if (GetAlbumConfig(albumId)?.GetSet(setId) is not { } set || !IsSetClaimable(albumId, setId)) return false;
        GetSave(albumId).claimedSetRewards.Add(setId);
        completion = Completion(albumId, set);
        BugsnagWrapper.Breadcrumb($"Sticker set {setId} rewards claimed in album {albumId}");
        NotifyChanged(albumId);
        return true;
    }

    /// <summary>
    /// The rewards are copied and tied to this album, so that sticker rewards among them go to the
    /// album that was completed.
    /// </summary>
    static StickerCompletion Completion(int albumId, StickerSetData set) => new(set.Id, set.TitleLocKey, CopyRewards(set.Rewards, albumId));
    static StickerCompletion Completion(StickerAlbumConfigObject album)
        => new(StickerCompletion.ALBUM, album.TitleLocKey, CopyRewards(album.AlbumRewards, album.AlbumId));
}
