namespace Game.Tutorials;

/// Gives tutorials access to the screens.
public interface ITutorialScreenStackAdapter
{
    bool IsStackEmpty { get; }
    TutorialScreenType? TopScreenType { get; }

    void CloseTopScreen();

    /// Blocks all input until the result is disposed.
    IDisposable LockInput();
}
