using Game.Battles;

namespace Game.Campaign;

public partial class StageProgress
{
    public void MarkAsUnlocked() => Unlocked = true;
    public void IncreaseAttempts() => AttemptsCount++;

    /// Back to the beginning. What the heroes gave and how they fought stays known.
    public void MarkAsUncompleted() => (stageStars, CompletionCount, Unlocked) = (StageStars.None, 0, false);

    /// Stars are never lost again. The heroes are those whom the stage gave away this time. Returns how often it was completed.
    public int MarkAsCompleted(StageStars stars, IEnumerable<int>? rewardedHeroIds = null)
    {
        if (stars > stageStars) stageStars = stars;
        RewardedHeroIds = [.. (RewardedHeroIds ?? []).Union(rewardedHeroIds ?? [])];
        return ++CompletionCount;
    }

    public void UpdateTopBattleCompletionStats(BattleCompletionStats stats) => topCompletionStats = BattleCompletionStats.GetBest(topCompletionStats, stats);
}
