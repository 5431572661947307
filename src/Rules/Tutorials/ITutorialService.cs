namespace Game.Tutorials;

/// Tells whether a tutorial is running, and which screens may be opened meanwhile.
public interface ITutorialService
{
    bool IsTutorialPlaying { get; }
    TutorialScreenType AllowedScreenType { get; }
}
