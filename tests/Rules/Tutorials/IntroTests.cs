using Game.Players;
using Game.Tutorials;
using Tests.Players;
using Xunit;

namespace Tests.Tutorials;

public sealed class IntroTests : IIntroTutorialPresenterUIController, ITutorialService
{
    readonly List<IntroTutorialType> shown = [];
    Action? close;

    public bool IsTutorialPlaying { get; private set; }
    public TutorialScreenType AllowedScreenType => TutorialScreenType.None;

    void IIntroTutorialPresenterUIController.ShowTutorial(IntroTutorialType tutorialType, Action? runWhenClosed)
    {
        shown.Add(tutorialType);
        close = runWhenClosed;
    }

    [Fact]
    public void What_follows_waits_for_the_first_introduction_only_and_a_lesson_puts_that_off()
    {
        using var home = new Household();
        var (intros, followed) = (new IntroTutorialManager(home.Get<ILocalPlayerProvider>(), this, this), 0);

        IsTutorialPlaying = true;
        Play();
        Assert.Equal((0, 1), (shown.Count, followed));

        IsTutorialPlaying = false;
        Play();
        Assert.Equal((1, 1), (shown.Count, followed));
        close!();
        Play();
        Assert.Equal((1, 3), (shown.Count, followed));

        void Play() => intros.TryPlayTutorial(IntroTutorialType.VazovidiFeature, () => followed++);
    }
}
