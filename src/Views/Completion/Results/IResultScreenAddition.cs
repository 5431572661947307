namespace Game.Completion.Results;

/// What another feature adds to the result of every battle: a button, a footer, a sign. Each binds its own.
public interface IResultScreenAddition
{
    /// Once for each view, before its first payload: the moment to build, and to listen to Loaded.
    void AddTo(CompletionScreenView result);
}
