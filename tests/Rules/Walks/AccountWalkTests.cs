/*
 * Runs AccountWalk through WalkRunner with three fixed seeds, one test case for each.
 */
using Xunit;

namespace Tests.Walks;

public sealed class AccountWalkTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(20233)]
    public void No_kingdom_is_lost_and_nobody_locked_out(int seed) => WalkRunner.Verify<AccountWalk>(seed);
}
