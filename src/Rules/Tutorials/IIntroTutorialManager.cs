namespace Game.Tutorials;

/// Introduces each feature once. Its screen asks for that whenever it is shown.
public interface IIntroTutorialManager
{
    /// What is to come after the introduction comes at once where there is none any more.
    void TryPlayTutorial(IntroTutorialType tutorialType, Action? runWhenDone = null);
}
