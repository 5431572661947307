/*
 * Compares the summon content with the heroes, items, currencies and seasons that it refers to,
 * and turns each contradiction into a line that starts with the file to correct. Mistakes()
 * gathers the results of all checks. Fixed and seasonal summons share one check, seasonal ones are
 * also compared with their fixed counterpart, and each planned round of featured events is checked
 * against the fixed summon that it changes. The class only reads the data that its constructor
 * receives, so the checks can run in any order.
 */
using Game.Characters;
using Game.Characters.Definitions;
using Game.Players.Seasons;
using Game.Rewards;
using Game.Rewards.Items;
using Game.StaticData.Tables;
using Game.Summons.Featured;
using Infrastructure.Content;
using static Game.Summons.Featured.FeaturedSummonType;

namespace Game.Summons;

/// Checks that everything that summons offer or guarantee is actually possible at any time of the year.
sealed class SummonsValidator(
    SummonDefinitionsObject definitions, SeasonConfigsContainer calendar, FeaturedSummonSchedule schedule, ConsumableItems items) : IContentValidator
{
    /// <summary>
    /// These paths only label the messages. Nothing is read from them here.
    /// </summary>
    const string Summons = "summons/summons.json", Seasons = "players/seasons.json", Events = "online/featured-summons.json";

    /// <summary>
    /// The collection expression runs all queries before it returns, so the caller gets a finished
    /// list. The values of the currency rows are counted as boxed objects, which are equal only if
    /// their types match too: an item id of 3 doesn't clash with an enum value of 3.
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
        .. from currency in Enum.GetValues<SummonCurrency>()
           where SummonCurrencyInfo.Of(currency) is null
           select $"SummonCurrencyInfo.cs: there is no row for {currency}",
        .. from same in SummonCurrencyInfo.All.SelectMany(row => new object[] { row.Currency, row.ItemId, row.Bar, row.AnalyticsName }).CountBy(value => value)
           where same.Value > 1
           select $"SummonCurrencyInfo.cs: there are two rows with {same.Key}",
        .. from currency in SummonCurrencyInfo.All
           where currency.ItemId != 0 && !items.consumableItems.Any(item => (item.type, item.itemID) == (PurchaseableItemTypes.Collectible, currency.ItemId))
           select $"rewards/items.json: there is no item {currency.ItemId}, which {currency.Currency} needs",
        .. from season in calendar.seasonConfigs.Concat(calendar.Yearly.Select(yearly => yearly.Season))
           from summon in season.SummonConfigs
           from mistake in Check(summon).Concat(CheckTwin(summon))
           select $"{Seasons}: {season.Id}: summon {summon.fixedId} {mistake}",
        .. from round in schedule.Rounds
           from mistake in Check(round)
           select $"{Events}: summon {round.SummonId} {mistake}",
    ];

    /// True for the hidden copy of a seasonal summon. It exists all year, so that the player's counters, such as the number of summons since the last hero,
    /// are kept until the season returns.
    static bool IsTwin(SummonConfigData summon) => summon is { shouldHideInTavern: true, isHeroPoolSummon: false };

    /// <summary>
    /// Yields every mistake of one summon, not just the first. The texts continue a sentence that
    /// starts with the summon's id, so they begin with a verb.
    /// </summary>
    static IEnumerable<string> Check(SummonConfigData summon)
    {
        // A currency with the item id 0 counts as no price, even if the amount is positive.
        if (summon.cost is not { amount: > 0 } cost || cost.currency.ToItemId() == 0) yield return "needs a price";
        if (!AddsUp(summon.categoryProbabilityMap)) yield return "has odds that don't add up to 100";
        if (summon.guaranteedHeroEvery != 0) yield return "promises a hero, though every call brings one: guaranteedHeroEvery must be 0";
        if (summon is { IsDragonSummon: true, shouldAllowConsecutiveDupesInRarity: false })
            yield return "gives shards of the same dragon again and again, so it must set shouldAllowConsecutiveDupesInRarity";
        // The 0 in front makes the first milestone subject to the same rule, so it must be at
        // least 1. Wins of 10, 10 become 0, 10, 10, and the pair 10, 10 is reported. Without
        // milestones there is no pair and no mistake.
        var wins = (summon.milestoneRewards ?? []).Select(step => step.Wins).Prepend(0).ToArray();
        if (wins.Zip(wins.Skip(1)).Any(steps => steps.First >= steps.Second)) yield return "has milestones that don't rise";

        var availableHeroes = AvailableHeroes(summon);
        // Collects the ids that the summon names for its rarities. The featured hero is added
        // below, where 0 stands for nobody and is skipped.
        var chosen = (summon.exclusiveCharactersPerRarity ?? new()).SelectMany(entry => entry.Value ?? []).Select(one => one.characterId);
        foreach (var id in chosen.Append(summon.uiFeaturedCharacterId).Where(id => id != 0 && availableHeroes.All(hero => hero.id != id)))
            yield return $"can't bring {id}, whom it names";

        foreach (var rarity in ObjectRarityExtension.OBJECT_RARITY_ORDER)
        {
            // A rarity matters if it has a chance or a guarantee. One with odds of 0 and a
            // guarantee after 50 summons still needs a hero, or the guarantee couldn't be kept.
            if ((summon.categoryProbabilityMap?[rarity] ?? 0) <= 0 && summon.SafeGuaranteeHeroEveryPerRarity(rarity) <= 0) continue;
            if (availableHeroes.All(hero => hero.Rarity != rarity)) yield return $"has nobody who is {rarity}";
            if ((summon.IsDragonSummon || summon.isHeroPoolSummon) && summon.dragonShardsPerRarity?[rarity] is not { Length: > 0 })
                yield return $"doesn't tell how many shards somebody {rarity} gives";
        }
    }

    /// <summary>
    /// Compares a seasonal summon with the fixed one of the same id, which must exist even outside
    /// the season. If the fixed one has an unlock condition, the seasonal one must have the same;
    /// if it has none, any condition will do.
    /// </summary>
    IEnumerable<string> CheckTwin(SummonConfigData summon)
    {
        if (!summon.isSeasonalSummon) yield return "must say isSeasonalSummon";
        var duplicate = definitions.FixedSummons.FirstOrDefault(other => other.fixedId == summon.fixedId);
        if (duplicate == null) yield return $"needs one of the same id in {Summons}, hidden if need be";
        else if (duplicate.unlockCondition is { unlockConditionType: not UnlockConditionType.None } condition && !IsAlike(condition, summon.unlockCondition))
            yield return $"opens before the one in {Summons}";
    }

    IEnumerable<string> Check(SummonEventRotationConfig round)
    {
        // The other checks need the summon, so an unknown id is the only mistake reported for its
        // round.
        if (definitions.FixedSummons.FirstOrDefault(summon => summon.fixedId == round.SummonId) is not { } summon) return ["isn't there"];
        // A round of 3 days every 7 days passes, while 7 days every 3 would overlap. The count of
        // plans includes this round, hence the comparison with 1, and both rivals are reported.
        // Event indexes in the messages start at 0.
        return
        [
            .. round.Days < 1 || round.EveryDays < round.Days || round.Events.Count == 0 ? ["needs events that don't overlap"] : Array.Empty<string>(),
            .. schedule.Rounds.Count(other => other.SummonId == round.SummonId) > 1 ? ["has two plans"] : Array.Empty<string>(),
            .. from planned in round.Events.Index()
               let mistake = MistakeOf(summon, planned.Item)
               where mistake != null
               select $"{mistake} in event {planned.Index}",
        ];
    }

    /// <summary>
    /// Returns only the first mistake of an event, or null if there is none.
    /// </summary>
    static string? MistakeOf(SummonConfigData summon, FeaturedSummonConfig planned)
    {
        var rarities = AvailableHeroes(summon).Select(hero => hero.Rarity).ToHashSet();
        if (summon.isHeroPoolSummon && (planned.Type, planned.HeroRarity) != (BoostedHero, ObjectRarity.Legendary)) return "gives shards, but not of a legend";
        // The order of the cases matters: missing odds are caught by the first, so the second can
        // read them. An event that matches no case is correct, unless its type is a number outside
        // the enum.
        return planned.Type switch
        {
            RarityBoost when !AddsUp(planned.Odds) => "has odds that don't add up to 100",
            RarityBoost when planned.Odds!.Any(chance => chance.Value > 0 && !rarities.Contains(chance.Key)) => "has nobody for some of the odds",
            BoostedHero or GuaranteedHero when !rarities.Contains(planned.HeroRarity) => "has no hero",
            BoostedHero or FactionBoost when planned.Boost < 1 => "has no boost",
            MultiSummonSale when planned.SaleBonus < 1 => "gives nothing more",
            GuaranteedHero when planned.GuaranteedWithin < 1 => "doesn't tell when the hero comes",
            GuaranteedHero when planned.GuaranteedWithin != summon.SafeGuaranteeFeaturedHeroEveryPerRarity(planned.HeroRarity) =>
                "promises its hero for another call than guaranteedFeaturedHeroEveryPerRarityMap, from which the player reads it,",
            _ => Enum.IsDefined(planned.Type) ? null : "has no type",
        };
    }

    /// <summary>
    /// The tolerance absorbs rounding in sums of floats. Odds of 70, 25 and 5 pass, 70, 25 and 4.9
    /// don't, and neither do missing odds.
    /// </summary>
    static bool AddsUp(PerRarityData<float>? odds) => odds != null && Math.Abs(odds.Sum() - 100) < .001f;

    /// <summary>
    /// All three fields must match, even one that the condition's type doesn't use. A missing
    /// second condition is never alike, since its fields compare as null.
    /// </summary>
    static bool IsAlike(UnlockCondition one, UnlockCondition? other) =>
        (one.unlockConditionType, one.unlockingStageId, one.unlockableFeature) == (other?.unlockConditionType,
            other?.unlockingStageId, other?.unlockableFeature);

    /// <summary>
    /// Lists the heroes that the summon can bring without any passed in for the season. Each reward
    /// must be a hero, since the callers read his id and rarity without a null check.
    /// </summary>
    static CharacterBaseData[] AvailableHeroes(SummonConfigData summon) =>
        [.. (summon.GetPossibleRewards(seasonalHeroes: null).rewardProbabilities ?? []).Select(entry => entry.playerReward!.AsCharacterBaseData!)];
}
