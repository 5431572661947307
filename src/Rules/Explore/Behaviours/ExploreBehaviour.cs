namespace Game.Explore.Behaviours;

/// One link of an object's chain. It has no state of its own: the object keeps that.
public abstract class ExploreBehaviour
{
    /// When the chain ends here, its object is used up.
    public bool destroyIfLast { get; init; }

    /// True if the next link may follow.
    public abstract bool Activate(ExploreObject at);
}

/// A link that the player sees. The next one follows when it has ended.
public abstract class ExploreAsyncBehaviour : ExploreBehaviour
{
    public sealed override bool Activate(ExploreObject at) => true;
    public abstract Task Show(ExploreObject at);
}
