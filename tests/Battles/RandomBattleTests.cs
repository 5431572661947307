using Xunit;

namespace Tests.Battles;

public class RandomBattleTests
{
    /// Whatever content asks for.
    [Fact]
    public void Every_battle_ends_by_the_rules() => Parallel.For(0, 40, RandomBattle.Fight);
}
