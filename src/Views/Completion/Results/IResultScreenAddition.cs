namespace Game.Completion.Results;

/// Adds an element of another feature to the screen with a battle's result. Every implementation that is bound in the service container is used.
public interface IResultScreenAddition
{
    /// Called once for each view of battle results, before it shows its first result. Creates the additional elements, and subscribes to the view's event
    /// `Loaded` to update them for each result.
    void AddTo(CompletionScreenView result);
}
