using Game.Campaign;

namespace Game.Explore.Behaviours;

/// The first link of a chain, which waits until something happens. Anywhere else in a chain it does nothing.
public abstract class ExploreTrigger : ExploreBehaviour
{
    public sealed override bool Activate(ExploreObject at) => true;
}

public sealed class ExploreOnEnableBehaviour : ExploreTrigger;

public sealed class ExploreOnColliderTriggerEnterBehaviour : ExploreTrigger;

public sealed class ExploreOnColliderTriggerExitBehaviour : ExploreTrigger;

public sealed class ExploreOnButtonClickBehaviour : ExploreTrigger;

/// Waits until an errand needs the object or no longer does. It also starts the chain once at the beginning.
public sealed class ExploreOnQuestStateChangedBehaviour : ExploreTrigger;

/// Waits for a victory on the object's stage, or on that of another object.
public sealed class ExploreOnStageCompletedBehaviour : ExploreTrigger
{
    public string? exploreStageObject { get; init; }
    public bool firstTimeOnly { get; init; }

    public bool IsFor(CampaignStageCompletedSignal won, ExploreObject at) => won.stageId == at.StageOf(exploreStageObject) && (won.isFirstTime || !firstTimeOnly);
}
