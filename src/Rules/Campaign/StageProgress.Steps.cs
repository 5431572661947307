using Game.Battles;

namespace Game.Campaign;

public partial class StageProgress
{
    public void MarkAsUnlocked() => Unlocked = true;
    public void IncreaseAttempts() => AttemptsCount++;

    /// Stars are never lost again.
    public void MarkAsCompleted(StageStars stars)
    {
        Unlocked = true;
        CompletionCount++;
        if (stars > stageStars) stageStars = stars;
    }

    public void UpdateTopBattleCompletionStats(BattleCompletionStats stats) => topCompletionStats = BattleCompletionStats.GetBest(topCompletionStats, stats);
}
