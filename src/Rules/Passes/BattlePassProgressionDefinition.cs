namespace Game.Passes;

/// The levels of a pass, such as the Battle Pass, in one of its cycles, starting with level 0. After the last one, a final level can be reached repeatedly.
public sealed class BattlePassProgressionDefinition
{
    public IReadOnlyList<BattlePassLevelDefinition> LevelDefinitions { get; init => field = WithMinScores(value); } = [new()];

    /// The final level, which can be reached repeatedly. It needs as many points as the last regular level.
    public BattlePassLevelDefinition RepeatingFinalLevel
    {
        get => field with
        {
            Level = BattlePassLevelDefinition.LastOrdinaryNumber + 1,
            MinScore = LastNonRepeatingTier.MaxScore,
            PointsForNextLevel = LastNonRepeatingTier.PointsForNextLevel,
        };
        init;
    } = new();

    public BattlePassLevelDefinition LastNonRepeatingTier => LevelDefinitions[^1];

    public BattlePassLevelDefinition GetLevelForScore(int points)
    {
        foreach (var level in LevelDefinitions)
            if (points < level.MaxScore) return level;
        return RepeatingFinalLevel;
    }

    /// The regular levels of a pass that overlap with a range of points. If from is higher than to, the highest level comes first.
    public IReadOnlyList<BattlePassLevelDefinition> GetLevelDefinitionsForScoreRange(int from, int to)
    {
        var (low, high) = (Math.Min(from, to), Math.Max(from, to));
        BattlePassLevelDefinition[] levels = [.. LevelDefinitions.Where(level => level.MaxScore > low && level.MinScore <= high)];
        if (levels.Length == 0) levels = [LastNonRepeatingTier];
        if (to < from) Array.Reverse(levels);
        return levels;
    }

    static BattlePassLevelDefinition[] WithMinScores(IReadOnlyList<BattlePassLevelDefinition> written)
    {
        var (placed, score) = (new BattlePassLevelDefinition[written.Count], 0);
        for (var i = 0; i < placed.Length; i++)
        {
            placed[i] = written[i] with { Level = i, MinScore = score };
            score = placed[i].MaxScore;
        }
        return placed;
    }
}
