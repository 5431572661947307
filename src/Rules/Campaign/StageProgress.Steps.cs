using Game.Battles;

namespace Game.Campaign;

public partial class StageProgress
{
    public void MarkAsUnlocked() => Unlocked = true;
    public void IncreaseAttempts() => AttemptsCount++;

    /// Starts the stage anew, but keeps which heroes it gave and how well they fought.
    public void MarkAsUncompleted() => (stageStars, CompletionCount, Unlocked) = (StageStars.None, 0, false);

    /// Stars are never lost again. The ids are those of heroes whom the stage gave this time. Returns how often it was completed.
    public int MarkAsCompleted(StageStars stars, IEnumerable<int>? rewardedHeroIds = null)
    {
        if (stars > stageStars) stageStars = stars;
        RewardedHeroIds = [.. (RewardedHeroIds ?? []).Union(rewardedHeroIds ?? [])];
        return ++CompletionCount;
    }

    public void UpdateTopBattleCompletionStats(BattleCompletionStats stats) => topCompletionStats = BattleCompletionStats.GetBest(topCompletionStats, stats);
}
