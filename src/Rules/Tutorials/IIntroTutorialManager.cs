namespace Game.Tutorials;

/// Shows a short introduction to each feature, once. Screens call it whenever they are shown.
public interface IIntroTutorialManager
{
    /// Shows the introduction to a feature. If it has already been shown, runWhenDone is called immediately.
    void TryPlayTutorial(IntroTutorialType tutorialType, Action? runWhenDone = null);
}
