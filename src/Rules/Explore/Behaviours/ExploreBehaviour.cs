namespace Game.Explore.Behaviours;

/// One step in an object's chain of behaviours. Stateless: the state is kept by the object.
public abstract class ExploreBehaviour
{
    /// If true and this is the last behaviour of the chain, the object is removed permanently.
    public bool destroyIfLast { get; init; }

    /// Executes the behaviour. False ends the chain.
    public abstract bool Activate(ExploreObject at);
}

/// Base class of behaviours with an animation or dialog. The next behaviour starts when it has ended.
public abstract class ExploreAsyncBehaviour : ExploreBehaviour
{
    public sealed override bool Activate(ExploreObject at) => true;
    public abstract Task Show(ExploreObject at);
}
