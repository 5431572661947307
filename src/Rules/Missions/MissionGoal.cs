/*
 * Holds a goal that is serialized with MemoryPack, copied with its own reward list and compared by
 * value.
 */
using Game.Rewards;
using MemoryPack;

namespace Game.Missions;

/// A goal of a mission, with its target and its rewards.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class MissionGoal : IEquatable<MissionGoal>
{
    /// <summary>
    /// The order numbers identify the fields in serialized data, so they must stay as they are.
    /// </summary>
    [MemoryPackOrder(0)] public int target;
    [MemoryPackOrder(1)] public List<PlayerReward>? rewards;

    [MemoryPackConstructor]
    public MissionGoal() { }

    public MissionGoal(MissionGoal copy) => (target, rewards) = (copy.target, copy.rewards?.ConvertAll(reward => reward.GetCopy()));

    public bool Equals(MissionGoal? other) =>
        ReferenceEquals(this, other) || other != null && target == other.target
        && (rewards is null ? other.rewards is null : other.rewards is not null && rewards.SequenceEqual(other.rewards));

    public override bool Equals(object? other) => Equals(other as MissionGoal);
    /// <summary>
    /// Equal goals have equally many rewards, so their hashes agree.
    /// </summary>
    public override int GetHashCode() => HashCode.Combine(target, rewards?.Count);
}
