using Game.Players;
using Game.Saves;

namespace Game.Tutorials;

public sealed class IntroTutorialManager(ILocalPlayerProvider players, IIntroTutorialPresenterUIController presenter, ITutorialService tutorials,
    ISaveGameService saves) : IIntroTutorialManager
{
    public void TryPlayTutorial(IntroTutorialType tutorialType, Action? runWhenDone = null)
    {
        // If a tutorial is running, no other screen can open, so the introduction is shown next time.
        if (tutorials.IsTutorialPlaying || players.LocalPlayer is not { data.CompletedIntroTutorials: var shown } || shown.Contains(tutorialType))
        {
            runWhenDone?.Invoke();
            return;
        }
        shown.Add(tutorialType);
        presenter.ShowTutorial(tutorialType, () =>
        {
            saves.Save();
            runWhenDone?.Invoke();
        });
    }
}
