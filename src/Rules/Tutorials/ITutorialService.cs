namespace Game.Tutorials;

/// Tells whether a tutorial is running, and which screens may be opened meanwhile.
public interface ITutorialService
{
    bool IsTutorialPlaying { get; }

    /// False between tutorials, and during steps that leave all input to the player.
    bool IsBlockingInput => IsTutorialPlaying;
    TutorialScreenType AllowedScreenType { get; }
}
