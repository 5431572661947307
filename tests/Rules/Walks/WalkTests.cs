/*
 * Replays fixed seeds of each walk through WalkRunner.Verify, which shortens a failing story
 * before it reports it. A seed stands for the same steps only while the walk keeps its actions,
 * their order, their weights and MaxSteps.
 */
using Xunit;

namespace Tests.Walks;

/// Plays only a few seeds. "bench -- walk" plays thousands.
public sealed class WalkTests
{
    [Theory, InlineData(1), InlineData(2), InlineData(20233)]
    public void No_kingdom_is_lost_and_nobody_is_locked_out(int seed) => WalkRunner.Verify<AccountWalk>(seed);

    [Theory, InlineData(9), InlineData(11), InlineData(76), InlineData(78), InlineData(118)]
    public void Heroes_are_where_they_were_sent(int seed) => WalkRunner.Verify<HeroWalk>(seed);

    [Theory, InlineData(76), InlineData(87), InlineData(137), InlineData(275), InlineData(342)]
    public void Players_agree_on_their_guilds_and_what_they_did_counts_once(int seed) => WalkRunner.Verify<PlayersWalk>(seed);

    [Theory, InlineData(6), InlineData(17), InlineData(21), InlineData(23)]
    public void Everything_ends_at_its_time_and_no_prize_is_lost(int seed) => WalkRunner.Verify<TimeWalk>(seed);
}
