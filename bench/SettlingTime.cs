using System.Diagnostics;
using Engine;
using Game.Battles;
using Game.Battles.Results;
using Game.Campaign;
using Game.Completion;
using Infrastructure.Signals;
using Tests;
using Tests.Campaign;
using Tests.Players;

/// Measures how much a victory delays the frame in which the battle ends.
static class SettlingTime
{
    const int Battles = 300;

    [Benchmark("campaign settle", "measures the end of a won battle, up to the request for the result screen and without the save")]
    public static void Print()
    {
        var frameLoop = new FrameLoop();                             // as in the game, saves wait for the end of the frame
        using var home = new Household(GrownPlayer.Disk(30), content: RealContent.Tables, frameLoop: frameLoop);
        var (watch, stages, times) = (new Stopwatch(), home.AllStages, new List<double>());
        var handler = home.Get<IBattleCompletedHandler>();
        home.Get<IProjectContextSignalBus>().Subscribe<ShowCompletionScreenSignal>(_ => watch.Stop());

        // Victories from Hard on, both repeated and first ones.
        for (var i = 0; i < Battles; i++)
        {
            var battle = home.Ended(new(stages[i % stages.Count].stageObject!, SagaDifficulty.Hard + Math.Min(3, i / stages.Count)), turns: 3);
            watch.Restart();
            handler.Execute(BattleInfoResult.Victory, battle);
            times.Add(watch.Elapsed.TotalMilliseconds);
            frameLoop.FinishPosted();
        }

        var sorted = times.Skip(1).Order().ToList();
        Console.WriteLine($"settling a won battle: {sorted[sorted.Count / 2]:F2} ms, 99 of 100 within {sorted[sorted.Count * 99 / 100]:F2} ms (goal 3)");
        Console.WriteLine($"the first of a run: {times[0]:F1} ms");
    }
}
