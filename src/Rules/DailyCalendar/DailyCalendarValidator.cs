/*
 * Checks the daily calendars in the content, both one by one and as a sequence. Mistakes joins
 * three results: calendars that share an ID, whatever Check finds in a single calendar, prefixed
 * with its place, and neighbours whose days leave a gap or overlap. Check builds the tiles of a
 * calendar through the tile provider, so that filled days are tested with the rewards they would
 * get.
 */
using Game.Characters.Definitions;
using Game.Rewards;
using Game.StaticData.Economy;
using Infrastructure.Content;

namespace Game.DailyCalendar;

sealed class DailyCalendarValidator(
    ContentReader reader, Rows<DailyCalendarData> calendars, CalendarRewardPool rewardPool,
    RewardTypeToDiamondsConversionDataObject diamondValues, Rows<CharacterBaseData> characters) : IContentValidator
{
    readonly CalendarTileProvider tiles = new(rewardPool, diamondValues);

    /// <summary>
    /// Sorted so that zipping the list with itself, shifted by one, pairs each calendar with its
    /// successor. One that starts on day 1 with 28 tiles must be followed by one that starts on day
    /// 29.
    /// </summary>
    IEnumerable<DailyCalendarData> InOrder => calendars.Values.OrderBy(calendar => calendar.StartDay);

    public IEnumerable<string> Mistakes() =>
    [
        .. reader.FindDuplicates(calendars.Values, calendar => calendar.CalendarID, "calendarID"),
        .. calendars.Values.SelectMany(calendar => Check(calendar).Select(mistake => $"{reader.PlaceOf(calendar)}: {mistake}")),
        .. from next in InOrder.Zip(InOrder.Skip(1))
           where next.First.StartDay + next.First.TilesCount != next.Second.StartDay
           select $"{reader.PlaceOf(next.Second)}: must begin on the day after {next.First.Name}",
    ];

    IEnumerable<string> Check(DailyCalendarData calendar)
    {
        if (calendar.TilesCount == 0) yield return "has no days";
        // Tiles are only built in the else branch, after it is certain that filled days have goods
        // in both pools.
        if (calendar.FilledDays > 0 && (rewardPool.Regular.Count == 0 || rewardPool.Weekly.Count == 0))
            yield return "calendars/goods.json has nothing to fill it with";
        else if (tiles.Of(calendar).Any(tile => tile.reward is { IsAnvilReward: true, amount: > 1 } or { IsProgressiveReward: true }))
            yield return "a day brings one thing";
        if (calendar.Conditions.OfType<DailyCalendarDependencyUnlockCondition>().Any(condition => condition.CalendarDependency.IsInfinite))
            yield return "waits for a calendar that never ends";
        // What follows needs a banner with a hero, so checks that concern every calendar belong
        // above this line.
        if (calendar.HeroBanner is not { Hero: > 0 } banner) yield break;
        if (!calendar.Tiles.Any(tile => tile.reward.rewardType == RewardType.hero && tile.reward.itemId == banner.Hero))
            yield return "the hero of its banner is on no tile";
        var hero = characters.Values.FirstOrDefault(character => character.id == banner.Hero);
        // If the hero isn't found, both lists are empty and each highlight is reported.
        foreach (var skill in banner.Highlights.Except(
            [.. hero?.characterAbilities?.Select(ability => ability.Id) ?? [], .. hero?.characterTraits?.Select(trait => trait.Id) ?? []]))
            yield return $"the hero of its banner doesn't know \"{skill}\"";
    }
}
