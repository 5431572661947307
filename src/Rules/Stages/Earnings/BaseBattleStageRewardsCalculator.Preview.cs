/*
 * Lists what a stage can give, for previews, without drawing or giving anything. The usual rewards
 * are made of the gold, the possible contents of the bundles and the optional ranges;
 * AdjustRewardsForDisplay then puts the possible heroes and artifacts in place of random ones, and
 * the result is merged. Amounts don't include a booster.
 */
using Game.Campaign;
using Game.Rewards;

namespace Game.Stages.Earnings;

public abstract partial class BaseBattleStageRewardsCalculator<TStageData>
{
    public (IReadOnlyList<PlayerReward> Regular, IReadOnlyList<PlayerReward>? FirstTimeOnly, IReadOnlyList<PlayerReward>? Blitz) GetPossibleRewards(
        TStageData stageData, bool isFirstTime, SagaDifficulty difficulty, bool isBlitzRewardAvailable)
    {
        // These gifts replace the usual, first-time and blitz lists, so blitz is null here even if
        // it is available. A null result doesn't match the pattern, and the usual rewards follow.
        if (isFirstTime && GetFtueRewards(stageData, difficulty) is var (gift, recruit)) return (gift, recruit, null);
        return (
            ListAllPossibleCompletionRewards(stageData, difficulty),
            isFirstTime ? GetSpecificFirstTimeRewards(stageData, difficulty) : null,
            isBlitzRewardAvailable ? GetBlitzRewards(stageData, difficulty) : null);
    }

    public virtual IReadOnlyList<RewardWithRange>? GetRangedPossibleRewards(TStageData stageData, SagaDifficulty difficulty) => null;

    public virtual IReadOnlyList<IReadOnlyList<RewardProbability>> GetRewardProbabilities(TStageData stageData, SagaDifficulty difficulty) =>
        [.. BundlesOf(stageData, difficulty).Select(bundle => bundle.GetFilteredProbabilities())];

    /// Replaces random heroes and artifacts with all possible ones, for previews.
    public virtual void AdjustRewardsForDisplay(List<PlayerReward> rewards, TStageData stageData, SagaDifficulty difficulty)
    {
        var prizes = stageData.PerDifficultyRewardsConfiguration[difficulty];
        rewards.AdjustArtifactRewardsForDisplay(prizes.ArtifactRewardMutationData);
        // Heroes are listed only if a hero reward was there to be removed, and once each, however
        // many were removed. With weights 5, 0 and 1, two random heroes become the first and the
        // third hero. Without candidates the rewards stay as they are.
        if (prizes.CharacterRewardMutationData is [_, ..] heroes && rewards.RemoveAll(reward => reward.IsCharacterReward) > 0)
            rewards.AddRange(heroes.Where(hero => hero.Weight > 0).Select(hero => CreateHeroReward(hero.Value)));
    }

    List<PlayerReward> ListAllPossibleCompletionRewards(TStageData stage, SagaDifficulty difficulty)
    {
        List<PlayerReward> rewards =
        [
            new(RewardType.gold, stage.PerDifficultyRewardsConfiguration[difficulty].GoldReward),
            .. BundlesOf(stage, difficulty).SelectMany(bundle => bundle.GetMutablePossibleRewards()),
            .. (GetRangedPossibleRewards(stage, difficulty) ?? [])
                .Select(entry => new PlayerReward(entry.reward) { amount = entry.min, amountRange = new(entry.min, entry.max) }),
        ];
        // Runs before the merge, so that the heroes and artifacts it adds are covered by it too.
        AdjustRewardsForDisplay(rewards, stage, difficulty);
        return GoldSystem.GetMergedRewards(rewards);
    }

    /// <summary>
    /// OfType drops labels for which no bundle was found. The number of draws is ignored, since
    /// only the possible contents matter here.
    /// </summary>
    IEnumerable<RewardBundle> BundlesOf(TStageData stage, SagaDifficulty difficulty) =>
        stage.PerDifficultyRewardsConfiguration[difficulty].RewardBundles.Select(entry => bundles.GetRewardBundle(entry.rewardBundleLabel))
            .OfType<RewardBundle>();
}
