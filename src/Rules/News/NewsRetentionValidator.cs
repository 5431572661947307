/*
 * Compares the length of each yearly season, dated season and fusion event with
 * DATA_RETENTION_DAYS, and yields a message for each that is longer. Yearly seasons state their
 * length in days, while the others get it from their start and end. Exactly 50 days are still
 * accepted.
 */
using Game.Fusion;
using Game.Players.Seasons;
using Infrastructure.Content;

namespace Game.News;

/// Checks that announced events don't last longer than announcements are remembered, or they would be announced again.
sealed class NewsRetentionValidator(SeasonConfigsContainer calendar, FusionEventsObject fusions) : IContentValidator
{
    public IEnumerable<string> Mistakes() =>
        from lasting in (IEnumerable<(string Name, double Days)>)
        [
            .. calendar.Yearly.Select(yearly => ($"players/seasons.json: {yearly.Season.Id}", (double)yearly.Days)),
            .. calendar.seasonConfigs.Select(season => ($"players/seasons.json: {season.Id}", Days(season.StartDate, season.EndDate))),
            .. fusions.Events.Concat<IBaseFusionEventConfig>(fusions.DragonEvents)
                .Select(fusion => ($"fusions/fusions.json: fusion {fusion.Id}", Days(fusion.Schedule.StartTime, fusion.Schedule.EndTime))),
        ]
        where lasting.Days > PopupAnnouncementViewedManager.DATA_RETENTION_DAYS
        select $"{lasting.Name} lasts longer than {PopupAnnouncementViewedManager.DATA_RETENTION_DAYS} days, and would be news twice";

    /// <summary>
    /// Takes timestamps in milliseconds and keeps the fraction: 4,363,200,000 ms are 50.5 days,
    /// which is over the limit of 50.
    /// </summary>
    static double Days(long start, long end) => TimeSpan.FromMilliseconds(end - start).TotalDays;
}
