/*
 * Keeps the campaign's star track in the player's progress and moves it through the tiers.
 * Collecting a reward saves its mark and then advances the tier if that was the last one missing.
 */
namespace Game.Campaign.Prizes;

public sealed class StarsProgressDataManager(IGameProgressManager progress, SagaDifficultiesConfigObject difficulties, StarsProgressRewardsConfig config)
    : StarsRewardTrack(config, difficulties), IStarsProgressDataManager
{
    public override void SaveCurrentDifficultyRewardCollected(SagaDifficulty difficulty, int rewardIndex)
    {
        progress.SaveStarsRewardCollected(difficulty, rewardIndex);
        IncreaseTierLevelIfNeeded(difficulty);
    }

    public override bool IncreaseTierLevelIfNeeded(SagaDifficulty difficulty)
    {
        var (record, prizes) = (RecordOf(difficulty), GetDifficultyRewards(difficulty).Count);
        // A tier without prizes has no missing mark, so it is passed at once.
        if (record.tier >= GetMaxTierLevel(difficulty) || record.MarksFor(prizes).Take(prizes).Contains(false)) return false;
        record.tier++;
        // Marks are stored by index within the tier; left in place, they would make the next
        // tier's rewards look collected.
        record.starsRewardsCollectionState.Clear();
        return true;
    }

    /// <summary>
    /// In the level after the last tier, the first mark stands for the final reward.
    /// </summary>
    public override bool IsFinalRewardCollected(SagaDifficulty difficulty) =>
        RecordOf(difficulty) is { starsRewardsCollectionState: [true, ..] } record
            && record.starsCollected == TotalStarsCount && record.tier == GetMaxTierLevel(difficulty);

    protected override StarsCollectionData RecordOf(SagaDifficulty difficulty) => progress.GetStarsCollectionData(difficulty);
}
