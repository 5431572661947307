/*
 * Saves the forge's running jobs and uncollected artifacts by job level; the nullable fields are
 * what is serialized, and the properties replace a missing dictionary on first access, so callers
 * can add to it directly.
 */
using Game.Players;
using MemoryPack;

namespace Game.Workshops.Forge;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class ForgeManagerData
{
    [MemoryPackOrder(0)] public Dictionary<int, TimeRange>? forgeTimesPerLevel;
    [MemoryPackOrder(1)] public Dictionary<int, PendingForgeRewards>? pendingForgeRewardsPerLevel;

    [MemoryPackIgnore] public Dictionary<int, TimeRange> ForgeTimePerLevel => forgeTimesPerLevel ??= [];
    [MemoryPackIgnore] public Dictionary<int, PendingForgeRewards> PendingForgeRewardsPerLevel => pendingForgeRewardsPerLevel ??= [];
}
