using Game.Battles.Actions;
using Xunit;

namespace Tests.Battles;

public class BattleLogTests
{
    [Fact]
    public void The_log_tells_who_did_what_to_whom()
    {
        var board = new Board("A.bc", (_, plain) => plain with { displayName = char.IsUpper(plain.displayName[0]) ? "Ann" : "Bob" });
        board.Play('A', 'c', new BattleAtomicActionAttack { ignoreDefense = true, targetSelectionStrategy = Board.Single }, new BattleAtomicActionKill { targetSelectionStrategy = Board.Single });
        Assert.Matches(@"-- Player turn started --\n--- Ann\[p\] executes ability \(3, 0\)\nBob\[e2\] lost \d+ health\nBob\[e2\] lost \d+ health\nBob\[e2\] has died — killed by Ann\[p\] \(ability\)",
            board.Battle.Log.GetLog());
    }
}
