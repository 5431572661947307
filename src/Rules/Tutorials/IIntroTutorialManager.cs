namespace Game.Tutorials;

/// Explains a screen when the player first comes to it.
public interface IIntroTutorialManager
{
    bool TryPlayTutorial(IntroTutorialType type);
}
