using Game.Campaign;

namespace Game.Explore.Behaviours;

/// The first behaviour of a chain, which defines when it starts. Has no effect at any other position.
public abstract class ExploreBehaviourTrigger : ExploreBehaviour
{
    public sealed override bool Activate(ExploreObject at) => true;
}

public sealed class ExploreOnEnableBehaviour : ExploreBehaviourTrigger;

public sealed class ExploreOnColliderTriggerEnterBehaviour : ExploreBehaviourTrigger;

public sealed class ExploreOnColliderTriggerExitBehaviour : ExploreBehaviourTrigger;

public sealed class ExploreOnButtonClickBehaviour : ExploreBehaviourTrigger;

/// Starts the object's chain of behaviours when a quest begins or ceases to need the object, and once when the player enters the land.
public sealed class ExploreOnQuestStateChangedBehaviour : ExploreBehaviourTrigger;

/// Starts the object's chain of behaviours after a victory on the stage of this object or of another one.
public sealed class ExploreOnStageCompletedBehaviour : ExploreBehaviourTrigger
{
    public string? exploreStageObject { get; init; }
    public bool firstTimeOnly { get; init; }

    public bool IsFor(CampaignStageCompletedSignal won, ExploreObject at)
        => won.stageId == at.StageOf(exploreStageObject) && (won.isFirstTime || !firstTimeOnly);
}
