/*
 * Plays one puppet show in a headless game and prints how long it takes to open and how long its
 * frames last. The game is first brought to the popup that offers the show, by using up the energy
 * and waiting until the ad placement is ready. Then the tap is timed as one span, and the frames
 * after it one by one until the closing text appears.
 */
using Game.Ads;
using Game.Battles.Costs;
using Game.GetMore;
using Game.Players.Energy;
using Tests;
using Tests.Players;
using Tests.Screens;

/// Measures the frames of the travelling stage, from the tap on.
static class StageTime
{
    [Benchmark("stage", "measures the time from the tap to the beginning of a puppet play, and its frames")]
    public static void Print()
    {
        using var started = new StartedGame(disk: GrownPlayer.Disk(7));
        var game = started.Game;
        Sample.OpenKingdom(game);
        var energy = started.Get<IEnergyManagerProvider>().GetEnergyManager(IPlayerEnergyManager.EnergyType.PVE);
        energy.UseEnergy(energy.EnergyRemaining, "Bench");
        game.Show(new GetMoreEnergyPopup.State(EnergyPopupReason.OutOfEnergy, energy));
        game.Until(() => started.Get<IAdsManager>().IsAdReady(AdPlacements.PLACEMENT_FREE_ENERGY), "a play").See("Puppet show").Settled();
        // These frames run before the clock starts, so that work left over from opening the popup
        // doesn't count towards the tap.
        for (var i = 0; i < 30; i++) DrawingTime.Step(game.Host);

        var button = game.Host.StageInspector.PointOf("Puppet show")!.Value;
        var opening = Time(() =>
        {
            game.Host.Click(button.X, button.Y);
            while (game.Shown<PuppetPlayView>() is null) DrawingTime.Step(game.Host);
            // One more frame after the view exists belongs to the measured span.
            DrawingTime.Step(game.Host);
        });
        Console.WriteLine($"from the tap to the stage: {opening:0} ms (goal 100)");

        var frames = new List<double>();
        while (!game.Host.StageInspector.Sees("Bravo!")) frames.Add(Time(() => DrawingTime.Step(game.Host)));
        // Sorting puts the median in the middle and the longest frame at the end, where the next
        // line reads them.
        frames.Sort();
        Console.WriteLine($"a play: {frames[frames.Count / 2]:0.0} ms a frame, the longest {frames[^1]:0.0}; {frames.Count(time => time > 33)} of {frames.Count} over 33 ms");
    }

    /// Measures the elapsed time, without the time in which other programs used the core.
    static double Time(Action work)
    {
        var waited = ShownBattleTime.MillisecondsInLine();
        // 20 ms with 5 ms of waiting count as 15. The waiting is read just outside the timed span
        // and can therefore exceed it, so the result is kept from falling below 0.
        return Math.Max(0, SceneTime.Time(work) - (ShownBattleTime.MillisecondsInLine() - waited));
    }
}
