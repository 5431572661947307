using Game.Campaign;

namespace Game.Explore.Behaviours;

/// The first link of a chain: it waits until something happens. Elsewhere it just lets the chain pass.
public abstract class ExploreTrigger : ExploreBehaviour
{
    public sealed override bool Activate(ExploreObject at) => true;
}

public sealed class ExploreOnEnableBehaviour : ExploreTrigger;

public sealed class ExploreOnColliderTriggerEnterBehaviour : ExploreTrigger;

public sealed class ExploreOnColliderTriggerExitBehaviour : ExploreTrigger;

public sealed class ExploreOnButtonClickBehaviour : ExploreTrigger;

/// An errand wants something else of the object than before. It also tells how things stand at first.
public sealed class ExploreOnQuestStateChangedBehaviour : ExploreTrigger;

/// The object's stage, or that of another, was won.
public sealed class ExploreOnStageCompletedBehaviour : ExploreTrigger
{
    public string? exploreStageObject { get; init; }
    public bool firstTimeOnly { get; init; }

    public bool IsFor(CampaignStageCompletedSignal won, ExploreObject at) => won.stageId == at.StageOf(exploreStageObject) && (won.isFirstTime || !firstTimeOnly);
}
