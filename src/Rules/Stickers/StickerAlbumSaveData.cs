/*
 * Stores one player's progress in one album, serialized with MemoryPack. The collections are
 * created on first access if they are null, so callers can use them without a check.
 */
using MemoryPack;

namespace Game.Stickers;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class StickerAlbumSaveData
{
    /// <summary>
    /// The order numbers identify the members in saved data. Give a new member an unused number and
    /// don't reassign existing ones.
    /// </summary>
    [MemoryPackOrder(0)] public int albumId;
    [MemoryPackOrder(1)] public Dictionary<int, int> ownedCounts { get => field ??= []; set; }
    [MemoryPackOrder(2)] public int starDust;
    /// <summary>
    /// One entry per unopened pack, holding its ObjectRarity as a number, oldest first.
    /// </summary>
    [MemoryPackOrder(3)] public List<int> pendingPacks { get => field ??= []; set; }
    [MemoryPackOrder(4)] public List<int> claimedSetRewards { get => field ??= []; set; }
    [MemoryPackOrder(5)] public bool albumRewardClaimed;
    [MemoryPackOrder(6)] public int legendaryPacksSinceNewFrost;
    [MemoryPackOrder(7)] public int totalSummons;
    [MemoryPackOrder(8)] public int packsOpened;
    [MemoryPackOrder(9)] public bool isFinalized;
    [MemoryPackOrder(10)] public Dictionary<int, int> vaultPurchases { get => field ??= []; set; }
    [MemoryPackOrder(11)] public int jokers;
    [MemoryPackOrder(12)] public List<int> unseenStickers { get => field ??= []; set; }

    [MemoryPackIgnore] public int DistinctOwned => ownedCounts.Values.Count(count => count > 0);

    /// <summary>
    /// A sticker without an entry counts as 0 copies, so unowned stickers need none.
    /// </summary>
    public int GetCount(int stickerId) => ownedCounts.GetValueOrDefault(stickerId);
    public bool Owns(int stickerId) => GetCount(stickerId) > 0;
    public int GetVaultPurchases(int offerId) => vaultPurchases.GetValueOrDefault(offerId);
}
