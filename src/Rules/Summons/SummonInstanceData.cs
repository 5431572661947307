using Game.Characters;
using Game.Characters.Definitions;
using Game.StaticData;
using Game.StaticData.Tables;
using Game.Summons.Featured;
using Game.Wording;
using Infrastructure.Localization;
using MemoryPack;

namespace Game.Summons;

/// The player's data for one type of summon, such as that of dragons: its definition, its current event, and how often he has summoned since he last got a
/// hero of each rarity.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class SummonInstanceData
{
    [MemoryPackOrder(0)] public SummonConfigData? config;
    [MemoryPackOrder(3)] public int summonsSinceLastHero;
    [MemoryPackOrder(4)] public PerRarityData<int> summonsSinceLastHeroPerRarityMap { get => field ??= new(); set; }
    [MemoryPackOrder(5)] public int summonsSinceLastGuaranteedHero;
    [MemoryPackOrder(6)] public FeaturedSummonEventData? featuredSummonEventData;

    /// The number of times that the player has used this type of summon, which is also the serial number of its next result.
    [MemoryPackOrder(7)] public int totalSummons;
    [MemoryPackOrder(8)] public PerRarityData<int>? lastSummonedHeroPerRarityMap; // used by older versions, which only remembered one hero
    [MemoryPackOrder(9)] public PerRarityData<List<int>?> lastSummonedHeroesPerRarityMap { get => field ??= new(); set; }
    [MemoryPackOrder(10)] public int milestoneRewardWins;
    [MemoryPackOrder(11)] public int currentMilestoneIndex;

    /// The definition of the summon. Empty if the save is damaged.
    [MemoryPackIgnore] public SummonConfigData Config => config ??= new();

    [MemoryPackIgnore] public bool IsDragonSummon => Config.IsDragonSummon;

    /// The chance of each rarity when the player uses this summon. During an event that changes the chances, those of the event.
    [MemoryPackIgnore]
    public PerRarityData<float> CategoryProbabilityMap =>
        (featuredSummonEventData is { IsActive: true } active ? active.categoryProbabilityMap : null) ?? Config.categoryProbabilityMap ?? new();

    /// True if the player can summon hero shards. That is only possible while a hero is featured.
    [MemoryPackIgnore] public bool IsHeroPoolAvailable => Config.isHeroPoolSummon && featuredSummonEventData is { IsBoostedHero: true };

    /// The hero featured by the event that changes this summon, even if the event has ended. Null if there is none.
    [MemoryPackIgnore]
    public CharacterBaseData? FeaturedHero =>
        featuredSummonEventData?.eventDto?.featuredHeroData is { heroId: > 0 and var id } ? DataLoader.GetCharactersBaseDataByID(id) : null;

    [MemoryPackIgnore]
    public string DisplayName => IsHeroPoolAvailable && FeaturedHero is { IsSupported: true } hero
        ? "Summon.ConfigShardPoolTitle".Translate(("heroName", hero.LocalizedName))
        : Config.DisplayName;

    [MemoryPackIgnore]
    public bool IsLegendaryRarityBoostedEvent =>
        featuredSummonEventData is { IsRarityBoostedEvent: true } && BoostedSummonUtils.GetTopTwoRarities(this).Top == ObjectRarity.Legendary;

    /// The number of additional free summons that the player gets with a series of summons during a summon event.
    [MemoryPackIgnore] public int MultiSummonSaleBonus => featuredSummonEventData?.MultiSummonSaleBonus ?? 0;

    /// The price of one summon or of a series. Additional free summons aren't included.
    public int GetCost(bool isMultiSummon) => (Config.cost?.amount ?? 0) * (isMultiSummon ? Config.amountOfMultiSummon : 1);

    public bool HasPredefinedSummons() => totalSummons < (Config.predefinedSummonRewards?.Length ?? 0);

    public bool ShouldGuaranteeHero() => IsDue(Config.guaranteedHeroEvery, summonsSinceLastHero);

    public bool ShouldGuaranteeHeroOfRarity(ObjectRarity objectRarity) =>
        IsDue(Config.SafeGuaranteeHeroEveryPerRarity(objectRarity), summonsSinceLastHeroPerRarityMap[objectRarity]);

    public bool ShouldGuaranteeFeaturedHero() => IsDue(featuredSummonEventData?.GuaranteeHeroMaxTries ?? 0, summonsSinceLastGuaranteedHero);

    /// After a certain number of summons, the player is guaranteed a hero of a certain rarity. Sets the counters so that this happens with the next summon.
    public void SetMercyToFinalBeforeGuarantee()
    {
        if (config is { guaranteedHeroEvery: > 0 and var every }) summonsSinceLastHero = every - 1;
        foreach (var (rarity, threshold) in config?.guaranteedHeroEveryPerRarityMap ?? new())
            if (threshold > 0) summonsSinceLastHeroPerRarityMap.SettableInstance[rarity] = threshold - 1;
    }

    /// The most recently summoned heroes of this rarity, the oldest first.
    public IReadOnlyList<int> SafeGetLastSummonedHeroesPerRarity(ObjectRarity objectRarity) => lastSummonedHeroesPerRarityMap[objectRarity] ?? [];

    public void SafeAddLastSummonedHeroPerRarity(ObjectRarity objectRarity, int heroId)
    {
        var recent = lastSummonedHeroesPerRarityMap.SettableInstance[objectRarity] ??= [];
        recent.Add(heroId);
        recent.RemoveRange(0, Math.Max(0, recent.Count - GameConsts.Summon.GetSummonDupeCountPerRarity(objectRarity)));
    }

    /// Copies all values of another object, including its lists.
    public void DeepCopy(SummonInstanceData other)
    {
        (config, summonsSinceLastHero, summonsSinceLastGuaranteedHero) = (other.config, other.summonsSinceLastHero, other.summonsSinceLastGuaranteedHero);
        (totalSummons, milestoneRewardWins, currentMilestoneIndex) = (other.totalSummons, other.milestoneRewardWins, other.currentMilestoneIndex);
        (summonsSinceLastHeroPerRarityMap, lastSummonedHeroesPerRarityMap) = (new(), new());
        foreach (var (rarity, count) in other.summonsSinceLastHeroPerRarityMap) summonsSinceLastHeroPerRarityMap.Add(rarity, count);
        foreach (var (rarity, heroes) in other.lastSummonedHeroesPerRarityMap) lastSummonedHeroesPerRarityMap.Add(rarity, [.. heroes ?? []]);
        if (other.featuredSummonEventData == null) featuredSummonEventData = null;
        else (featuredSummonEventData ??= new()).DeepCopy(other.featuredSummonEventData);
    }

    static bool IsDue(int threshold, int summonsWithout) => threshold >= 1 && summonsWithout + 1 >= threshold;
}
