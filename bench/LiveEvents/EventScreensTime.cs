/*
 * Opens the screens of live events thirty times each in a headless game and prints the median and
 * the first time. The player has to be authenticated and logged in before the events are
 * refreshed, and the refresh has to come before the loop over them, which opens a page for each
 * running one.
 */
using Engine.Platform;
using Game.Cloud;
using Game.LiveEvents;
using Game.LiveEvents.Info;
using Game.LiveEvents.List;
using Game.LiveEvents.Panel;
using Game.Missions;
using Game.Players;
using Game.Screens;
using static SceneTime;

/// Measures the main thread's time for the screens of live events on day 30, without rendering.
static class EventScreensTime
{
    const int Rounds = 30;

    [Benchmark("events screens", "measures how long the list of live events, their pages and a ranking of fifty players take to open")]
    public static void Print()
    {
        var game = new HeadlessHost();
        var kingdom = GrownKingdom.Open(game, day: 30);
        var online = kingdom.Get<IFirebaseManager>();
        // The call is posted to the game's loop and not awaited here, so frames are stepped until
        // it has taken effect.
        game.Scene.Loop.Post(_ => online.AuthenticateAnonymously(), null);
        while (!online.IsAuthenticated) DrawingTime.Step(game);
        game.Run(() => online.Login(kingdom.Get<ILocalPlayerProvider>().LocalPlayer!));
        game.Scene.Pictures.WaitsForSprites = false;                    // as in the game's window, where frames never wait for pictures
        var (events, stack) = (kingdom.Get<ILiveEventsManager>(), kingdom.Get<IScreensStackManager>());
        game.Run(() => events.Refresh());

        Tell("the list", () => kingdom.Get<LiveEventsUIController>().Show(new(SideQuestType.Event)));
        foreach (var one in events.AllLiveEvents.Where(one => one.IsLive)) Tell($"{one.MissionType}", () => kingdom.Get<LiveEventInfoDialogUIController>().Show(kingdom.Get<LiveEventsPanelViewModel.Factory>().Create(one)));

        void Tell(string what, Func<Task> open)
        {
            var times = Enumerable.Range(0, Rounds).Select(_ =>
            {
                // Closing the last screen and the pause after it stay outside the measured time,
                // which covers the opening and one frame.
                stack.CloseAllScreens();
                game.Run(seconds: .2);
                return Time(() =>
                {
                    game.Run(open);
                    DrawingTime.Step(game);
                });
            }).ToList();
            Console.WriteLine($"{what} opens: {Median(times):0.0} ms (goal 50), the first time {times[0]:0}");
        }
    }
}
