/*
 * Prints timings, allocations and save counts for toasts, the inbox and reminders in a headless
 * game with a kingdom of day 30. The stages share this one game and run in a fixed order: toasts
 * first, then the inbox, then the reminder while the application is paused. The local functions
 * Garbage and Open step the game themselves, so each measurement also advances its time.
 */
using Engine;
using Engine.Platform;
using Game.Inbox;
using Game.Notifications;
using Game.Notifications.Toasts;
using Game.Players;
using Game.Players.Messages;
using Game.Rewards;
using Game.Screens;
using Game.Screens.Controllers;
using Infrastructure.Clocks;
using static SceneTime;

/// Measures the main thread's time for messages, toasts and reminders, without rendering.
static class NoticesTime
{
    const int Letters = 200, Rounds = 40, Toasts = 1000;

    [Benchmark("notices", "measures opening messages and showing toasts, and how late a reminder comes")]
    public static void Print()
    {
        var game = new HeadlessHost();
        var kingdom = GrownKingdom.Open(game, day: 30);
        SynchronizationContext.SetSynchronizationContext(game.Scene.Loop);        // as in the program: tasks continue within the frame loop

        var toasts = kingdom.Get<GameNotificationsManager>();
        for (var i = 0; i < Toasts; i++)
        {
            toasts.Present(SimpleNotificationView.Template, new SimpleNotificationPayload($"Toast {i}", "", "hammer"));
            // Toasts come in pairs with five seconds after each, so the count of views below,
            // which includes inactive ones, tells whether views are reused.
            if (i % 2 == 1) game.Run(seconds: 5);
        }
        game.Run(seconds: 5);
        Console.WriteLine($"{Toasts:N0} toasts: {game.Scene.Root.GetAll<SimpleNotificationView>(includeInactive: true).Count()} views");
        kingdom.Get<IScreensStackManager>().CloseAllScreens();
        kingdom.Get<Scene>().Suspend();
        game.Run(seconds: 1);                                     // the transition to idle isn't measured
        // Must be measured before the next toast is presented, since it is the baseline for the
        // frames with one.
        var atRest = Garbage();
        toasts.Present(SimpleNotificationView.Template, new SimpleNotificationPayload("One that stands", "", "hammer"));
        game.Run(seconds: .5);
        Console.WriteLine($"garbage of a frame: {atRest:0.0} bytes at rest, {Garbage():0.0} while a toast stands (goal 0)");
        kingdom.Get<Scene>().Resume();

        var (inbox, screen, stack) = (kingdom.Get<PlayerMessagesManager>(), kingdom.Get<InboxScreenUIController>(), kingdom.Get<IScreensStackManager>());
        // Iterates over a copy, because clearing a message while enumerating the live collection
        // could invalidate the enumeration.
        foreach (var message in inbox.Messages.ToArray()) inbox.ClearMessage(message);
        for (var i = 0; i < Letters; i++)
            inbox.AddMessageToCache(new($"{i}")
            {
                type = ArenaMessage.Types.Rewards,
                time = kingdom.Get<ITimeProvider>().Now.toTimestamp(),
                displayText = $"Letter {i}",
                rewards = [new(RewardType.gold, 100), new(RewardType.diamond, 1)],
            }, increaseActionCounter: false);
        // The first opening is reported apart, so that its one-time work doesn't enter the median
        // of the later rounds.
        Console.WriteLine($"the first time, its pictures drawn: {Open():0} ms");
        var opening = Median([.. Enumerable.Range(0, Rounds).Select(_ => Open())]);
        var save = kingdom.Get<ILocalPlayerProvider>().LocalPlayer!.savedData!;
        var saves = save.savesCounter;
        // Claiming follows the openings, so that those are measured with all letters unclaimed.
        // The difference of the save counter then shows how many saves one claim causes.
        var claiming = Time(() => kingdom.Get<InboxRewardClaimer>().ClaimAll());
        game.Run(seconds: 1);
        Console.WriteLine($"claim all {Letters} letters: {claiming:0.0} ms (goal 50), saved {save.savesCounter - saves} times (goal 1)");

        var clock = new ReminderScheduler(kingdom.Get<ITimeProvider>(), game.Application);
        var isShown = new TaskCompletionSource<DateTime>();
        // TrySetResult keeps the time of the first event and ignores further ones, where SetResult
        // would throw.
        clock.RemindersDue += _ => isShown.TrySetResult(DateTime.Now);
        game.Application.Pause(true);
        Thread.Sleep(5000);                                       // waits for unfinished work on other threads
        var due = DateTime.Now.AddSeconds(3);
        clock.Schedule(new(1, kingdom.Get<ITimeProvider>().Now.AddSeconds(3).toTimestamp(), "", BypassesSettings: true, "", ""));
        var processor = Environment.CpuUsage.TotalTime;
        // Result blocks this thread until the event comes, so another thread has to raise it. The
        // processor time is read after that, because the parts of the string are evaluated from
        // left to right.
        Console.WriteLine($"a reminder comes {(isShown.Task.Result - due).TotalMilliseconds:0} ms late (goal 2000), after {(Environment.CpuUsage.TotalTime - processor).TotalMilliseconds:0} ms of the processor");
        game.Application.Pause(false);
        clock.Dispose();
        Console.WriteLine($"milliseconds to open the inbox: {opening:0.0}");

        double Garbage()
        {
            const int Frames = 60;
            var before = GC.GetAllocatedBytesForCurrentThread();
            for (var frame = 0; frame < Frames; frame++) game.Scene.Loop.Step(1 / 60f);
            // Averages over 60 frames and counts only this thread's allocations, so work on other
            // threads doesn't blur the result.
            return (GC.GetAllocatedBytesForCurrentThread() - before) / (double)Frames;
        }

        // Times only the showing and one frame. The check, the half second on screen and the
        // closing lie outside the measurement, and leave an empty stack for the next round.
        double Open()
        {
            var time = Time(() =>
            {
                game.Run(() => screen.Show(new VoidPayload()));
                game.Run(seconds: 1 / 60.0);
            });
            if (stack.TopScreen is not InboxScreenView) throw new InvalidOperationException("The inbox hasn't opened.");
            game.Run(seconds: .5);
            stack.CloseAllScreens();
            game.Run(seconds: .2);
            return time;
        }
    }
}
