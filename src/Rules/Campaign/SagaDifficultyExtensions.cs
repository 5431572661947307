/*
 * Tells which difficulties each game mode offers and steps between neighbouring ones. Everything
 * here rests on the numeric order of the enum.
 */
using Game.Dungeons;
using Game.StaticData.Tables;

namespace Game.Campaign;

public static class SagaDifficultyExtensions
{
    /// All difficulties, the easiest first.
    public static IReadOnlyList<SagaDifficulty> SortedDifficulties { get; } = Enum.GetValues<SagaDifficulty>();
    /// <summary>
    /// Static initializers run from top to bottom, so this and the next table must stay below
    /// SortedDifficulties, which UpTo reads.
    /// </summary>
    public static IReadOnlyList<SagaDifficulty> VazovidiDifficulties { get; } = UpTo(SagaDifficulty.Hard);

    /// <summary>
    /// Categories that aren't named here get Normal only.
    /// </summary>
    public static IReadOnlyDictionary<RovuvodeCategory, IReadOnlyList<SagaDifficulty>> RovuvodeCategoryDifficulties { get; } =
        Enum.GetValues<RovuvodeCategory>().ToDictionary(category => category, category => UpTo(category switch
        {
            RovuvodeCategory.Artifacts or RovuvodeCategory.Accessories => SagaDifficulty.Hard,
            RovuvodeCategory.SeasonalBoss => SagaDifficulty.Nightmare,
            _ => SagaDifficulty.Normal,
        }));

    /// <summary>
    /// Null at UltraNightmare and for values outside the enum, so callers can't step past the end.
    /// </summary>
    public static SagaDifficulty? Next(this SagaDifficulty difficulty) =>
        difficulty is >= SagaDifficulty.Normal and < SagaDifficulty.UltraNightmare ? difficulty + 1 : null;

    public static SagaDifficulty? Previous(this SagaDifficulty difficulty) =>
        difficulty is > SagaDifficulty.Normal and <= SagaDifficulty.UltraNightmare ? difficulty - 1 : null;

    /// <summary>
    /// Calls make once per listed difficulty, in list order; the table gets no entries for others.
    /// </summary>
    public static PerDifficultyData<T> Each<T>(this IReadOnlyList<SagaDifficulty> difficulties, Func<SagaDifficulty, T> make)
    {
        var table = new PerDifficultyData<T>();
        foreach (var difficulty in difficulties) table.Add(difficulty, make(difficulty));
        return table;
    }

    static IReadOnlyList<SagaDifficulty> UpTo(SagaDifficulty hardest) => [.. SortedDifficulties.Where(difficulty => difficulty <= hardest)];
}
