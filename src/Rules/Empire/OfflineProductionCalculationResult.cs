/*
 * Holds the summary of an absence in the player's EmpireData until TakeOfflineSummary returns and
 * clears it.
 */
using Game.Rewards;
using MemoryPack;

namespace Game.Empire;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class OfflineProductionCalculationResult
{
    [MemoryPackOrder(0)] public List<PlayerReward>? rewardsToCollect;
    [MemoryPackOrder(1)] public long offlineTimespanSeconds;
    [MemoryPackOrder(2)] public bool isProductionOptimal;

    /// <summary>
    /// False for a null or empty list.
    /// </summary>
    [MemoryPackIgnore] public bool ShouldShowSummary => rewardsToCollect is [_, ..];
}
