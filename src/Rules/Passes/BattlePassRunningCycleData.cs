/*
 * Holds a player's progress in one cycle of a pass, as MemoryPack stores it. The order numbers
 * identify the fields in saved data, so a number must keep its field.
 */
using MemoryPack;

namespace Game.Passes;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class BattlePassRunningCycleData
{
    /// <summary>
    /// Creates the dictionary on first read, so readers never get null.
    /// </summary>
    [MemoryPackOrder(0)] public Dictionary<int, BattlePassLevelProgressData> perLevelData { get => field ??= []; set; }
    /// <summary>
    /// PassPrimaryConfigObject.DefinitionOf looks up this id and uses the first definition if none
    /// matches.
    /// </summary>
    [MemoryPackOrder(1)] public int cycleDefinitionId;
    [MemoryPackOrder(2)] public bool isPremiumPassActive; // only read from saves of versions without the elite track
    [MemoryPackOrder(3)] public bool didVisit;
    [MemoryPackOrder(4)] public int totalPointsGained;
    [MemoryPackOrder(5)] public bool didShowAnnouncement;
    [MemoryPackOrder(7)] public int scoreOffset;
    [MemoryPackOrder(8)] public PassSubscriptionState subscriptionState;
    [MemoryPackOrder(9)] public int extraGoldMultiplierPercentage;
    [MemoryPackOrder(10)] public int extraXpMultiplierPercentage;
    [MemoryPackOrder(11)] public int extraDragonFoodMultiplierPercentage;

    /// <summary>
    /// Adds an entry if the level has none, so even a lookup can change the data.
    /// </summary>
    public BattlePassLevelProgressData GetLevelProgressData(int level) => perLevelData.CreateIfMissing(level);
}
