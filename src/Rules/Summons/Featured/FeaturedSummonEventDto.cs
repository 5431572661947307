using Game.Rewards;
using Game.StaticData.Tables;
using MemoryPack;

namespace Game.Summons.Featured;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class FeaturedSummonEventDto
{
    [MemoryPackOrder(0)] public string? id;
    [MemoryPackOrder(1)] public long startTime;
    [MemoryPackOrder(2)] public long endTime;
    [MemoryPackOrder(3)] public int summonId;
    [MemoryPackOrder(4)] public string? minAppVersion;
    [MemoryPackOrder(5)] public PerRarityData<float>? categoryProbabilityMap;
    [MemoryPackOrder(6)] public RewardProbability[]? configuration;
    [MemoryPackOrder(7)] public FeaturedHeroData? featuredHeroData;
    [MemoryPackOrder(8)] public UI? ui;
    [MemoryPackOrder(9)] public FeaturedSummonType eventType;
    [MemoryPackOrder(10)] public FactionBoostData? factionBoostData;
    [MemoryPackOrder(11)] public int saleBonus;
}
