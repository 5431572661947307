/*
 * Tests IntroTutorialManager with the test class itself as its user interface and its tutorial
 * service. ShowTutorial records what is shown and keeps the closing action, so the test decides
 * when an introduction closes.
 */
using Game.Players;
using Game.Tutorials;
using Tests.Players;
using Tests.Saves;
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
        var (disk, followed) = (new FakeDisk(), 0);
        using (var home = new Household(disk))
        {
            home.Recruit(Household.ANSA);
            var intros = Of(home);

            IsTutorialPlaying = true;
            Play();
            // While a lesson plays, nothing is shown and the action runs at once.
            Assert.Equal((0, 1), (shown.Count, followed));

            IsTutorialPlaying = false;
            Play();
            // The introduction is open now, and its action is held back until it closes.
            Assert.Equal((1, 1), (shown.Count, followed));
            close!();
            Play();
            // Closing ran the held action (2), and the next call ran its own at once (3).
            Assert.Equal((1, 3), (shown.Count, followed));

            void Play() => intros.TryPlayTutorial(IntroTutorialType.VazovidiFeature, () => followed++);
        }
        using var later = new Household(disk.Copy());             // as after a kill
        Of(later).TryPlayTutorial(IntroTutorialType.VazovidiFeature);
        // The list outlives the first household. One entry means that the second one read from the
        // copied disk that this introduction is done.
        Assert.Single(shown);

        IntroTutorialManager Of(Household home) => new(home.Get<ILocalPlayerProvider>(), this, this, home.Saves);
    }
}
