using Game.Campaign;
using Game.Rewards;
using Infrastructure.Content;

namespace Game.Stages;

/// Special rewards for the first victory on certain campaign stages, from first-rewards.json. They replace the stage's usual rewards.
[Table("campaign/first-rewards.json")]
public sealed class FtueRewardsDataObject
{
    public IReadOnlyList<FtueStageRewardsData> FtueStageRewardsData { get; init; } = [];

    public FtueStageRewardsData? GetFtueStageRewardsData(string stageId, SagaDifficulty difficulty) =>
        FtueStageRewardsData.FirstOrDefault(data => data.difficulty == difficulty && data.stageId == stageId);
}

public sealed class FtueStageRewardsData
{
    public required string stageId { get; init; }
    public SagaDifficulty difficulty { get; init; }
    public IReadOnlyList<PlayerReward> rewards { get; init; } = [];
}
