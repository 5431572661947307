/*
 * Follows the connection dialog from the first error to a successful retry, with a local cloud
 * whose reachability the test switches. The callbacks write into a list of answers and the
 * analytics into a list of events, so the test sees both what the caller is told and what is
 * recorded.
 */
using Backend.Local;
using Game.Cloud;
using Game.Screens.Dialogs;
using Game.Tutorials;
using Infrastructure.Cloud;
using Tests.Analytics;
using Tests.Profiles;
using Xunit;

namespace Tests.Screens;

public sealed class ErrorDialogTests
{
    readonly HeardAnalytics analytics = new();
    readonly PlayedGame game = new();

    [Fact]
    public void Whoever_tries_again_offline_is_asked_again_and_goes_on_as_soon_as_there_is_a_connection()
    {
        game.GoOnline();
        // Leaves the stack empty, so that the count below covers error dialogs only.
        game.Stack.CloseAllScreens();
        var services = game.Host.Services;
        IErrorDialogs errors = new ErrorDialogs(services.Get<ITutorialService>(), analytics, services.Get<IInternetConnectionManager>(), game.Host.Scene.Loop);
        var cloud = (LocalCloud)services.Get<ICloud>();
        List<string> answers = [];
        cloud.Reachability = NetworkReachability.NotReachable;
        errors.DisplayConnectionError(() => answers.Add("retry"), () => answers.Add("cancel"));
        errors.DisplayConnectionError(() => answers.Add("second"));
        // Three errors in a row make one dialog. This one is recorded as an event, but not as an
        // alert shown, because the first dialog is still open.
        errors.DisplayInternalServerError("TestError", 7, "TowersArena");
        Assert.Equal(1, game.Stack.ScreenCount);
        Assert.Contains("TestError ErrorCode=7", analytics.Events);
        Assert.DoesNotContain(analytics.Events, text => text.StartsWith("ArenaErrorAlertShown"));

        // Offline, the dialog goes away and comes back, and no callback runs.
        game.Settled().Tap("Try again").Miss("Try again").See("Try again");
        Assert.Empty(answers);
        cloud.Reachability = NetworkReachability.ReachableViaLocalAreaNetwork;
        game.Settled().Tap("Try again").Until(() => answers.Count > 0, "go on");
        // The second caller's retry isn't called; its error never got a dialog of its own.
        Assert.Equal(["retry"], answers);

        errors.DisplayInternalServerError("TestError", 8, "TowersArena");
        game.See("Something broke on our side*");
        Assert.Contains("ArenaErrorAlertShown Arena=TowersArena SourceEvent=TestError ErrorCode=8", analytics.Events);
    }
}
