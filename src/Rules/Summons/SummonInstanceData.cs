using Game.StaticData.Tables;
using Game.Summons.Featured;
using MemoryPack;

namespace Game.Summons;

/// What the player has done with one summon.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class SummonInstanceData
{
    [MemoryPackOrder(0)] public SummonConfigData? config;
    [MemoryPackOrder(3)] public int summonsSinceLastHero;
    [MemoryPackOrder(4)] public PerRarityData<int> summonsSinceLastHeroPerRarityMap { get => field ??= new(); set; }
    [MemoryPackOrder(5)] public int summonsSinceLastGuaranteedHero;
    [MemoryPackOrder(6)] public FeaturedSummonEventData? featuredSummonEventData;
    [MemoryPackOrder(7)] public int totalSummons;
    [MemoryPackOrder(8)] public PerRarityData<int>? lastSummonedHeroPerRarityMap; // before more than one was remembered
    [MemoryPackOrder(9)] public PerRarityData<List<int>?> lastSummonedHeroesPerRarityMap { get => field ??= new(); set; }
    [MemoryPackOrder(10)] public int milestoneRewardWins;
    [MemoryPackOrder(11)] public int currentMilestoneIndex;

    /// Every guarantee is one summon away.
    public void SetMercyToFinalBeforeGuarantee()
    {
        if (config is { guaranteedHeroEvery: > 0 and var every }) summonsSinceLastHero = every - 1;
        foreach (var (rarity, threshold) in config?.guaranteedHeroEveryPerRarityMap ?? new())
            if (threshold > 0) summonsSinceLastHeroPerRarityMap.SettableInstance[rarity] = threshold - 1;
    }
}
