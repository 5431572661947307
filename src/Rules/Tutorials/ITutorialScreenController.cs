namespace Game.Tutorials;

/// The screens, as lessons see them.
public interface ITutorialScreenController
{
    bool IsStackEmpty { get; }
    TutorialScreenType? TopScreenType { get; }

    void CloseTopScreen();

    /// Nothing can be touched until it is disposed.
    IDisposable LockInput();
}
