using Game.Campaign;
using Game.Campaign.Episodes;
using Game.Stages;

namespace Game.Bridge;

/// A stage of the campaign at one difficulty.
public sealed record Milestone(StageDescriptor Place, SagaDifficulty Difficulty)
{
    public CampaignStageData Stage => Place.stageObject!;

    public string Title => $"{Place.DisplayName} {Stage.TitleLocalized}";
}
