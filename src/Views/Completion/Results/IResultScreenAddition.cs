namespace Game.Completion.Results;

/// Adds an element of another feature to the battle results. All implementations that are bound are used.
public interface IResultScreenAddition
{
    /// Called once for each view of battle results, before it shows its first result. Creates the additional elements, and subscribes to the view's event
    /// `Loaded` to update them for each result.
    void AddTo(CompletionScreenView result);
}
