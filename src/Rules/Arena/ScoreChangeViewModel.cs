namespace Game.Arena;

/// The part of a change of the arena score that lies within one tier. The highest tier has no upper limit.
public readonly record struct TierScoreChange(TierType tier, int minScore, int maxScore, int startScore, int endScore)
{
    public int ScoreDelta => endScore - startScore;
}

/// Splits a change of the arena score into steps, one per arena tier, for the animation. Expects the tiers lowest first.
public sealed class ScoreChangeViewModel
{
    public ScoreChangeViewModel(IReadOnlyList<TierModel> tiers, int currentScore, int scoreDelta)
    {
        var (lowest, highest) = (Math.Min(currentScore, currentScore + scoreDelta), Math.Max(currentScore, currentScore + scoreDelta));
        var changes = new List<TierScoreChange>();
        var (start, target) = (currentScore, currentScore + scoreDelta);
        foreach (var (index, tier) in scoreDelta < 0 ? tiers.Index().Reverse() : tiers.Index())
        {
            var upper = index + 1 < tiers.Count ? tiers[index + 1].MinScore : int.MaxValue;
            if (highest < tier.MinScore || lowest >= upper) continue;
            var end = scoreDelta < 0 ? Math.Max(target, tier.MinScore) : Math.Min(target, upper);
            changes.Add(new(tier.Type, tier.MinScore, upper, start, end));
            start = end;
        }
        ScoreChanges = changes;
    }

    /// The steps in which a change of the player's arena score is animated, one per tier.
    public IReadOnlyList<TierScoreChange> ScoreChanges { get; }
    public int ScoreDeltaSum => ScoreChanges.Sum(change => change.ScoreDelta);
}
