using Game.Missions;
using MemoryPack;

namespace Game.LiveEvents;

/// The goals that the members of a guild reach together, and the points each must contribute to get the rewards.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class GuildEventConfig : IEquatable<GuildEventConfig>
{
    [MemoryPackOrder(0)] public MissionGoal[]? goals;
    [MemoryPackOrder(1)] public int minContribution;

    [MemoryPackIgnore] public bool IsValid => goals is { Length: > 0 };

    public static bool operator ==(GuildEventConfig? one, GuildEventConfig? other) => Equals(one, other);
    public static bool operator !=(GuildEventConfig? one, GuildEventConfig? other) => !(one == other);

    public bool Equals(GuildEventConfig? other) =>
        ReferenceEquals(this, other) || other is not null && minContribution == other.minContribution && goals.SafeSequenceEqual(other.goals);

    public override bool Equals(object? other) => Equals(other as GuildEventConfig);
    public override int GetHashCode() => HashCode.Combine(goals?.Length, minContribution);
}
