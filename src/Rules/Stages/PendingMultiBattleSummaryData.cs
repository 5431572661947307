using Game.Rewards;
using MemoryPack;

namespace Game.Stages;

/// The results of repeated battles, saved until the player has seen them.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class PendingMultiBattleSummaryData
{
    [MemoryPackOrder(0)] public string? placeName;
    [MemoryPackOrder(1)] public int battlesCompleted;
    [MemoryPackOrder(2)] public int victories;
    [MemoryPackOrder(3)] public int artifactsCollected;
    [MemoryPackOrder(5)] public List<PlayerReward> nonArtifactRewards { get => field ??= []; set; }
    [MemoryPackOrder(6)] public int accessoriesCollected;
}
