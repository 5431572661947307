namespace Game.Completion.Results;

/// Adds an element of another feature to the battle results. All implementations that are bound are used.
public interface IResultScreenAddition
{
    /// Called once for each view, before it shows its first result. Creates the elements and subscribes to `Loaded`.
    void AddTo(CompletionScreenView result);
}
