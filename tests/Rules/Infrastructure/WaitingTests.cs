/*
 * Tests retries and timed waits against the time of a headless game. Start posts the work to the
 * game's loop and lets it run briefly; InGame then runs the game for a given number of seconds and
 * demands that the work is done by then. The told list collects the lines logged by the retry
 * executor, from which the tests read attempts and pauses.
 */
using Engine.Platform;
using Infrastructure.Waiting;
using Xunit;

namespace Tests.Infrastructure;

public sealed class WaitingTests : IDisposable
{
    static readonly TimeSpan limit = TimeSpan.FromSeconds(30);
    readonly HeadlessHost game = new();
    readonly List<string> told = [];
    readonly Reports reports = new();

    public void Dispose() => reports.Dispose();

    [Fact]
    public void Pauses_between_attempts_grow_up_to_their_limit()
    {
        var retry = RetryExecutor.CreateExponentialBackoff(maxRetries: 4, maxDelayMinutes: 0, initialDelaySeconds: 5, logger: told.Add);
        // With a maximum delay of zero the pauses vanish, so all the failing attempts fit into one
        // second.
        Assert.False(InGame(() => retry.Execute(_ => Task.FromResult(false), limit), seconds: 1));
        retry = RetryExecutor.CreateExponentialBackoff(5, 3, 6, told.Add);
        told.Clear();
        var isCancelled = 0;
        // Six attempts run into their limit of 30 seconds each, the pauses 10 + 20 + 40 + 80 + 160
        // add 310, and 5 seconds are spare.
        Assert.False(InGame(() => retry.Execute(token => Never(token, () => isCancelled++), limit), seconds: 6 * 30 + 310 + 5));
        // The first attempt and five retries, each ended through its token.
        Assert.Equal(6, isCancelled);
        // The sixth word of a retry line is the length of the pause.
        Assert.Equal(["10", "20", "40", "80", "160"], told.Where(line => line.StartsWith("Retry")).Select(line => line.Split(' ')[5]));
    }

    [Fact]
    public void Success_ends_the_attempts_and_so_does_an_error()
    {
        // Both executions draw from this queue: the first uses up the failure and the success, the
        // second meets the exception.
        var answers = new Queue<Func<bool>>([() => false, () => true, () => throw new InvalidOperationException("broken")]);
        var retry = RetryExecutor.CreateLinearBackoff(logger: told.Add);
        Assert.True(InGame(() => retry.Execute(_ => Task.FromResult(answers.Dequeue()()), limit), seconds: 1));
        Assert.Equal(["Attempt 1 out of 3", "Attempt 2 out of 3"], told);
        Assert.False(InGame(() => retry.Execute(_ => Task.FromResult(answers.Dequeue()()), limit), seconds: 1));
        // An exception ends the execution with false instead of leading to another attempt, so
        // this stays the last line.
        Assert.StartsWith("Attempt 1 failed with exception: System.InvalidOperationException: broken", told[^1]);
    }

    [Fact]
    public void A_wait_ends_when_the_games_own_time_is_over()
    {
        // At double speed the 2000 ms of game time are over after one second of running: 0.9 is
        // too short, 0.9 + 0.2 is enough.
        game.Scene.Loop.TimeScale = 2;
        var wait = Start(() => AsyncTaskUtils.WaitUntilWithTimeout(() => false, "too late", default, timeoutMs: 2000));
        game.Run(seconds: 0.9);
        Assert.False(wait.IsCompleted);
        game.Run(seconds: 0.2);
        Assert.EndsWith("timeout = 2000!) too late", Assert.IsType<TimeoutException>(wait.Exception!.InnerException).Message);
        var isDone = false;
        wait = Start(() => AsyncTaskUtils.WaitUntilWithTimeout(() => isDone, "", default, logLevel: AsyncTaskUtils.LogLevel.Info));
        isDone = true;
        game.Run(seconds: 0.1);
        Assert.True(wait.IsCompletedSuccessfully);
    }

    /// <summary>
    /// Ends only through its token. The exception is thrown on after counting, so that the executor
    /// sees a cancelled attempt and not a result.
    /// </summary>
    static async Task<bool> Never(CancellationToken token, Action cancelled)
    {
        try { await Task.Delay(Timeout.Infinite, token); }
        catch (OperationCanceledException)
        {
            cancelled();
            throw;
        }
        return true;
    }

    T InGame<T>(Func<Task<T>> work, double seconds)
    {
        // The cast holds because Start returns the very task that the work has created.
        var task = (Task<T>)Start(work);
        game.Run(seconds);
        // Checked before Result is read, which would otherwise block the thread that has to run
        // the game.
        Assert.True(task.IsCompleted);
        return task.Result;
    }

    Task Start(Func<Task> work)
    {
        Task? started = null;
        // Post only queues the work, so started stays null until the loop has run.
        game.Scene.Loop.Post(_ => started = work(), null);
        game.Run(seconds: 0.02);
        return started!;
    }
}
