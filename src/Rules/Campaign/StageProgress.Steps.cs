using Game.Battles;

namespace Game.Campaign;

public partial class StageProgress
{
    public void MarkAsUnlocked() => Unlocked = true;
    public void IncreaseAttempts() => AttemptsCount++;

    /// Removes the player's stars and victories on this stage and locks it again. Keeps his best results, and the list of heroes that he has received here.
    public void MarkAsUncompleted() => (stageStars, CompletionCount, Unlocked) = (StageStars.None, 0, false);

    /// Records a victory. The stars never decrease. rewardedHeroIds are the heroes given by this victory. Returns how often the stage was won.
    public int MarkAsCompleted(StageStars stars, IEnumerable<int>? rewardedHeroIds = null)
    {
        if (stars > stageStars) stageStars = stars;
        RewardedHeroIds = [.. (RewardedHeroIds ?? []).Union(rewardedHeroIds ?? [])];
        return ++CompletionCount;
    }

    public void UpdateTopBattleCompletionStats(BattleCompletionStats stats) => topCompletionStats = BattleCompletionStats.GetBest(topCompletionStats, stats);
}
