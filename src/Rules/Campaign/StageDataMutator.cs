using Game.Rewards;
using Game.Stages;

namespace Game.Campaign;

/// Adapts campaign stages to the harder difficulties, since the content defines them only for the easiest one.
public sealed class StageDataMutator(SagaDifficultiesConfigObject difficulties)
{
    public EnemySpawnProbabilities GetEnemySpawnProbabilities(EnemySpawnProbabilities probabilities, SagaDifficulty difficulty)
    {
        var config = difficulties.Economy[difficulty];
        var (rank, moreLevels) = config.rankConfigs[probabilities.Rank - 1];
        return probabilities with
        {
            Rank = rank,
            Level = probabilities.Level + moreLevels,
            AscensionLevel = config.ascendConfigs[probabilities.AscensionLevel].newAscendLevel,
        };
    }

    public StageRewards GetStageRewards(StageRewards rewards, SagaDifficulty difficulty)
    {
        var config = difficulties.Economy[difficulty];
        return rewards with { RewardScales = [.. rewards.RewardScales.Select(scale => scale with { scale = scale.scale + Delta(scale.rewardType) })] };

        int Delta(RewardType type) => type switch { RewardType.xp => config.xpScaleDelta, RewardType.gold => config.goldScaleDelta, _ => 0 };
    }

    /// Returns the reward that replaces this fixed reward of a campaign stage on the given difficulty, or the same reward if none is defined. Its amount
    /// doesn't matter for that.
    public RewardProbability ConvertFixedReward(RewardProbability fixedReward, SagaDifficulty difficulty) =>
        difficulties.Economy[difficulty].rewardConversionConfigs
            .FirstOrDefault(conversion => PlayerReward.SimilarityComparerInstance.Equals(conversion.originalReward, fixedReward.playerReward)) is { } found
            ? new() { playerReward = found.convertedReward.GetCopy() } : fixedReward;
}
