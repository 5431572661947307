namespace Game.Explore.Behaviours;

/// One step in a chain of behaviours of an object that the player meets while exploring a land. Stateless: the state is kept by the object.
public abstract class ExploreBehaviour
{
    /// If true and this is the last behaviour of its chain, the object on the exploration map to which it belongs is removed permanently.
    public bool destroyIfLast { get; init; }

    /// Executes one step in the behaviour of an object in a land, an area that the player explores on foot. If it returns false, the following steps of the
    /// same chain aren't executed.
    public abstract bool Activate(ExploreObject at);
}

/// Base class of steps in the behaviour of an object in a land, an area that the player explores on foot. Such a step shows an animation or a dialog, and the
/// next step starts when it has ended.
public abstract class ExploreAsyncBehaviour : ExploreBehaviour
{
    public sealed override bool Activate(ExploreObject at) => true;
    public abstract Task Show(ExploreObject at);
}
