/*
 * Rolls the stickers for a list of packs, one slot at a time. TryRollNext uses the server's result
 * for the serial number if there is one; otherwise Roll picks a star count and then a sticker that
 * has it. FinishPack moves on to the next pack. Backup or Restore has to run before the first
 * roll, because the owned stickers are loaded only there. The save changes only in OnCommitted,
 * which shifts NextSerial, so FillReport must be called before it.
 */
using Game.Characters;
using Game.Summons.Running;
using Game.Summons.Server;
using Infrastructure.Chance;
using Infrastructure.Logging;

namespace Game.Stickers.Opening;

/// Selects random stickers for several packs. The first sticker of a pack has the guaranteed rarity, and no sticker occurs twice in a pack.
public sealed class StickerSummonRoller(StickerAlbumConfigObject album, StickerAlbumSaveData save, IReadOnlyList<ObjectRarity> packs, IGameRandom random)
    : ISummonRoller
{
    readonly List<int> rolled = [];
    readonly HashSet<int> ownedOrRolled = [], inCurrentPack = [];
    readonly List<(StickerData Sticker, int Weight)> candidates = [];
    IReadOnlyDictionary<int, SummonResultDto>? predefined;
    int packIndex, slotInPack;
    bool currentPackGotNewFrost;

    public IReadOnlyList<int> RolledStickerIds => rolled;

    /// The number of consecutive legendary packs without a new five-star sticker.
    public int LegendaryPacksSinceNewFrost { get; private set; } = save.legendaryPacksSinceNewFrost;

    public int SummonId => album.AlbumId;
    public int NextSerial => save.totalSummons;
    public int TotalStickers => Enumerable.Range(0, packs.Count).Sum(PackSize);

    /// <summary>
    /// With a limit of 10, the pity is due once 9 legendary packs have passed without a new frost
    /// sticker, as 9 + 1 &gt;= 10. A limit below 1 turns it off.
    /// </summary>
    bool IsFrostPityDue => album.FrostPityLegendaryPacks >= 1 && LegendaryPacksSinceNewFrost + 1 >= album.FrostPityLegendaryPacks;

    public bool RequiresBackend(int amount) => true;
    public void SetBackendPredefined(IReadOnlyDictionary<int, SummonResultDto>? results) => predefined = results;

    /// <summary>
    /// Nothing has to be stored, because the start state can be rebuilt from the save. Stickers
    /// rolled so far are dropped.
    /// </summary>
    public void Backup() => Restore();

    public void Restore()
    {
        rolled.Clear();
        inCurrentPack.Clear();
        ownedOrRolled.Clear();
        ownedOrRolled.UnionWith(save.ownedCounts.Where(entry => entry.Value > 0).Select(entry => entry.Key));
        packIndex = 0;
        slotInPack = 0;
        currentPackGotNewFrost = false;
        LegendaryPacksSinceNewFrost = save.legendaryPacksSinceNewFrost;
    }

    /// <summary>
    /// A rarity without pack settings gives one sticker, and a count below 1 is raised to 1, so a
    /// pack has at least one slot to finish.
    /// </summary>
    public int PackSize(int index) => Math.Max(1, album.GetPack(packs[index])?.StickerCount ?? 1);

    public bool TryRollNext()
    {
        if (packIndex >= packs.Count) return false;
        var serial = NextSerial + rolled.Count;
        if ((GetPredefined(serial) ?? Roll(packs[packIndex], isGuaranteeSlot: slotInPack == 0)) is not { } sticker)
        {
            VududuzLogger.LogReportedErrorOnce($"Sticker roll found no candidate: album {album.AlbumId}, {packs[packIndex]} pack, slot {slotInPack}.",
                $"StickerRollEmpty_{album.AlbumId}");
            return false;
        }
        // Must stay above the Add to ownedOrRolled, or no frost sticker would count as new.
        currentPackGotNewFrost |= sticker.IsFrost && !ownedOrRolled.Contains(sticker.Id);
        rolled.Add(sticker.Id);
        ownedOrRolled.Add(sticker.Id);
        inCurrentPack.Add(sticker.Id);
        if (++slotInPack >= PackSize(packIndex)) FinishPack();
        return true;
    }

    public void FillReport(List<SummonResultDto> report) => report.AddRange(rolled.Select((id, index) => new SummonResultDto
    {
        summonId = album.AlbumId,
        summonSerial = NextSerial + index,
        summonedHeroId = id,
        summonedHeroRarity = (int)(album.TryGetSticker(id, out var sticker, out _) ? sticker.Rarity : ObjectRarity.Common),
        summonedHeroAmount = 0,
        extraHeroAmount = 0,
    }));

    /// Counts the stickers that were selected. The server has recorded them, so their serial numbers must not be used again, even if the player doesn't get
    /// the stickers.
    public void OnCommitted() => save.totalSummons += rolled.Count;

    /// <summary>
    /// Null lets TryRollNext fall back to a local roll. This also happens when the server's id
    /// isn't in the album.
    /// </summary>
    StickerData? GetPredefined(int serial)
    {
        if (predefined?.GetValueOrDefault(serial) is not { } result) return null;
        if (album.TryGetSticker(result.summonedHeroId, out var sticker, out _)) return sticker;
        VududuzLogger.LogReportedErrorOnce($"Server sticker {result.summonedHeroId} for serial {serial} is not in album {album.AlbumId}.",
            $"StickerPredefinedUnknown_{album.AlbumId}");
        return null;
    }

    void FinishPack()
    {
        if (packs[packIndex] == ObjectRarity.Legendary) LegendaryPacksSinceNewFrost = currentPackGotNewFrost ? 0 : LegendaryPacksSinceNewFrost + 1;
        currentPackGotNewFrost = false;
        inCurrentPack.Clear();
        (packIndex, slotInPack) = (packIndex + 1, 0);
    }

    StickerData? Roll(ObjectRarity packRarity, bool isGuaranteeSlot)
    {
        // The promised sticker is chosen with equal weights. If no frost sticker is missing any
        // more, PickAmong gives null and the normal roll below takes over.
        if (isGuaranteeSlot && packRarity == ObjectRarity.Legendary && IsFrostPityDue
            && PickAmong(sticker => sticker.IsFrost && !ownedOrRolled.Contains(sticker.Id), _ => 1) is { } promised)
            return promised;
        var stars = PickStars(isGuaranteeSlot ? StickerStars.FromRarity(packRarity) : StickerStars.MIN);
        return stars is null ? null : PickAmong(sticker => sticker.Stars == stars && !inCurrentPack.Contains(sticker.Id), WeightOf);
    }

    int? PickStars(int fewest)
    {
        // Only star counts with a sticker that isn't in this pack yet qualify, so the pick that
        // follows has a candidate.
        var eligible = Enumerable.Range(fewest, StickerStars.MAX - fewest + 1)
            .Where(stars => album.AllStickers.Any(sticker => sticker.Stars == stars && !inCurrentPack.Contains(sticker.Id))).ToList();
        var total = eligible.Sum(album.GetStarWeight);
        // If the eligible star counts all have weight 0, the lowest of them is used. Null means
        // that no sticker is left.
        if (total < 1) return eligible.Count > 0 ? eligible[0] : null;
        var point = random.Next(total);
        // Each weight is subtracted in turn until point drops below 0. For 3 to 5 stars with
        // weights 230, 210 and 70, the total is 510; a point of 300 becomes 70, then -140, which
        // selects 4 stars.
        return eligible.First(stars => (point -= album.GetStarWeight(stars)) < 0);
    }

    StickerData? PickAmong(Func<StickerData, bool> isCandidate, Func<StickerData, int> weightOf)
    {
        candidates.Clear();
        candidates.AddRange(from sticker in album.AllStickers where isCandidate(sticker) select (sticker, weightOf(sticker)));
        var total = candidates.Sum(candidate => candidate.Weight);
        // Also covers an empty candidate list, whose total is 0.
        if (total < 1) return null;
        var point = random.Next(total);
        return candidates.First(candidate => (point -= candidate.Weight) < 0).Sticker;
    }

    /// The weight of a sticker. Missing stickers of nearly complete sets are more likely.
    int WeightOf(StickerData sticker) =>
        !ownedOrRolled.Contains(sticker.Id) && album.TryGetSticker(sticker.Id, out _, out var set)
            && set.Stickers.Count(other => ownedOrRolled.Contains(other.Id)) >= album.NearCompleteThreshold
            ? album.NearCompleteWeightMultiplier
            : 1;
}
