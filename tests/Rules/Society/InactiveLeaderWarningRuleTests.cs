/*
 * Checks with a table of cases when ShouldWarn reports an absent leader, against a fixed time so
 * that the real clock has no influence.
 */
using Game.Guilds;
using Game.Identity;
using Infrastructure.Clocks;
using Xunit;

namespace Tests.Society;

public sealed class InactiveLeaderWarningRuleTests
{
    static readonly DateTime now = new(2026, 5, 4, 12, 0, 0);

    [Theory]
    [InlineData(6.9, null, GuildRank.Member, false)]
    [InlineData(7, null, GuildRank.Member, true)]
    [InlineData(8, 23, GuildRank.Officer, false)]
    [InlineData(8, 24, GuildRank.Officer, true)]
    [InlineData(8, -900, GuildRank.Officer, true)]               // with a clock that was ahead
    [InlineData(30, null, GuildRank.Leader, false)]
    public void Members_hear_once_a_day_that_their_leader_is_away(double days, int? hoursSinceTold, GuildRank rank, bool isReported)
    {
        var player = new ArenaPlayer
        {
            guild = new() { guildId = "larks", rank = rank },
            guildItemData = new() { guildId = "larks", lastLeaderActivityTimestamp = now.AddDays(-days).toTimestamp() },
        };
        // Without an earlier warning 0 is passed, so only the absence and the rank decide: 6.9
        // days are too few, 7 are enough, and the leader is not warned.
        Assert.Equal(isReported, InactiveLeaderWarningRule.ShouldWarn(player, hoursSinceTold is { } hours ? now.AddHours(-hours).toTimestamp() : 0, now));
    }
}
