using Game.Missions;
using MemoryPack;

namespace Game.LiveEvents;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class PaidTierData
{
    [MemoryPackOrder(0)] public MissionGoal[]? goals;
    [MemoryPackOrder(1)] public PaidTierOfferInfo? paidTierOfferInfo;
}
