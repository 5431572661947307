using Game.Rewards;
using Game.StaticData.Tables;
using MemoryPack;

namespace Game.Summons.Featured;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class FeaturedSummonEventData
{
    [MemoryPackOrder(0)] public FeaturedSummonEventDto? eventDto;
    [MemoryPackOrder(1)] public bool isInitialized;
    [MemoryPackOrder(3)] public PerRarityData<float>? categoryProbabilityMap;
    [MemoryPackOrder(4)] public RewardBundle? possibleRewards;
    [MemoryPackOrder(5)] public bool isForcefullyFinished;
    [MemoryPackOrder(6)] public string? clientVersion;
    [MemoryPackOrder(7)] public bool didShowAnnouncement;
    [MemoryPackOrder(8)] public BoostedHeroProgressiveMultiplier boostedHeroProgressiveMultiplier { get => field ??= new(); set; }
}
