namespace Game.Completion;

/// The result screen is asked for by ShowCompletionScreenSignal; this tells how it stands.
public interface ICompletionUIController
{
    bool IsShowing { get; }

    /// It was asked for, and waits for the disk or for its scene.
    bool IsShowInProgress { get; }

    void CloseScreenIfShowing();
}
