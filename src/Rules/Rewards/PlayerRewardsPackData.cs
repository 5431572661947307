using MemoryPack;

namespace Game.Rewards;

/// A pack whose rewards can be collected day by day.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class PlayerRewardsPackData
{
    public enum PackType { Diamonds, Other }

    [MemoryPackOrder(0)] public string? id;
    [MemoryPackOrder(1)] public int serialId;
    [MemoryPackOrder(2)] public List<PlayerRewardsTier>? tiers;
    [MemoryPackOrder(3)] public long start; // when the first day begins; 0 if each day begins a day after the previous claim
    [MemoryPackOrder(4)] public long nextUnlock;
    [MemoryPackOrder(5)] public bool shouldKeep;
    [MemoryPackOrder(6)] public string? displayName;
    [MemoryPackOrder(7)] public long expiryTimestampMilliseconds; // 0 if the pack never expires
}
