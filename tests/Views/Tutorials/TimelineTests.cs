/*
 * Shows the cutscene of the passing years twice in one game, first with two slow clicks and then
 * with two quick ones. Begin starts it and waits for its timeline, and a counter on
 * onCutsceneFinished tells whether it has ended.
 */
using Game.Shell;
using Game.Tutorials.Timelines;
using Tests.Players;
using Tests.Screens;
using Xunit;

namespace Tests.Tutorials;

public sealed class TimelineTests
{
    /// Also saves pictures of the fire and of the castle's ruins.
    [Fact]
    public void The_years_pass_unless_somebody_clicks_twice_and_then_home_is_awake_again()
    {
        using var started = new StartedGame(disk: GrownPlayer.Disk(1));
        var (game, finished) = (started.Game, 0);
        game.Host.Run(() => Task.FromResult(started.Player));
        Sample.OpenKingdom(game);
        started.Get<CutsceneNavigator>().onCutsceneFinished += _ => finished++;

        Begin();
        game.Host.Run(seconds: 1.6f);
        game.SavePicture("YearsLater-Fire");
        // Two clicks a second apart don't skip: three seconds later nothing has finished.
        Click();
        game.Host.Run(seconds: 1);
        Click();
        game.Host.Run(seconds: 3);
        game.SavePicture("YearsLater");
        Assert.Equal(0, finished);
        game.See("Battle", seconds: 10);

        Begin();
        // Half a second apart they do, so the battle button must appear within two seconds instead
        // of ten.
        Click();
        game.Host.Run(seconds: .5f);
        Click();
        game.See("Battle", seconds: 2);
        Assert.Equal(2, finished);
        Assert.Empty(game.Host.Errors);

        void Click() => game.Click(360, 800);

        void Begin()
        {
            // Posted to the loop, so the cutscene starts in one of the steps that Until runs.
            game.Host.Scene.Loop.Post(_ => started.Get<CutsceneNavigator>().ShowCutscene(YearsLaterScene.Name), null);
            game.Until(() => game.Shown<TimelineManager>() is not null, "the fire");
        }
    }
}
