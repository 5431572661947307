/*
 * Answers lookups of artifact sets, creation data and stat values, using only sets that are marked
 * as available. The set lists and the dictionary by id are built once, at construction, so sets
 * added to the content later don't appear. Both value getters pass through OfRank, which limits
 * the rank; GetPrimaryValue then limits the level as well.
 */
using Game.Characters;
using Game.StaticData;
using Infrastructure.Localization;
using Infrastructure.Logging;
using static Game.Wording.GameConsts.Artifacts;

namespace Game.Artifacts;

/// Provides artifact data. Values out of range are reported and replaced by the nearest valid ones.
public sealed class ArtifactDataProvider(IGameStaticDataContainer content, ArtifactSetsIndex index, ArtifactCreationDataObject creation) : IArtifactDataProvider
{
    static readonly ArtifactCreationData noStats = new();
    /// <summary>
    /// Accessories are read first and the last set of each id wins, so an artifact set replaces an
    /// accessory set with the same id.
    /// </summary>
    readonly Dictionary<int, ArtifactSetData> setsById = Available(content, ArtifactSetType.Accessories).Concat(Available(content, ArtifactSetType.Artifacts))
        .GroupBy(set => set.Id).ToDictionary(sets => sets.Key, sets => sets.Last());

    public IReadOnlyList<ArtifactSetData> AllArtifactSets { get; } = [.. Available(content, ArtifactSetType.Artifacts)];
    /// <summary>
    /// The sort is stable: sets of one faction keep their content order, and
    /// GetAccessorySetIdForCharacterFaction returns the first of them.
    /// </summary>
    public IReadOnlyList<ArtifactSetData> AllAccessorySets { get; } =
        [.. Available(content, ArtifactSetType.Accessories).OrderBy(set => set.Faction?.ToString() ?? "", StringComparer.Ordinal)];
    public IReadOnlyList<ArtifactSetData> AnvilSetsWhitelist => index.anvilSetsWhitelist;

    /// <summary>
    /// Returns null for an unknown id and also for a set that exists but isn't available.
    /// </summary>
    public ArtifactSetData? GetSetData(int setId) => setsById.GetValueOrDefault(setId);
    public ArtifactCreationData GetArtifactCreationData(ArtifactType type) => creation.dataPerArtifactType[type] ?? noStats;

    public float GetPrimaryValue(ArtifactModifier modifier, int rank, int level)
    {
        var levels = OfRank(ArtifactStatTables.PrimaryPerRankAndLevel[modifier], modifier, rank, "primary");
        // Levels count from 0. With 17 entries, level 16 is the last valid one; level 17 is
        // reported and gets the value of level 16.
        if (level < levels.Count) return levels[level];
        VududuzLogger.LogReportedError(
            $"Trying to get primary value for level {level} but there are only {levels.Count} levels at rank {rank} at modifier {modifier}");
        return levels[^1];
    }

    public float GetSubValue(ArtifactModifier modifier, int rank) => OfRank(ArtifactStatTables.SubPerRank[modifier], modifier, rank, "sub");

    public int GetAccessorySetIdForCharacterFaction(CharacterFaction faction)
    {
        if (AllAccessorySets.FirstOrDefault(set => set.Faction == faction) is { } found) return found.Id;
        VududuzLogger.LogReportedError($"Unable to find accessory set for faction {faction}");
        // No exception is thrown for a faction without a set, so callers have to expect -1.
        return -1;
    }

    public string? GetSetGroupName(int setId) =>
        GetSetData(setId) is { HasGroup: true } set ? index.artifactGroupDataPerId[set.GroupId].groupNameTerm.Translate() : null;

    static T OfRank<T>(IReadOnlyList<T> ranks, ArtifactModifier modifier, int rank, string kind)
    {
        if (rank < MIN_RANK)
        {
            var name = kind == "sub" ? "GetSubValue" : "GetPrimaryValue";
            VududuzLogger.LogReportedErrorOnce($"{name}: invalid rank {rank} at modifier {modifier}; using MIN_RANK.", $"{name}InvalidRank_{modifier}");
        }
        else if (rank > ranks.Count)
            VududuzLogger.LogReportedError($"Trying to get {kind} value for rank {rank} but there are only {ranks.Count} ranks at modifier {modifier}");
        // Ranks count from 1 but the list from 0. With 6 ranks, rank 8 is reported, lowered to 6
        // and read at index 5. The list needs at least MIN_RANK entries, since Math.Clamp throws
        // if its minimum exceeds its maximum.
        return ranks[Math.Clamp(rank, MIN_RANK, ranks.Count) - 1];
    }

    static IEnumerable<ArtifactSetData> Available(IGameStaticDataContainer content, ArtifactSetType type) =>
        content.ArtifactSets.Where(set => set.Availability == DataAvailability.Available && set.SetType == type);
}
