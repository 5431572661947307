using Game.Missions;
using MemoryPack;

namespace Game.LiveEvents;

/// The rewards of an event's paid track, with one goal for each goal of the free track.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class PaidTierData : IEquatable<PaidTierData>
{
    [MemoryPackOrder(0)] public MissionGoal[]? goals;
    [MemoryPackOrder(1)] public PaidTierOfferInfo? paidTierOfferInfo;

    [MemoryPackIgnore] public bool IsValid => paidTierOfferInfo is { tier: >= 1 } && goals is { Length: > 0 };

    public bool Equals(PaidTierData? other) =>
        ReferenceEquals(this, other) || other is not null && paidTierOfferInfo?.tier == other.paidTierOfferInfo?.tier && goals.SafeSequenceEqual(other.goals);

    public override bool Equals(object? other) => Equals(other as PaidTierData);
    public override int GetHashCode() => HashCode.Combine(goals?.Length, paidTierOfferInfo?.tier);
}
