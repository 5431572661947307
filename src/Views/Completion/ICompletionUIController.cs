namespace Game.Completion;

/// The state of the screen that shows received rewards and the results of battles. It is opened by ShowCompletionScreenSignal.
public interface ICompletionUIController
{
    bool IsShowing { get; }

    /// True if the screen was requested, but is still waiting for the save or for its scene.
    bool IsShowInProgress { get; }

    void CloseScreenIfShowing();
}
