using Game.Battles;
using Game.Campaign;
using Game.Rewards;

namespace Game.Stages.Earnings;

/// Works out what the stages of one mode bring, and gives nothing. All rewards are copies that the caller may change.
public interface IBattleStageRewardsCalculator<in TStageData> where TStageData : BasePVEBattleStageData
{
    BattleStageRewards CalculateRewards(BattleInfo battleInfo, bool isFirstTime, bool victorious, bool isFirstBlitzVictory);

    /// All that may come, to be shown before the battle.
    (IReadOnlyList<PlayerReward> Regular, IReadOnlyList<PlayerReward>? FirstTimeOnly, IReadOnlyList<PlayerReward>? Blitz) GetPossibleRewards(
        TStageData stageData, bool isFirstTime, SagaDifficulty difficulty, bool isBlitzRewardAvailable);

    IReadOnlyList<RewardWithRange>? GetRangedPossibleRewards(TStageData stageData, SagaDifficulty difficulty);

    /// A list for each bundle: weights count only among their own.
    IReadOnlyList<IReadOnlyList<RewardProbability>> GetRewardProbabilities(TStageData stageData, SagaDifficulty difficulty);
}
