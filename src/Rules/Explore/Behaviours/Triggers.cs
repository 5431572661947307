using Game.Campaign;

namespace Game.Explore.Behaviours;

/// Defines when an object in a land starts its chain of behaviours. Must be the first behaviour of the chain, and has no effect at any other position.
public abstract class ExploreChainStartBehaviour : ExploreBehaviour
{
    public sealed override bool Activate(ExploreObject at) => true;
}

public sealed class ExploreOnEnableBehaviour : ExploreChainStartBehaviour;

public sealed class ExploreOnColliderTriggerEnterBehaviour : ExploreChainStartBehaviour;

public sealed class ExploreOnColliderTriggerExitBehaviour : ExploreChainStartBehaviour;

public sealed class ExploreOnButtonClickBehaviour : ExploreChainStartBehaviour;

/// Starts the object's chain of behaviours when a quest begins or ceases to need the object, and once when the player enters the land.
public sealed class ExploreOnQuestStateChangedBehaviour : ExploreChainStartBehaviour;

/// Starts the behaviours of an object on an exploration map after the player has won the battle at this object, or at the one named by exploreStageObject.
public sealed class ExploreOnStageCompletedBehaviour : ExploreChainStartBehaviour
{
    public string? exploreStageObject { get; init; }
    public bool firstTimeOnly { get; init; }

    public bool IsFor(CampaignStageCompletedSignal won, ExploreObject at)
        => won.stageId == at.StageOf(exploreStageObject) && (won.isFirstTime || !firstTimeOnly);
}
