namespace Game.Arena;

/// A part of the way, within one tier. The highest has no end.
public readonly record struct TierScoreChange(TierType tier, int minScore, int maxScore, int startScore, int endScore)
{
    public int ScoreDelta => endScore - startScore;
}

/// The way of a score over the ladder, which has its lowest tier first.
public sealed class ScoreChangeViewModel
{
    public ScoreChangeViewModel(IReadOnlyList<TierModel> tiers, int currentScore, int scoreDelta)
    {
        var (lowest, highest) = (Math.Min(currentScore, currentScore + scoreDelta), Math.Max(currentScore, currentScore + scoreDelta));
        var changes = new List<TierScoreChange>();
        var (start, target) = (currentScore, currentScore + scoreDelta);
        foreach (var (place, tier) in scoreDelta < 0 ? tiers.Index().Reverse() : tiers.Index())
        {
            var upper = place + 1 < tiers.Count ? tiers[place + 1].MinScore : int.MaxValue;
            if (highest < tier.MinScore || lowest >= upper) continue;
            var end = scoreDelta < 0 ? Math.Max(target, tier.MinScore) : Math.Min(target, upper);
            changes.Add(new(tier.Type, tier.MinScore, upper, start, end));
            start = end;
        }
        ScoreChanges = changes;
    }

    /// In the order in which they happen.
    public IReadOnlyList<TierScoreChange> ScoreChanges { get; }
    public int ScoreDeltaSum => ScoreChanges.Sum(change => change.ScoreDelta);
}
