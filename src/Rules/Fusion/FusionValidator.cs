/*
 * Collects mistakes in the fusion data as readable lines. Mistakes checks the hero events and the
 * dragon events as two lists, then each event by itself, and last the seasons' references to
 * events. The checks of a single event yield only the end of a sentence, and Mistakes puts the
 * path and the event's id before it. Hero and dragon checks share CanGrow, so both have the same
 * idea of a hero whom players can have.
 */
using Game.Characters;
using Game.Characters.Definitions;
using Game.Players.Seasons;
using Game.Rewards;
using Game.StaticData;
using Infrastructure.Content;
using static Game.Wording.GameConsts.Characters;

namespace Game.Fusion;

/// Checks the definitions of fusions, in which the player gives several heroes to get another hero or a dragon. Each must give an existing character, and
/// only require heroes that players can have.
sealed class FusionValidator(FusionEventsObject events, DragonFusionEventTemplatesConfigObject templates, SeasonConfigsContainer calendar) : IContentValidator
{
    const string Place = "fusions/fusions.json", Ladders = "fusions/dragon-ladders.json";

    /// <summary>
    /// Read from DataLoader at each use, so the static data must be loaded before the checks run.
    /// </summary>
    static IReadOnlyList<CharacterBaseData> Everybody => DataLoader.gamesStaticData.CharactersBaseData.InitializedCharactersBaseDatas;

    /// <summary>
    /// Seasons are checked against each kind of event separately. Except also removes duplicates,
    /// so an unknown id that a season lists twice among its dragon fusions is reported once for
    /// that season.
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
           from id in season.DelayableFusionEventConfigs.Select(delayed => delayed.Event).Except(events.Events.Select(one => one.Id))
               .Concat(season.DragonFusionEventConfigs.Except(events.DragonEvents.Select(one => one.Id)))
           select $"players/seasons.json: {season.Id}: there is no fusion {id}",
    ];

    /// <summary>
    /// Runs once per kind, so a hero fusion and a dragon fusion may share an id. For the ids 3, 3
    /// and 5, CountBy gives 3 a count of 2, which makes one line.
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
            // The pattern fails for null too, so a reward that isn't a character is also reported
            // here.
            if (recipe.Reward.AsCharacterBaseData is not { IsSupported: true, IsDragon: false }) yield return "gives no hero";
            if (recipe.Requirements.Count == 0) yield return "asks for nobody";
            foreach (var requirement in recipe.Requirements.Where(requirement =>
                !CanGrow(DataLoader.GetCharactersBaseDataByID(requirement.CharacterId), requirement.Rank)))
                yield return $"asks for hero {requirement.CharacterId} of rank {requirement.Rank}, whom nobody can have";
        }
        // Secondary recipe i must give the hero in place i of the main recipe. If that asks for
        // heroes 11, 12 and 13, recipe 1 must give 12. A recipe past the last place finds null
        // there and is reported too.
        foreach (var (index, recipe) in one.Secondary.Index())
            if (one.Primary.Requirements.ElementAtOrDefault(index)?.CharacterId != recipe.Reward.itemId)
                yield return $"has a recipe {index} that doesn't give the hero asked for in place {index}";
    }

    IEnumerable<string> Check(DragonFusionEventConfig one)
    {
        if (one.PrimaryCharacterBaseData is not { IsSupported: true, IsDragon: true } dragon)
        {
            yield return "gives no dragon";
            yield break;
        }
        // A missing ladder and one without steps both end the check, since there are no
        // requirements left to look at.
        if (templates.TemplateFor(dragon) is not { Fusions.Count: > 0 } ladder)
        {
            yield return $"has no ladder in {Ladders}";
            yield break;
        }
        var byClass = DragonFusionUtils.ShouldUseClassRestriction(dragon);
        // Filtered only by class or faction, so dragons can be among them; CanGrow below leaves
        // only heroes.
        var related = Everybody.Where(hero => byClass ? hero.classId == dragon.classId : hero.faction == dragon.faction).ToArray();
        foreach (var requirement in ladder.Fusions.SelectMany(step => step.Requirements).Distinct())
            if (!related.Any(hero => hero.Rarity == requirement.Rarity && CanGrow(hero, requirement.Rank)))
                yield return $"asks for a hero who is {requirement.Rarity}, of rank {requirement.Rank}, whom nobody can have";
        // Gives one line per event, however many of its steps are empty.
        if (ladder.Fusions.Any(step => step.RewardedShards < 1 || step.Requirements.Count == 0)) yield return $"has an empty step in {Ladders}";
    }

    /// True if the hero can reach the rank that a fusion requires, and the same number of ascensions, which are a separate upgrade.
    static bool CanGrow(CharacterBaseData hero, int rank) =>
        hero is { IsSupported: true, type: CharacterTypes.CharacterTypeHero, ShouldAllowAscension: true } && rank is >= 1 and <= MAX_RANK;
}
