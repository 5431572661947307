/*
 * Reads and changes the saved state of a player's sticker albums, here the unopened packs, the
 * star dust and the vault purchases. The config comes from the current season's album or else from
 * the catalog, and the state from the local player's data. The TryAdd methods need an album that
 * passes IsActive, while the removing methods only need a save that holds enough. Changes are
 * written before NotifyChanged is called, and a method that returns false has changed nothing.
 */
using System.Diagnostics.CodeAnalysis;
using Game.Characters;
using Game.Players;
using Game.Players.Seasons;
using Game.Rewards;
using Infrastructure.Diagnostics;
using Infrastructure.Logging;

namespace Game.Stickers;

public sealed partial class StickerAlbumManager(ILocalPlayerProvider players, ISeasonManager seasons, IStickerAlbumCatalog catalog) : IStickerAlbumManager
{
    public event Action<int>? AlbumChanged;

    public StickerAlbumConfigObject? ActiveAlbum => seasons.CurrentSeason?.Config.StickerAlbum;

    /// <summary>
    /// Only unopened packs and claimable sets count here; jokers and affordable vault offers do
    /// not.
    /// </summary>
    public bool HasAlbumGift() =>
        ActiveAlbum is { AlbumId: var albumId } && IsActive(albumId) && (GetPendingPackCount(albumId) > 0 || GetClaimableSetCount(albumId) > 0);

    /// <summary>
    /// A finalized album is inactive even while its season is current, so nothing can be added
    /// until isFinalized is reset.
    /// </summary>
    public bool IsActive(int albumId) => ActiveAlbum?.AlbumId == albumId && !(TryGetSave(albumId, out var save) && save.isFinalized);
    /// <summary>
    /// Prefers the config of the current season and uses the catalog for other albums, such as
    /// those of past seasons.
    /// </summary>
    public StickerAlbumConfigObject? GetAlbumConfig(int albumId)
        => ActiveAlbum is { } active && active.AlbumId == albumId ? active : catalog.GetAlbumConfig(albumId);

    /// <summary>
    /// Stores an empty save if there is none yet. Code that only reads should use TryGetSave, so
    /// that a query does not add an album to the player's data.
    /// </summary>
    public StickerAlbumSaveData GetSave(int albumId)
    {
        if (TryGetSave(albumId, out var save)) return save;
        return players.Player.data.StickerAlbums[albumId] = new() { albumId = albumId };
    }

    /// <summary>
    /// Also returns false while there is no local player, which lets queries answer with their
    /// defaults.
    /// </summary>
    public bool TryGetSave(int albumId, [MaybeNullWhen(false)] out StickerAlbumSaveData save)
    {
        save = players.LocalPlayer?.data.StickerAlbums.GetValueOrDefault(albumId);
        return save != null;
    }

    public int GetPendingPackCount(int albumId) => TryGetSave(albumId, out var save) ? save.pendingPacks.Count : 0;

    /// <summary>
    /// An amount of 0 or less counts as success, since there is nothing to do. False means the
    /// album is inactive and the caller still has the packs to deal with.
    /// </summary>
    public bool TryAddPendingPacks(int albumId, ObjectRarity rarity, int amount)
    {
        if (amount <= 0) return true;
        if (!IsActive(albumId)) return false;
        var packs = GetSave(albumId).pendingPacks;
        packs.AddRange(Enumerable.Repeat((int)rarity, amount));
        BugsnagWrapper.Breadcrumb($"Sticker packs queued: album {albumId} {rarity} x{amount} (pending {packs.Count})");
        NotifyChanged(albumId);
        return true;
    }

    /// Removes the sticker packs of this rarity that were added last. False if the player has fewer unopened ones; none is removed then.
    public bool TryRemovePendingPacks(int albumId, ObjectRarity rarity, int amount)
    {
        if (amount <= 0) return true;
        if (!TryGetSave(albumId, out var save) || save.pendingPacks.Count(pack => pack == (int)rarity) < amount) return false;
        // The count was checked above, so LastIndexOf always finds a pack. Removing one pack of
        // rarity 1 from [1, 2, 1, 2] leaves [1, 2, 1].
        for (; amount > 0; amount--) save.pendingPacks.RemoveAt(save.pendingPacks.LastIndexOf((int)rarity));
        NotifyChanged(albumId);
        return true;
    }

    /// <summary>
    /// New packs are added at the end, so the oldest are at the front. A count above the number of
    /// packs empties the list instead of throwing.
    /// </summary>
    public void RemoveOldestPendingPacks(int albumId, int count)
    {
        if (count <= 0 || !TryGetSave(albumId, out var save)) return;
        save.pendingPacks.RemoveRange(0, Math.Min(count, save.pendingPacks.Count));
        NotifyChanged(albumId);
    }

    public int GetGoldForExpiredPacks(int albumId, ObjectRarity rarity, int amount)
    {
        if (GetAlbumConfig(albumId)?.GetPack(rarity) is { } pack) return pack.GoldAfterSeason * Math.Max(0, amount);
        VududuzLogger.LogReportedErrorOnce($"Sticker pack {rarity} of unknown album {albumId} has no gold value.", $"StickerPackNoGold_{albumId}_{rarity}");
        return 0;
    }

    public bool TryAddStarDust(int albumId, int amount)
    {
        if (amount <= 0) return true;
        if (!IsActive(albumId)) return false;
        var save = GetSave(albumId);
        save.starDust += amount;
        BugsnagWrapper.Breadcrumb($"Sticker Star Dust: album {albumId} +{amount} ({save.starDust})");
        NotifyChanged(albumId);
        return true;
    }

    public bool TryRemoveStarDust(int albumId, int amount)
    {
        if (amount <= 0) return true;
        if (!TryGetSave(albumId, out var save) || save.starDust < amount) return false;
        save.starDust -= amount;
        NotifyChanged(albumId);
        return true;
    }

    public int GetGoldForExpiredStarDust(int albumId, int amount) => (GetAlbumConfig(albumId)?.GoldPerStarDust ?? 0) * Math.Max(0, amount);

    /// <summary>
    /// The order of the checks decides which reason is reported: an offer that is sold out and also
    /// too expensive gives SoldOut.
    /// </summary>
    public StickerVaultStatus GetVaultStatus(int albumId, int offerId)
    {
        if (GetAlbumConfig(albumId)?.GetVaultOffer(offerId) is not { } offer) return StickerVaultStatus.UnknownOffer;
        if (!IsActive(albumId)) return StickerVaultStatus.AlbumNotActive;
        TryGetSave(albumId, out var save);
        // Without a save the comparison with null is false, so the offer is not sold out; the next
        // line then counts the star dust as 0.
        if (offer.IsLimited && save?.GetVaultPurchases(offerId) >= offer.MaxPurchases) return StickerVaultStatus.SoldOut;
        return (save?.starDust ?? 0) < offer.Cost ? StickerVaultStatus.NotEnoughStarDust : StickerVaultStatus.Available;
    }

    /// <summary>
    /// Pays for the offer and counts the purchase, but only returns the rewards; the caller has to
    /// give them to the player.
    /// </summary>
    public bool TryBuyVaultOffer(int albumId, int offerId, out IReadOnlyList<PlayerReward> rewards)
    {
        rewards = [];
        if (GetVaultStatus(albumId, offerId) != StickerVaultStatus.Available) return false;
        // Available implies that the config and the offer exist, so neither can be null here.
        var (offer, save) = (GetAlbumConfig(albumId)!.GetVaultOffer(offerId)!, GetSave(albumId));
        save.starDust -= offer.Cost;
        save.vaultPurchases[offerId] = save.GetVaultPurchases(offerId) + 1;
        rewards = CopyRewards(offer.Rewards, albumId);
        BugsnagWrapper.Breadcrumb($"Sticker vault offer {offerId} bought in album {albumId} for {offer.Cost} Star Dust");
        NotifyChanged(albumId);
        return true;
    }

    /// Notifies listeners that a sticker album has changed. An exception in a listener must not stop the caller, who still has to give the rewards.
    void NotifyChanged(int albumId) => SafeInvoker.Run(() => AlbumChanged?.Invoke(albumId));

    /// Copies rewards. Sticker rewards among them are assigned to the given album.
    public static List<PlayerReward> CopyRewards(IEnumerable<PlayerReward>? rewards, int albumId)
        => [.. (rewards ?? []).Select(reward => reward.InAlbum(albumId))];
}
