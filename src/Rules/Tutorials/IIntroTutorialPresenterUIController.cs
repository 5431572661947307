/*
 * Displays an introduction on behalf of IntroTutorialManager, which decides whether it is due.
 */
namespace Game.Tutorials;

public interface IIntroTutorialPresenterUIController
{
    /// <summary>
    /// Must call runWhenClosed at the end, since the manager saves and lets its caller continue
    /// only there.
    /// </summary>
    void ShowTutorial(IntroTutorialType tutorialType, Action? runWhenClosed);
}
