using MemoryPack;

namespace Game.Rewards;

/// What a band of ranks, such as "1-10", wins in an event.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class RewardTier
{
    [MemoryPackOrder(0)] public string? ranks;
    [MemoryPackOrder(1)] public PlayerReward[]? rewards;
}
