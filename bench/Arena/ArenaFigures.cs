/*
 * Times the making of new opponents, and collects the times of the attacks that come in during an
 * absence. In each arena the lists of opponents come first, with the size of the save taken before
 * and after them. Then follow four weeks with a weak defence and four with the best one, whose won
 * battles are counted. The times of the last absence are returned, and both arenas are added up in
 * one line.
 */
using System.Buffers;
using Game.Arena;
using Game.Characters;
using Game.Saves;
using Game.Saves.Files;
using static SceneTime;

/// Measures the waiting times in both arenas, after a click and after an absence, and how much the save grows.
static class ArenaFigures
{
    const int Day = 90, Lists = 50, Weeks = 4, GoodScore = 2300;

    [Benchmark("arena figures", "measures new opponents and the return after a missed week, how often defences win, and how much a save grows")]
    public static void Print()
    {
        List<(double Fight, double Else)> missed = [.. Print(isRaids: false), .. Print(isRaids: true)];
        Console.WriteLine($"a missed week in both: {missed.Count} attacks in {missed.Sum(attack => attack.Fight + attack.Else):0} ms; {missed.Max(attack => attack.Else):0.0} ms of a frame at most, the longest fight {missed.Max(attack => attack.Fight):0} beside them");
    }

    /// Returns the time for each attack of the last week: the battle, and everything else.
    static List<(double Fight, double Else)> Print(bool isRaids)
    {
        using var player = new ArenaPlayer(isRaids, Day);
        var arena = player.Mode;
        player.Come(0);
        player.RaiseTo(GoodScore);
        var before = Size(player);
        player.Home.Saves.Blocks.Add(SaveBlockReason.NotPlayable);
        // Sorted, so index 25 of 50 is the median and the last one the maximum. Saving is blocked
        // meanwhile, so that no time goes to the disk.
        var times = Enumerable.Range(0, Lists).Select(_ => Time(Look)).Order().ToList();
        player.Home.Saves.Blocks.Lift(SaveBlockReason.NotPlayable);
        // Must come before the second size is taken, so that artifacts no longer used don't count
        // as growth.
        player.Home.Get<UnusedEnemyArtifactCleaner>().PerformCleanup(player.Home.Player);
        Console.WriteLine($"{arena.AnalyticsName}: ten new opponents in {times[Lists / 2]:0} ms, {times[^1]:0} at most; the save after {Lists} lists and a restart {(Size(player) - before) / 1000:N0} KB larger");

        foreach (var isWeak in (bool[])[true, false])
        {
            List<BattleResult> results = [];
            for (var week = 0; week < Weeks; week++)
            {
                // Goes on by whole evenings into the next cycle: with 2.3 days left, by 3.
                player.Come((int)Math.Ceiling(arena.Stats.SecondsRemaining / 86400.0));
                player.RaiseTo(GoodScore);
                // Must follow Come, which sets the full party that is replaced here.
                if (isWeak) player.DefendWeakly();
                player.Attack(player.Rivals()[0]);
                player.Online.Owed.Clear();
                // Owed is emptied just before, so it holds only what this absence brings. The
                // clock stops .01 days, about 14 minutes, before the cycle ends, so the log is
                // read within the same cycle.
                player.Pass(arena.Stats.SecondsRemaining / 86400.0 - .01);
                results.AddRange(ArenaPlayer.Wait(arena.Manager.GetBattleLogs(default)).Value.Logs.Where(log => !log.originBattle.isAttack).Select(log => log.originBattle.battleResult));
            }
            Console.WriteLine($"{arena.AnalyticsName}: {(isWeak ? "one weak hero holds" : "the best five hold")} {100 * results.Count(result => result == BattleResult.Win) / results.Count} % of {results.Count} attacks");
        }
        return player.Online.Owed;

        // Measures the new opponents without the save, which would also wait for the disk here.
        void Look()
        {
            ArenaPlayer.Wait(arena.Manager.GeneratePotentialBattles(default));
            SaveCodec.Encode(player.Home.Player.savedData!, new ArrayBufferWriter<byte>());
        }
    }

    /// The size of the player's record as saved to the disk.
    static int Size(ArenaPlayer player)
    {
        var record = new ArrayBufferWriter<byte>();
        SaveCodec.Encode(player.Home.Player.savedData!, record);
        byte[] packed = [];
        return SaveCodec.Compress(record.WrittenSpan, ref packed).Length;
    }
}
