/*
 * Checks the wording of the battle log and how it is shortened. One test plays an ability and
 * compares the lines, and the other writes far more lines than the log keeps.
 */
using Game.Battles.Actions;
using Xunit;

namespace Tests.Battles;

public class BattleLogTests
{
    [Fact]
    public void The_log_tells_who_did_what_to_whom()
    {
        // The name is at first the letter on the board. Both enemies become Bob, so only the
        // number in [e2] tells them apart.
        var board = new Board("A.bc", (_, plain) => plain with { displayName = char.IsUpper(plain.displayName[0]) ? "Ann" : "Bob" });
        board.Play('A', 'c', new BattleAtomicActionAttack { ignoreDefense = true, targetSelectionStrategy = Board.Single }, new BattleAtomicActionKill { targetSelectionStrategy = Board.Single });
        Assert.Matches(@"-- Player turn started --\n--- Ann\[p\] executes ability \(3, 0\)\nBob\[e2\] lost \d+ health\nBob\[e2\] lost \d+ health\nBob\[e2\] has died — killed by Ann\[p\] \(ability\)",
            board.Battle.Log.GetLog());
    }

    [Fact]
    public void Of_a_very_long_log_the_beginning_and_the_end_are_kept()
    {
        var log = new Board("A.b").Battle.Log;
        // Waves are counted from 0 here but logged from 1, so the last line names wave 20000.
        for (var wave = 0; wave < 20_000; wave++) log.LogWaveStarted(wave);
        var lines = log.GetLog().Split('\n');
        Assert.Contains("---- Wave 1 started ----", lines);
        Assert.Equal(["---- Wave 19999 started ----", "---- Wave 20000 started ----"], lines[^2..]);
        Assert.InRange(lines.Length, 1_000, 10_000);
    }
}
