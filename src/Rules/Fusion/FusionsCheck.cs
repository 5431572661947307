/*
 * Lists what would keep a fusion from being done, from broken schedules to heroes that nobody can
 * have. Lists of events are checked first, then single events, whose findings Mistakes completes
 * with path and id, and finally the ids that seasons name. Hero fusions ask for particular heroes,
 * which are looked up by id; dragon fusions ask for a kind of hero, so all characters are searched
 * for a match.
 */
using Game.Characters;
using Game.Characters.Definitions;
using Game.Players.Seasons;
using Game.Rewards;
using Game.StaticData;
using Infrastructure.Content;
using static Game.Wording.GameConsts.Characters;

namespace Game.Fusion;

/// Every fusion can be done.
sealed class FusionsCheck(FusionEvents events, DragonFusionEventTemplates ladders, SeasonConfigsContainer calendar) : IContentCheck
{
    const string Place = "fusions/fusions.json", Ladders = "fusions/dragon-ladders.json";

    static IReadOnlyList<CharacterBaseData> Everybody => DataLoader.gamesStaticData.CharactersBaseData.InitializedCharactersBaseDatas;

    /// <summary>
    /// The spreads run all checks to their end before this returns, so the caller gets a finished
    /// list and not a lazy query.
    /// </summary>
    public IEnumerable<string> Mistakes() =>
    [
        .. Check(events.Events),
        .. Check(events.DragonEvents),
        .. from one in events.Events
           from mistake in Check(one)
           select $"{Place}: fusion {one.Id} {mistake}",
        .. from one in events.DragonEvents
           from mistake in Check(one)
           select $"{Place}: dragon fusion {one.Id} {mistake}",
        .. from season in calendar.seasonConfigs.Concat(calendar.Yearly.Select(yearly => yearly.Season))
           from id in season.DelayableFusionEventConfigs.Select(late => late.Event).Except(events.Events.Select(one => one.Id))
               .Concat(season.DragonFusionEventConfigs.Except(events.DragonEvents.Select(one => one.Id)))
           select $"players/seasons.json: {season.Id}: there is no fusion {id}",
    ];

    /// <summary>
    /// Takes both kinds of event through their common interface. The times 0 and 0 pass as no
    /// schedule; 0 and 50 fail because the start is missing, and 100 and 100 because the start must
    /// be earlier. A fixed event passes only with 0 and 0.
    /// </summary>
    static IEnumerable<string> Check(IReadOnlyList<IBaseFusionEventConfig> all) =>
    [
        .. from same in all.CountBy(one => one.Id)
           where same.Value > 1
           select $"{Place}: there are two fusions {same.Key} of a kind",
        .. from one in all
           where !one.Schedule.IsValid || one is { IsFixedEvent: true, Schedule.HasSchedule: true }
           select $"{Place}: fusion {one.Id} needs a beginning before its end, or neither if it stays",
    ];

    static IEnumerable<string> Check(FusionEventConfig one)
    {
        foreach (var recipe in one.AllRecipes)
        {
            if (recipe.Reward.AsCharacterBaseData is not { IsSupported: true, IsDragon: false }) yield return "gives no hero";
            if (recipe.Requirements.Count == 0) yield return "asks for nobody";
            // An id without a character is reported as well if the lookup gives null, since null
            // doesn't match the pattern.
            foreach (var asked in recipe.Requirements)
                if (DataLoader.GetCharactersBaseDataByID(asked.CharacterId) is not { IsSupported: true, IsDragon: false, ShouldAllowAscension: true } || asked.Rank is < 1 or > MAX_RANK)
                    yield return $"asks for hero {asked.CharacterId} of rank {asked.Rank}, whom nobody can have";
        }
        // Places count from 0 and follow the main recipe's requirements, so reordering those means
        // reordering the secondary recipes too.
        foreach (var (place, recipe) in one.Secondary.Index())
            if (one.Primary.Requirements.ElementAtOrDefault(place)?.CharacterId != recipe.Reward.itemId) yield return $"has a recipe {place} that doesn't give the hero asked for in place {place}";
    }

    /// <summary>
    /// The order of the steps matters: the dragon decides which ladder applies, and the ladder
    /// holds the requirements. Each early exit leaves out checks that would lack their input.
    /// </summary>
    IEnumerable<string> Check(DragonFusionEventConfig one)
    {
        if (one.PrimaryCharacterBaseData is not { IsSupported: true, IsDragon: true } dragon)
        {
            yield return "gives no dragon";
            yield break;
        }
        var byClass = DragonFusionUtils.ShouldUseClassRestriction(dragon);
        // Legendary Valor dragons have a ladder of their own. Others use the one for their rarity,
        // so a Legendary dragon of another class gets the Legendary entry.
        if ((byClass ? ladders.LegendaryValor : ladders.PerRarity[dragon.Rarity]) is not { Fusions.Count: > 0 } ladder)
        {
            yield return $"has no ladder in {Ladders}";
            yield break;
        }
        // A rank outside 1 to MAX_RANK or the rarity Common is reported without a search.
        // Otherwise one hero of the right rarity and class or faction is enough, even if a step
        // asks for several.
        foreach (var asked in ladder.Fusions.SelectMany(step => step.Requirements).Distinct())
            if (asked.Rank is < 1 or > MAX_RANK || asked.Rarity == ObjectRarity.Common
                || !Everybody.Any(hero => hero.type == CharacterTypes.CharacterTypeHero && hero.Rarity == asked.Rarity && (byClass ? hero.classId == dragon.classId : hero.faction == dragon.faction)))
                yield return $"asks for a hero who is {asked.Rarity}, of rank {asked.Rank}, whom nobody can have";
        // A step must give at least 1 shard and ask for at least one hero.
        if (ladder.Fusions.Any(step => step.RewardedShards < 1 || step.Requirements.Count == 0)) yield return $"has an empty step in {Ladders}";
    }
}
