namespace Game.Tutorials;

/// Leads new players by the hand: as long as it does, it says which screens may open.
public interface ITutorialService
{
    bool IsTutorialPlaying { get; }
    TutorialScreenType AllowedScreenType { get; }
}
