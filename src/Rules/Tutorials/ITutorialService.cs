namespace Game.Tutorials;

/// Leads new players by the hand: as long as it does, it says which screens may open.
public interface ITutorialService
{
    bool IsTutorialPlaying { get; }

    /// False also while a step leaves the player free to look around.
    bool IsBlockingInput => IsTutorialPlaying;
    TutorialScreenType AllowedScreenType { get; }
}
