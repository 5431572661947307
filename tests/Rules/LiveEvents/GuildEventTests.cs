/*
 * Follows a guild event from earned points to the guild's bar, its tiers and the letter for prizes
 * left behind. The constructor raises and logs in the player, founds his guild and moves on a day,
 * so that a guild event is live. Tests then earn points, claim tiers and travel in time with the
 * helpers at the end. As the player is alone in his guild, its total equals his own contribution.
 */
using Game.Guilds;
using Game.Inbox;
using Game.LiveEvents;
using Game.LiveEvents.GuildEvents;
using Tests.Cloud;
using Xunit;

namespace Tests.LiveEvents;

/// Tests for the player's part of a guild event, with a server in memory. It is Tuesday, and the guild has no other members.
public sealed class GuildEventTests : IDisposable
{
    readonly Sky sky = new(isPeopled: false);
    readonly Device device;

    public GuildEventTests()
    {
        device = sky.Playing(isWhole: true);
        // The level and the diamonds are set before the login and the founding of the guild, which
        // follow in this order.
        device.Do(() => (device.Data.level, device.Data.diamonds) = (30, 1000)).Run(() => device.Backend.Login(device.Player!));
        Assert.True(device.Run(() => device.Get<PlayerGuildService>().Create(
            new() { displayName = "Larks of Dawn", tag = "LARK", description = "", banner = new() { color = "B3392FFF", symbol = 1 }, totalDaysToAutoKick = AutoKickOutLimit.TwoWeeks })).IsOk);
        Travel(days: 1);
    }

    IGuildEventsManager Guilds => device.Get<IGuildEventsManager>();
    /// <summary>
    /// Finds only a live event, and fails if there isn't exactly one. Tests that travel past the
    /// end must therefore keep the event or its id beforehand.
    /// </summary>
    LiveEvent Event => device.Get<ILiveEventsManager>().AllLiveEvents.Single(one => one is { IsGuildEvent: true, IsLive: true });

    public void Dispose() => sky.Dispose();

    [Fact]
    public void Points_fill_the_guilds_bar_and_a_reached_goal_pays_once_who_gave_enough()
    {
        // One point below the minimum. The next call adds the whole target of the second tier, so
        // two tiers are reached.
        Earn(Event.MinGuildContribution - 1);
        Assert.False(Guilds.HasMetMinContribution(Event));
        Earn(Event.GuildTiers[1].target);
        Assert.Equal((2, Guilds.GetMyContribution(Event)), (Guilds.GetClaimableGuildTiersCount(Event), Guilds.GetGuildTotal(Event)));
        Assert.Single(Claim(0)!);
        // Null stands for nothing paid: tier 0 has just been claimed, and tier 2 isn't reached.
        Assert.Null(Claim(0));
        Assert.Null(Claim(2));

        // After a restart, the claim of tier 0 must still be known, which leaves one of the two
        // reached tiers.
        device.Frames(1).Start().Run(() => device.Get<ILiveEventsManager>().Refresh());
        Assert.Equal((1, true), (Guilds.GetClaimableGuildTiersCount(Event), Guilds.IsGuildTotalKnown(Event)));
        var members = device.Run(() => Guilds.FetchProgress(Event, default, force: true))!.members;
        Assert.Equal((device.UserId, 1, Guilds.GetMyContribution(Event)), (Assert.Single(members).userId, members[0].rank, members[0].score));
    }

    /// The points are reported once, with the next refresh.
    [Fact]
    public void Points_earned_without_a_connection_are_told_later()
    {
        device.GoOnline(false);
        Earn(40);
        Earn(2);
        Assert.True(Event.Progress.HasPendingGuildReport);
        // The game is restarted before the connection returns, so the points must come from the
        // save. The total must be 40 + 2 = 42, and a second report must not raise it.
        device.Frames(1).Start().GoOnline(true).Pass(5).Run(() => device.Get<ILiveEventsManager>().Refresh());
        device.Pass(5);
        Assert.False(Event.Progress.HasPendingGuildReport);
        Assert.Equal(42, device.Run(() => Guilds.FetchProgress(Event, default, force: true))!.guildTotal);
    }

    [Fact]
    public void The_members_of_an_event_that_is_only_announced_stand_there_without_points()
    {
        Travel(days: 6);
        var coming = device.Get<ILiveEventsManager>().AllLiveEvents.Single(one => one is { IsGuildEvent: true, IsPromotion: true });
        Assert.Equal((device.UserId, 0), device.Run(() => Guilds.FetchProgress(coming, default, force: true))!.members.Select(member => (member.userId, member.score)).Single());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_was_reached_and_not_taken_comes_by_letter_a_day_after_the_end_or_before_leaving(bool leaves)
    {
        var liveEvent = Event;
        // Three tiers are reached and the middle one is claimed, so the letter must hold the two
        // rewards of tiers 0 and 2.
        Earn(liveEvent.GuildTiers[2].target);
        Claim(1);
        Travel(days: 5);
        Assert.Empty(Letters());
        if (leaves)
        {
            // Leaving fails while the server doesn't answer. The second attempt succeeds, and the
            // prizes must still come in a single letter.
            device.Line.IsSilent = true;
            var leaving = device.Begin(() => device.Get<PlayerGuildService>().Leave());
            device.Pass(200);
            Assert.False(device.Run(() => leaving));
            device.Line.IsSilent = false;
            device.GoOnline(true).Pass(5);
            Assert.True(device.Run(() => device.Get<PlayerGuildService>().Leave()));
        }
        // The second journey gives a repeated letter the chance to appear.
        for (var i = 0; i < 2; i++) Travel(days: 2);
        Assert.Equal(2, Assert.Single(Letters()).rewards!.Length);

        List<ArenaMessage> Letters() => device.Data.msgCache.FindAll(message => message.key == $"guild_event_ended.{liveEvent.Id}");
    }

    /// Rewards reached before have been sent by letter.
    [Fact]
    public void An_event_that_a_clock_set_ahead_has_ended_pays_the_rest_when_the_clock_is_right()
    {
        var (id, tiers) = (Event.Id, Event.GuildTiers);
        Earn(tiers[0].target);
        Travel(days: 10);
        Travel(days: -10);
        Earn(tiers[2].target);
        // Tier 0 was paid by the letter sent while the clock was ahead, so only tier 1 can be
        // claimed. Tier 2 is left for the second letter.
        Assert.Equal((false, true), (Claim(0) != null, Claim(1) != null));
        Travel(days: 7);
        Assert.Equal(2, device.Data.msgCache.Count(message => message.key!.StartsWith($"guild_event_ended.{id}")));
    }

    void Earn(int points)
    {
        device.Run(() => device.Get<ILiveEventsManager>().AddEventPoints(Event, points, "Test"));
        device.Pass(2);
    }

    IReadOnlyList<Game.Rewards.PlayerReward>? Claim(int tier) => device.Run(() => Guilds.ClaimGuildTier(Event, tier, default));

    /// <summary>
    /// A negative number sets the clock back. The refresh lets the game notice the new time.
    /// </summary>
    void Travel(int days)
    {
        sky.Clock.Now = sky.Clock.Now.AddDays(days);
        device.Run(() => device.Get<ILiveEventsManager>().Refresh());
        device.Pass(5);
    }
}
