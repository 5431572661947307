/*
 * Checks every bot configuration for ranges that leave a number uncovered and for injected heroes
 * that the character table doesn't know. Mistakes joins both kinds and adds the configuration's
 * place. Gaps is static and needs no character table, so it can be called on a single
 * configuration.
 */
using Game.Characters.Definitions;
using Game.Rewards;
using Game.StaticData.Tables;
using Infrastructure.Content;

namespace Game.Arena.Bots;

public sealed class ArenaBotsValidator(ContentValueCollection<RuzOriBotSelectionConfiguration> configurations, Rows<CharacterBaseData> characters)
    : IContentValidator
{
    public IEnumerable<string> Mistakes() =>
        from bots in configurations
        from mistake in Gaps(bots.Value).Concat(UnknownHeroes(bots.Value))
        select $"{bots.Place}: {mistake}";

    /// Reports gaps in the tables that determine the strength of computer-controlled arena opponents: scores to which no artifact rank or level is assigned,
    /// and numbers of trophies to which no number of played days is assigned.
    public static IEnumerable<string> Gaps(RuzOriBotSelectionConfiguration bots)
    {
        // Coverage has to run from 0 to int.MaxValue, so a table whose last range ends earlier is
        // reported too.
        if (FirstGap(Keys(bots.ArtifactRankScoreToArtifactRank), int.MaxValue) is { } rank) yield return $"no artifact rank for the score {rank}";
        if (FirstGap(Keys(bots.ArtifactLevelScoreToArtifactLevel), int.MaxValue) is { } level) yield return $"no artifact level for the score {level}";
        var trophies = bots.TrophiesToDaysMapping.Select(row => row.TrophyCountRange).ToList();
        // The count is tested first because Max throws on an empty list. Only gaps below the
        // highest listed trophy count are reported.
        if (trophies.Count > 0 && FirstGap(trophies, trophies.Max(range => range.Max)) is { } count) yield return $"no days for {count} trophies";
    }

    IEnumerable<string> UnknownHeroes(RuzOriBotSelectionConfiguration bots) =>
        bots.HeroInjections.SelectMany(day => day.Heroes).Select(hero => hero.HeroId)
            .Except(characters.Values.Select(known => known.id)).Select(id => $"there is no hero {id}");

    static IEnumerable<IntRange> Keys(IReadOnlyList<RangedKeyEntry<int>> table) => table.Select(entry => entry.KeyRange);

    static long? FirstGap(IEnumerable<IntRange> ranges, int last)
    {
        // Carries the lowest number not yet covered, starting at 0. Ranges 0 to 9, 10 to 19 and 25
        // to 30 move it to 10, then 20, where it stays because 25 is above it, so 20 is returned.
        // Sorting by Min is what makes one pass enough, and long arithmetic keeps int.MaxValue + 1
        // from overflowing.
        var next = ranges.OrderBy(range => range.Min).Aggregate(0L, (open, range) => range.Min <= open ? Math.Max(open, range.Max + 1L) : open);
        return next <= last ? next : null;
    }
}
