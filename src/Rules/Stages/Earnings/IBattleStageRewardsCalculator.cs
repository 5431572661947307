using Game.Battles;
using Game.Campaign;
using Game.Rewards;

namespace Game.Stages.Earnings;

/// Calculates the rewards of a game mode's stages without giving them. All results are copies that the caller may modify.
public interface IBattleStageRewardsCalculator<in TStageData> where TStageData : BasePVEBattleStageData
{
    BattleStageRewards CalculateRewards(BattleInfo battleInfo, bool isFirstTime, bool victorious, bool isFirstBlitzVictory);

    /// All rewards that the stage can give, for previews: those of any victory, those of the first one, and those of the first blitz victory, which is won
    /// within few turns. The latter two are null if the player can't get them.
    (IReadOnlyList<PlayerReward> Regular, IReadOnlyList<PlayerReward>? FirstTimeOnly, IReadOnlyList<PlayerReward>? Blitz) GetPossibleRewards(
        TStageData stageData, bool isFirstTime, SagaDifficulty difficulty, bool isBlitzRewardAvailable);

    IReadOnlyList<RewardWithRange>? GetRangedPossibleRewards(TStageData stageData, SagaDifficulty difficulty);

    /// The drop weights of a stage's rewards. One list per reward bundle, since weights are relative to the other entries of the same bundle.
    IReadOnlyList<IReadOnlyList<RewardProbability>> GetRewardProbabilities(TStageData stageData, SagaDifficulty difficulty);
}
