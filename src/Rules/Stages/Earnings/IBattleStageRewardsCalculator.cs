using Game.Battles;
using Game.Campaign;
using Game.Rewards;

namespace Game.Stages.Earnings;

/// Calculates the rewards of a game mode's stages without giving them. All results are copies that the caller may modify.
public interface IBattleStageRewardsCalculator<in TStageData> where TStageData : BasePVEBattleStageData
{
    BattleStageRewards CalculateRewards(BattleInfo battleInfo, bool isFirstTime, bool victorious, bool isFirstBlitzVictory);

    /// All rewards that the stage can give, for previews.
    (IReadOnlyList<PlayerReward> Regular, IReadOnlyList<PlayerReward>? FirstTimeOnly, IReadOnlyList<PlayerReward>? Blitz) GetPossibleRewards(
        TStageData stageData, bool isFirstTime, SagaDifficulty difficulty, bool isBlitzRewardAvailable);

    IReadOnlyList<RewardWithRange>? GetRangedPossibleRewards(TStageData stageData, SagaDifficulty difficulty);

    /// The drop weights of a stage's rewards. One list per reward bundle, since weights are relative to the other entries of the same bundle.
    IReadOnlyList<IReadOnlyList<RewardProbability>> GetRewardProbabilities(TStageData stageData, SagaDifficulty difficulty);
}
