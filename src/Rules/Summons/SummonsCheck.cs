/*
 * Looks for mistakes in the content for summons and describes each in a message that starts with
 * the path of the content file. Mistakes goes through the fixed summons, those of the seasons and
 * the planned rounds of events, and puts file and id before the phrases that the Check methods and
 * CheckTwin yield. Possible rewards are determined without seasonal heroes, so a summon can't rely
 * on these to keep its promises. Guests turns those rewards into rarities, for which it looks up
 * the characters in DataLoader.
 */
using Game.Characters;
using Game.Players.Seasons;
using Game.StaticData;
using Game.StaticData.Tables;
using Game.Summons.Featured;
using Infrastructure.Content;
using static Game.Summons.Featured.FeaturedSummonType;

namespace Game.Summons;

/// What the odds promise must be able to come, all year round.
sealed class SummonsCheck(SummonDefinitions definitions, SeasonConfigsContainer calendar, FeaturedSummonPlan plan) : IContentCheck
{
    const string Summons = "summons/summons.json", Seasons = "players/seasons.json", Events = "online/featured-summons.json";

    /// <summary>
    /// Hidden twins are left out of the first query only: their ids must still be unique, and the
    /// season's summon of the same id is checked in full.
    /// </summary>
    public IEnumerable<string> Mistakes() =>
    [
        .. from summon in definitions.FixedSummons
           where !IsTwin(summon)
           from mistake in Check(summon)
           select $"{Summons}: summon {summon.fixedId} {mistake}",
        .. from same in definitions.FixedSummons.CountBy(summon => summon.fixedId)
           where same.Value > 1
           select $"{Summons}: there are two summons {same.Key}",
        .. from season in calendar.seasonConfigs.Concat(calendar.Yearly.Select(yearly => yearly.Season))
           from summon in season.SummonConfigs
           from mistake in Check(summon).Concat(CheckTwin(summon))
           select $"{Seasons}: {season.Id}: summon {summon.fixedId} {mistake}",
        .. from round in plan.Rounds
           from mistake in Check(round)
           select $"{Events}: summon {round.SummonId} {mistake}",
    ];

    /// Only keeps the counters of a seasonal summon from year to year.
    static bool IsTwin(SummonConfigData summon) => summon is { shouldHideInTavern: true, isHeroPoolSummon: false };

    /// <summary>
    /// Goes on after a mistake, so one summon can yield several phrases.
    /// </summary>
    static IEnumerable<string> Check(SummonConfigData summon)
    {
        if (summon.cost is not { amount: > 0 } cost || cost.currency.ToItemId() == 0) yield return "needs a price";
        if (!AddsUp(summon.categoryProbabilityMap)) yield return "has odds that don't add up to 100";
        if (summon.guaranteedHeroEvery != 0) yield return "promises a hero, though every call brings one: guaranteedHeroEvery must be 0";
        if (summon is { IsDragonSummon: true, shouldAllowConsecutiveDupesInRarity: false }) yield return "gives shards of the same dragon again and again, so it must set shouldAllowConsecutiveDupesInRarity";
        // Each step is paired with the one before, the first with 0: wins of 10, 30 and 30 give
        // the pairs 0 and 10, 10 and 30, 30 and 30, of which the last fails. An empty list passes.
        if (summon.milestoneRewards is { } ladder && !ladder.Select(step => step.Wins).Prepend(0).Zip(ladder, (before, step) => step.Wins > before).All(rises => rises))
            yield return "has milestones that don't rise";

        // Gathers the ids of the exclusive characters and of the one featured in the interface. An
        // id of 0 names nobody and is skipped below.
        var named = (summon.exclusiveCharactersPerRarity ?? new()).SelectMany(entry => entry.Value ?? []).Select(one => one.characterId).Append(summon.uiFeaturedCharacterId);
        foreach (var id in named.Where(id => id != 0 && !summon.GetPossibleRewards(seasonalHeroes: null).HasReward(reward => reward.itemId == id)))
            yield return $"can't bring {id}, whom it names";

        var guests = Guests(summon).ToHashSet();
        // A rarity needs characters if it has a chance or is guaranteed after a number of summons,
        // even when its chance is 0.
        foreach (var rarity in ObjectRarityExtension.OBJECT_RARITY_ORDER.Where(rarity => summon.categoryProbabilityMap?[rarity] > 0 || summon.SafeGuaranteeHeroEveryPerRarity(rarity) > 0))
        {
            if (!guests.Contains(rarity)) yield return $"has nobody who is {rarity}";
            // These summons give shards, so a missing map and an empty list of amounts are both
            // mistakes.
            if ((summon.IsDragonSummon || summon.isHeroPoolSummon) && summon.dragonShardsPerRarity?[rarity] is not { Length: > 0 }) yield return $"doesn't tell how many shards somebody {rarity} gives";
        }
    }

    /// <summary>
    /// Compares a season's summon with the fixed one of the same id. Only a condition of the fixed
    /// one is binding: if it has none, the season's summon may have its own.
    /// </summary>
    IEnumerable<string> CheckTwin(SummonConfigData summon)
    {
        if (!summon.isSeasonalSummon) yield return "must say isSeasonalSummon";
        if (definitions.FixedSummons.FirstOrDefault(fixedSummon => fixedSummon.fixedId == summon.fixedId) is not { } twin) yield return $"needs one of the same id in {Summons}, hidden if need be";
        else if (twin.unlockCondition is { unlockConditionType: not UnlockConditionType.None } condition && !IsAlike(condition, summon.unlockCondition)) yield return $"opens before the one in {Summons}";
    }

    IEnumerable<string> Check(SummonRound round)
    {
        if (definitions.FixedSummons.FirstOrDefault(summon => summon.fixedId == round.SummonId) is not { } summon)
        {
            yield return "isn't there";
            // The checks below read the summon's definition, so they can't run without it.
            yield break;
        }
        // Events of 7 days every 7 days just fit, but every 5 days the next would begin before the
        // last is over.
        if (round.Days < 1 || round.EveryDays < round.Days || round.Events.Count == 0) yield return "needs events that don't overlap";
        // The count includes this round, so with two plans for a summon each of them is reported.
        if (plan.Rounds.Count(other => other.SummonId == round.SummonId) > 1) yield return "has two plans";
        foreach (var (place, planned) in round.Events.Index())
        {
            if (!Enum.IsDefined(planned.Type)) yield return $"has an event {place} without a type";
            if (planned.Type == RarityBoost && !AddsUp(planned.Odds)) yield return $"has odds in event {place} that don't add up to 100";
            if (planned.Type == RarityBoost && planned.Odds!.Any(chance => chance.Value > 0 && !Guests(summon).Contains(chance.Key))) yield return $"has nobody for some of the odds in event {place}";
            if (planned.Type is BoostedHero or FactionBoost && planned.Boost < 1) yield return $"has no boost in event {place}";
            if (planned.Type == MultiSummonSale && planned.SaleBonus < 1) yield return $"gives nothing more in event {place}";
            if (planned.Type == GuaranteedHero && planned.GuaranteedWithin < 1) yield return $"doesn't tell when the hero of event {place} comes";
            if (planned.Type is BoostedHero or GuaranteedHero && !Guests(summon).Contains(planned.HeroRarity)) yield return $"has no hero for event {place}";
            // IsHeroPoolAvailable requires a boosted hero, so no other type of event opens a pool.
            // Type and rarity are compared as a pair, and a difference in either is a mistake.
            if (summon.isHeroPoolSummon && (planned.Type, planned.HeroRarity) != (BoostedHero, ObjectRarity.Legendary)) yield return "gives shards, so its events must be about legendary heroes";
        }
    }

    /// <summary>
    /// Odds are in percent. The tolerance accepts the rounding of float sums, such as 33.3 + 33.3 +
    /// 33.4, and missing odds count as wrong.
    /// </summary>
    static bool AddsUp(PerRarityData<float>? odds) => odds != null && Math.Abs(odds.Sum() - 100) < .001f;

    /// <summary>
    /// If the other condition is missing, its values are null, which doesn't equal a set type, so
    /// the two aren't alike.
    /// </summary>
    static bool IsAlike(UnlockCondition one, UnlockCondition? other) =>
        (one.unlockConditionType, one.unlockingStageId, one.unlockableFeature) == (other?.unlockConditionType, other?.unlockingStageId, other?.unlockableFeature);

    /// <summary>
    /// Yields one rarity for each possible reward, so the same one can come repeatedly. Empty if
    /// the summon has no possible rewards.
    /// </summary>
    static IEnumerable<ObjectRarity> Guests(SummonConfigData summon) =>
        (summon.GetPossibleRewards(seasonalHeroes: null).rewardProbabilities ?? []).Select(entry => DataLoader.GetCharactersBaseDataByID(entry.playerReward!.itemId).Rarity);
}
