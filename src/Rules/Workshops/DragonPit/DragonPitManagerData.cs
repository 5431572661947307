/*
 * Stores the dragon pit's hatch times and pending rewards by level, for saving with MemoryPack.
 */
using Game.Players;
using MemoryPack;

namespace Game.Workshops.DragonPit;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class DragonPitManagerData
{
    /// <summary>
    /// The order numbers identify the fields in saved data, so they must stay as they are.
    /// </summary>
    [MemoryPackOrder(0)] public Dictionary<int, TimeRange>? hatchTimesPerLevel;
    [MemoryPackOrder(1)] public Dictionary<int, PendingSummonRewards>? pendingSummonRewardsPerLevel;

    /// <summary>
    /// Creates a missing dictionary and keeps it in the field, so that added entries are saved.
    /// </summary>
    [MemoryPackIgnore] public Dictionary<int, TimeRange> HatchTimesPerLevel => hatchTimesPerLevel ??= [];
    [MemoryPackIgnore] public Dictionary<int, PendingSummonRewards> PendingSummonRewardsPerLevel => pendingSummonRewardsPerLevel ??= [];
}
