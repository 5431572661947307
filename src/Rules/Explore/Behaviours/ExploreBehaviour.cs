namespace Game.Explore.Behaviours;

/// One link of an object's chain. What happens to it while the game runs is kept by the object.
public abstract class ExploreBehaviour
{
    /// When the chain ends here, its object is used up.
    public bool destroyIfLast { get; init; }

    /// True lets the next one follow.
    public abstract bool Activate(ExploreObject at);
}

/// The next one follows when the player has seen this to its end.
public abstract class ExploreShownBehaviour : ExploreBehaviour
{
    public sealed override bool Activate(ExploreObject at) => true;
    public abstract Task Show(ExploreObject at);
}
