using Game.Characters;
using Game.Rewards;
using Game.StaticData;
using Game.Summons.Featured;

namespace Game.Summons.Rolling;

/// Increases the chance of a featured legendary hero each time the player gets another legendary one, until he gets the featured one. Applies to all summons.
sealed class BoostedHeroMultipliers(Dictionary<int, BoostedHeroProgressiveMultiplier> perHero)
{
    /// The id of the hero who is more likely to be summoned during the current event. Null without such an event, for dragons and for summons of shards.
    public static int? HeroOf(SummonInstanceData summon) =>
        summon is
        {
            IsDragonSummon: false, Config.isHeroPoolSummon: false,
            featuredSummonEventData.eventDto: { eventType: FeaturedSummonType.BoostedHero } activeEvent
        }
        && activeEvent.featuredHeroData is { heroId: > 0 and var id } ? id : null;

    /// Takes the chance multipliers of boosted heroes from older saves, which stored one in each summon event. For each hero, the highest one is used.
    public static Dictionary<int, BoostedHeroProgressiveMultiplier> SeedFromEvents(IEnumerable<SummonInstanceData> summons) =>
        summons.Select(summon => (Hero: HeroOf(summon), Boost: summon.featuredSummonEventData?.boostedHeroProgressiveMultiplier))
            .Where(entry => entry is { Hero: not null, Boost.CompoundMultiplier: > 1 })
            .GroupBy(entry => entry.Hero!.Value, entry => entry.Boost!)
            .ToDictionary(boosts => boosts.Key, boosts => CopyOf(boosts.MaxBy(boost => boost.CompoundMultiplier)));

    public static BoostedHeroProgressiveMultiplier CopyOf(BoostedHeroProgressiveMultiplier? multiplier)
    {
        var copy = new BoostedHeroProgressiveMultiplier();
        if (multiplier != null) copy.DeepCopy(multiplier);
        return copy;
    }

    /// Applies the saved increase of the boosted hero's chance to the summon's current event.
    public void Apply(SummonInstanceData summon)
    {
        if (HeroOf(summon) is not { } heroId || summon.featuredSummonEventData is not { } activeEvent) return;
        activeEvent.boostedHeroProgressiveMultiplier = CopyOf(perHero.GetValueOrDefault(heroId));
        FeaturedSummonLogic.AdjustEventForBoostedHero(activeEvent, activeEvent.eventDto!.featuredHeroData);
    }

    public void Update(SummonInstanceData summon, params IReadOnlyList<PlayerReward> rewards)
    {
        if (summon.IsDragonSummon) return;
        var hasChanged = false;
        foreach (var reward in rewards) hasChanged |= reward.rewardType == RewardType.hero && perHero.Remove(reward.itemId);
        if (HeroOf(summon) is { } heroId && summon.featuredSummonEventData!.IsBoostedHero
            && DataLoader.GetCharactersBaseDataByID(heroId) is { IsSupported: true, Rarity: ObjectRarity.Legendary }
            && rewards.Any(reward => reward.RewardRarity == ObjectRarity.Legendary) && rewards.All(reward => reward.itemId != heroId))
        {
            var boost = perHero.CreateIfMissing(heroId);
            hasChanged |= boost.CompoundMultiplier != boost.TryIncreaseMultiplier();
        }
        if (hasChanged) Apply(summon);
    }
}
