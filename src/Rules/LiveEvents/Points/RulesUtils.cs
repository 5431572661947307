using Game.Wording;

namespace Game.LiveEvents.Points;

public static class RulesUtils
{
    const int HeroRanks = 6;

    /// Creates rows that explain how many points an event gives for each rank, for example of a hero. Successive ranks with the same points share a row;
    /// ranks without points are omitted.
    /// <param name="hidesBeforeZero">Omits a range if the rank after it gives no points.</param>
    public static List<RuleHelpRowData> CreateAggregatedRows(IReadOnlyList<int> ranksToPoints,
        int iconIndex, string? itemLabelText = null, bool hidesBeforeZero = false)
    {
        itemLabelText ??= GameConsts.LiveEvents.Rank;
        List<RuleHelpRowData> rows = [];
        for (int last = 0, first = 0; last < ranksToPoints.Count; last++)
        {
            var (points, next) = (ranksToPoints[last], ranksToPoints.TryGetAtIndexSilent(last + 1, -1));
            if (points == next) continue;
            if (points != 0 && !(hidesBeforeZero && next == 0))
                rows.Add(new(iconIndex, first == last ? $"{itemLabelText} {last + 1}" : $"{itemLabelText} {first + 1} - {last + 1}", points));
            first = last + 1;
        }
        return rows;
    }

    /// The entry of a live event's list of points for a number that is counted from 1, such as a hero's rank. If the list is too short, logs the mistake and
    /// returns 0.
    internal static int At(this IReadOnlyList<int>? points, int index, string mistake) => (points ?? []).TryGetAtIndex(index - 1, mistake);

    internal static bool CoversAllRanks(this IReadOnlyList<int>? points) => points is { Count: >= HeroRanks } && points.All(entry => entry > 0);

    /// True if the list, which contains an event's points for reaching each hero rank, has 0 for the first rank and more for all others. Heroes start with
    /// the first rank, so it can't be reached by an upgrade.
    internal static bool IsIncreasing(this IReadOnlyList<int>? points)
        => points is { Count: >= HeroRanks } && points[0] == 0 && points.Skip(1).All(entry => entry > 0);
}
