using Infrastructure.Enums;
using MemoryPack;

namespace Game.Rewards;

/// The rewards of an event for a range of ranks, such as "1-10".
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class RewardTier : IEquatable<RewardTier>
{
    [MemoryPackOrder(0)] public string? ranks;
    [MemoryPackOrder(1)] public PlayerReward[]? rewards;

    [MemoryPackConstructor]
    public RewardTier() { }

    public RewardTier(RewardTier copy) => (ranks, rewards) = (copy.ranks, copy.rewards is null ? null : [.. copy.rewards.Select(reward => reward.GetCopy())]);

    /// The first and the last rank in the event's leaderboard for which players get these rewards. Null if `ranks` isn't a valid range such as "1-3".
    public (int lowest, int highest)? GetRankRange() =>
        ranks?.Split('-') is [var first, var last] && int.TryParse(first, out var lowest) && int.TryParse(last, out var highest)
            ? (lowest, highest)
            : SwitchCaseUtils.LogErrorAndReturn<(int, int)?>($"Failed to parse rank range '{ranks}'", null);

    public bool Equals(RewardTier? other)
        => ReferenceEquals(this, other) || other is not null && ranks == other.ranks && rewards.SafeSequenceEqual(other.rewards);
    public override bool Equals(object? other) => Equals(other as RewardTier);
    public override int GetHashCode() => HashCode.Combine(ranks, rewards?.Length);
}
