/*
 * Holds a player's progress in the challenges of one season, in a form that MemoryPack can save.
 */
using MemoryPack;

namespace Game.Players;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class SeasonalChallengesData
{
    [MemoryPackOrder(0)] public string? seasonId;
    [MemoryPackOrder(1)] public int completedSeasonalChallengesCount;
    /// <summary>
    /// Reading creates the list if it is null, so callers can add to it directly.
    /// </summary>
    [MemoryPackOrder(2)] public List<int> collectedSeasonalProgressRewardIndexes { get => field ??= []; set; }
}
