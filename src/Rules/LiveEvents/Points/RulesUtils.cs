using Game.Wording;

namespace Game.LiveEvents.Points;

public static class RulesUtils
{
    const int HeroRanks = 6;

    /// A row for each run of ranks that are worth the same; those that are worth nothing have none.
    /// <param name="hidesBeforeZero">Leaves out a run whose next rank is worth nothing.</param>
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

    /// The points of a rank or step, counted from 1. Beyond the list there are none, which is a mistake of the event.
    internal static int At(this IReadOnlyList<int>? points, int place, string mistake) => (points ?? []).TryGetAtIndex(place - 1, mistake);

    /// Each rank is worth something.
    internal static bool IsRow(this IReadOnlyList<int>? points) => points is { Count: >= HeroRanks } && points.All(entry => entry > 0);

    /// Everybody begins with the first rank, so nobody is promised anything for reaching it.
    internal static bool IsRise(this IReadOnlyList<int>? points)
        => points is { Count: >= HeroRanks } && points[0] == 0 && points.Skip(1).All(entry => entry > 0);
}
