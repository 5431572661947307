using Game.Rewards;
using Game.StaticData.Tables;
using Infrastructure.Clocks;
using MemoryPack;
using static Game.Wording.GameConsts.BoostedSummon;

namespace Game.Summons.Featured;

/// An event that changes one of the summons in which the player gets random characters, for example by making a certain hero more likely. After it has ended,
/// all its properties that check for a type of event are false.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class FeaturedSummonEventData
{
    [MemoryPackOrder(0)] public FeaturedSummonEventDto? eventDto;
    [MemoryPackOrder(1)] public bool isInitialized;

    /// The chances of the rarities for characters that are summoned during this summon event.
    [MemoryPackOrder(3)] public PerRarityData<float>? categoryProbabilityMap;
    [MemoryPackOrder(4)] public RewardBundle? possibleRewards;

    /// True if this summoning event has ended early, because the player has already got the hero that it features.
    [MemoryPackOrder(5)] public bool isForcefullyFinished;
    [MemoryPackOrder(6)] public string? clientVersion;
    [MemoryPackOrder(7)] public bool didShowAnnouncement;
    [MemoryPackOrder(8)] public BoostedHeroProgressiveMultiplier boostedHeroProgressiveMultiplier { get => field ??= new(); set; }

    [MemoryPackIgnore] public bool IsRelevant => isInitialized && eventDto?.IsRunning() == true;
    [MemoryPackIgnore] public bool IsActive => IsRelevant && !isForcefullyFinished;
    [MemoryPackIgnore] public bool IsBoostedEvent => IsActive && Enum.IsDefined(eventDto!.eventType);
    [MemoryPackIgnore] public bool IsRarityBoostedEvent => Is(FeaturedSummonType.RarityBoost);
    [MemoryPackIgnore] public bool IsBoostedFaction => Is(FeaturedSummonType.FactionBoost);
    [MemoryPackIgnore] public bool IsExtraHeroEvent => Is(FeaturedSummonType.ExtraHero);
    [MemoryPackIgnore] public bool IsMultiSummonSaleEvent => Is(FeaturedSummonType.MultiSummonSale);
    [MemoryPackIgnore] public bool IsBoostedHero => Is(FeaturedSummonType.BoostedHero);
    [MemoryPackIgnore] public bool IsGuaranteedHero => Is(FeaturedSummonType.GuaranteedHero);
    [MemoryPackIgnore] public bool IsFeaturedHero => IsBoostedHero || IsGuaranteedHero;

    [MemoryPackIgnore] public int MultiSummonSaleBonus => IsMultiSummonSaleEvent ? eventDto!.saleBonus : 0;

    /// The factor by which the featured hero is currently more likely than others.
    [MemoryPackIgnore] public int FeaturedHeroMultiplier => IsBoostedHero ? boostedHeroProgressiveMultiplier.CompoundMultiplier * BaseMultiplier : 1;
    [MemoryPackIgnore] public int MaximumFeaturedHeroMultiplier => IsBoostedHero ? FEATURED_HERO_SUMMON_MAX_COMPOUNDED_MULTIPLIER * BaseMultiplier : 1;

    [MemoryPackIgnore] public int GuaranteeHeroMaxTries => IsGuaranteedHero ? eventDto!.featuredHeroData?.guaranteeHeroMaxTries ?? 0 : 0;

    int BaseMultiplier => eventDto?.featuredHeroData?.weightMultiplier ?? 1;

    public void ForceFinish() => isForcefullyFinished = true;

    /// The remaining seconds of the summon event, rounded up.
    public long TimeUntilExpires() => (long)(eventDto?.endTime ?? 0).LocalTimeSpanUntilTimestamp().TotalSeconds + 1;

    /// Copies all values. Chances and rewards are shared, since they are only replaced and never modified.
    public void DeepCopy(FeaturedSummonEventData other)
    {
        (eventDto, categoryProbabilityMap, possibleRewards) = (other.eventDto, other.categoryProbabilityMap, other.possibleRewards);
        (isInitialized, isForcefullyFinished) = (other.isInitialized, other.isForcefullyFinished);
        (clientVersion, didShowAnnouncement) = (other.clientVersion, other.didShowAnnouncement);
        boostedHeroProgressiveMultiplier.DeepCopy(other.boostedHeroProgressiveMultiplier);
    }

    bool Is(FeaturedSummonType type) => IsActive && eventDto!.eventType == type;
}
