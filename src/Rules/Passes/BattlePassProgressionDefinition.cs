namespace Game.Passes;

/// The ladder of a cycle. It begins at level 0, and after the last level one more comes again and again.
public sealed class BattlePassProgressionDefinition
{
    public IReadOnlyList<BattlePassLevelDefinition> LevelDefinitions { get; init => field = Placed(value); } = [new()];

    /// As far from one time to the next as the last level is wide.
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

    /// The ordinary levels that have a part in this range, from its first score to its last, which may be the lower one.
    public IReadOnlyList<BattlePassLevelDefinition> GetLevelDefinitionsForScoreRange(int from, int to)
    {
        var (low, high) = (Math.Min(from, to), Math.Max(from, to));
        BattlePassLevelDefinition[] levels = [.. LevelDefinitions.Where(level => level.MaxScore > low && level.MinScore <= high)];
        if (levels.Length == 0) levels = [LastNonRepeatingTier];
        if (to < from) Array.Reverse(levels);
        return levels;
    }

    static BattlePassLevelDefinition[] Placed(IReadOnlyList<BattlePassLevelDefinition> written)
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
