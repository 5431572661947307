/*
 * Lets a chain go on only while the quest or campaign state matches continueIfTrue; otherwise
 * Activate returns false and the remaining steps are skipped.
 */
using Game.Campaign;

namespace Game.Explore.Behaviours;

public sealed class ExploreIfQuestActiveBehaviour : ExploreBehaviour
{
    public bool continueIfTrue { get; init; } = true;

    public override bool Activate(ExploreObject at) => at.QuestState != ExploreQuestState.Inactive == continueIfTrue;
}

public sealed class ExploreIfCampaignStageCompletedBehaviour : ExploreBehaviour
{
    /// <summary>
    /// If null, the stage of the object itself is checked.
    /// </summary>
    public string? exploreStageObject { get; init; }
    public bool continueIfTrue { get; init; } = true;

    public override bool Activate(ExploreObject at) =>
        at.Map.Services.Saga.DidCompleteStage(at.StageOf(exploreStageObject), SagaDifficulty.Normal) == continueIfTrue;
}
