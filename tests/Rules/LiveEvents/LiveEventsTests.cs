/*
 * Follows live events on the device from earned points to claimed tiers, letters and ranks. The
 * constructor raises the player's level, logs him in and loads the events, so each test starts
 * with a running hunt and a running tournament. Tests earn and claim through the manager, then
 * restart the game, cut the connection or move the clock, and compare the save, the scores and the
 * inbox. A prize may arrive by claim or by letter, but not by both.
 */
using Game.Inbox;
using Game.LiveEvents;
using Game.Missions;
using Game.Passes;
using Game.Rewards;
using Tests.Cloud;
using Xunit;
using static Game.Passes.BattlePassTierRewardType;

namespace Tests.LiveEvents;

/// Tests from an action to its reward, with a server in memory. It is Monday noon: an artifact hunt and a tournament in the Arena are active.
public sealed class LiveEventsTests : IDisposable
{
    readonly Sky sky = new();
    readonly Device device;

    public LiveEventsTests()
    {
        device = sky.Playing(isWhole: true);
        Grow();
    }

    ILiveEventsManager Events => device.Get<ILiveEventsManager>();
    /// <summary>
    /// Looked up anew with each use. After a restart or a refresh this gives the current object,
    /// while a local variable keeps the earlier one.
    /// </summary>
    LiveEvent Hunt => Running(MissionType.ArtifactHuntEvent);
    LiveEvent Tournament => Running(MissionType.ArenaTakedownTournament);

    public void Dispose() => sky.Dispose();

    [Fact]
    public void A_deed_counts_reaches_a_tier_and_brings_its_prize_once()
    {
        var (hunt, gold) = (Hunt, device.Data.gold);
        // Stops five points short of the first target, so that the next five reach it exactly.
        Earn(hunt, hunt.PersonalTiers[0].target - 5);
        Assert.Equal(0, hunt.Progress.UnclaimedCount);
        Assert.Null(Claim(hunt, 0));
        Earn(hunt, 5);
        Assert.Equal(RewardType.gold, Assert.Single(Claim(hunt, 0)!).rewardType);
        Assert.Null(Claim(hunt, 0));
        // The gold must have risen by one reward only, although the tier was claimed twice.
        Assert.Equal(gold + hunt.PersonalTiers[0].rewards![0].amount, device.Data.gold);

        device.Frames(1).Start();
        Assert.Equal((LiveEventTierStatus.Claimed, hunt.PersonalTiers[0].target), (Hunt.Progress.GetStatus(0, FreeTier), Events.GetScores(Hunt).Points));
    }

    /// Points that the server doesn't have are stored in the save, and are reported once.
    [Theory]
    [InlineData("offline")]
    [InlineData("silent")]
    [InlineData("killed")]
    public void Points_of_a_tournament_get_through_whatever_happens(string failure)
    {
        var tournament = Tournament;
        Earn(tournament, 10);
        Assert.Equal(10, Events.GetScores(tournament).Points);
        // Offline, the device has no connection. Silent, it is connected but gets no answer.
        if (failure == "offline") device.GoOnline(false);
        else device.Line.IsSilent = true;
        // The tasks are dropped, as waiting for them would mean waiting for an answer that doesn't
        // come.
        device.Do(() => _ = Events.AddEventPoints(tournament, 20, "Test"));
        device.Do(() => _ = Events.AddEventPoints(tournament, 5, "Test"));
        // The confirmed score stays at 10. The other 20 + 5 points are either pending or in
        // flight, and only their sum is fixed.
        Assert.Equal((10, 25), (Events.GetScores(tournament).Points, tournament.Progress.PendingPoints + tournament.Progress.InFlightPoints));

        if (failure == "killed") device.Frames(1).Start();
        else
        {
            device.Line.IsSilent = false;
            device.Pass(120).GoOnline(true);
        }
        device.Run(() => Events.Refresh());
        device.Pass(5);
        // 10 + 25 = 35. More would mean that points were reported twice, and a rest in one of the
        // stores that they could be sent again.
        Assert.Equal((35, 0, 0), (Events.GetScores(Tournament).Points, Tournament.Progress.PendingPoints, Tournament.Progress.InFlightPoints));
        Assert.Equal(35, device.Run(async () =>
        {
            var board = (await Events.GetLeaderboard(default, Tournament, [])).Value;
            return board.Single(row => row.ShouldHighlight).ScoreInt;
        }));
    }

    /// For example because another device has earned them.
    [Fact]
    public void Points_that_only_the_server_knows_reach_their_prizes_before_anybody_shows_them()
    {
        var (tournament, prizes) = (Tournament, 0);
        // The count is taken inside the handler, so the tiers must be updated before the event is
        // raised. Otherwise listeners would show the new score without its prizes.
        Events.OnBackendScoreSynced += _ => prizes = tournament.Progress.UnclaimedCount;
        device.Do(() => Events.SyncWithBackendScore(tournament, tournament.PersonalTiers[1].target));
        Assert.Equal(2, prizes);
    }

    [Fact]
    public void What_was_reached_and_not_taken_comes_by_letter_a_day_after_the_end_and_only_once()
    {
        var hunt = Hunt;
        Earn(hunt, hunt.PersonalTiers[2].target);
        Claim(hunt, 1);
        // Tier 1 is claimed by hand, which leaves tiers 0 and 2 for the letter. Both lists are
        // sorted, so the order of the rewards doesn't matter.
        var expected = new[] { 0, 2 }.SelectMany(tier => hunt.PersonalTiers[tier].rewards!).Select(reward => (reward.rewardType, reward.itemId)).Order().ToList();

        Travel(days: 1);                                          // it ended half a day ago
        List<LiveEvent> ended = [];
        Events.GetEndedEvents(ended);
        Assert.Contains(ended, one => one.Id == hunt.Id);
        Assert.Empty(Letters(hunt));
        // Several refreshes follow the end, and all of them together may bring only one letter.
        for (var i = 0; i < 3; i++) Travel(days: 10);
        Assert.Equal(expected, Assert.Single(Letters(hunt)).rewards!.Select(reward => (reward.rewardType, reward.itemId)).Order());
        Travel(days: 10);
        Assert.DoesNotContain(device.Data.liveEventsData, one => one.id == hunt.Id);
        // An event that has left the save has a score of 0, even if it is asked for with an old
        // object.
        Assert.Equal(0, Events.GetScores(hunt).Points);
    }

    [Fact]
    public void A_clock_set_far_ahead_and_back_brings_the_event_but_no_prize_again()
    {
        var hunt = Hunt;
        Earn(hunt, hunt.PersonalTiers[1].target);
        Assert.NotNull(Claim(hunt, 0));
        // Far ahead, the letter pays tier 1 and the event leaves the save. Back again, the event
        // returns with its points, so its progress must not be lost with it.
        Travel(days: 40);
        Assert.DoesNotContain(device.Data.liveEventsData, one => one.id == hunt.Id);
        Travel(days: -40);
        Assert.Equal((hunt.Id, hunt.PersonalTiers[1].target), (Hunt.Id, Events.GetScores(Hunt).Points));
        Earn(Hunt, hunt.PersonalTiers[2].target);
        // Tier 0 was claimed by hand and tier 1 paid by letter, so only the newly reached tier 2
        // pays.
        Assert.Equal((false, false, true), (Claim(Hunt, 0) != null, Claim(Hunt, 1) != null, Claim(Hunt, 2) != null));
        Assert.Single(Letters(hunt));

        // Tier 3 is reached but not claimed, which gives the second letter something to bring.
        Earn(Hunt, hunt.PersonalTiers[3].target);
        Travel(days: 3);
        Assert.Equal(2, Letters(hunt).Count);                     // only rewards that were reached after the first letter and not claimed
    }

    [Fact]
    public void The_rank_of_a_tournament_comes_by_letter_with_its_prizes()
    {
        var tournament = Tournament;
        // Enough points for rank 1, as the letter confirms below.
        Earn(tournament, 10_000);
        Travel(days: 10);
        device.Pass(5);
        var letter = Assert.Single(device.Data.msgCache, message => message.type == ArenaMessage.Types.LeagueEnded);
        Assert.Equal((tournament.Id, 1, true, false), (letter.cycle, letter.score.rank, letter.suppressLiveEventAndTournamentPoints, letter.isClaimed));
        Assert.Equal(tournament.RewardsForRank(1), letter.Rewards);
        device.Do(() => device.Get<InboxRewardClaimer>().Claim(letter)).Pass(1);
        Assert.True(letter.isClaimed);
        // Restarting after the claim must not bring the letter again.
        device.Start().Pass(5);
        Assert.Single(device.Data.msgCache, message => message.type == ArenaMessage.Types.LeagueEnded);
    }

    /// The booster is identified by the event's number, so it can arrive after the event has ended.
    [Theory]
    [InlineData(0)]
    [InlineData(5)]
    public void A_booster_opens_the_second_row_whenever_it_arrives(int daysLate)
    {
        var hunt = Hunt;
        Assert.True(hunt.HasValidPaidTier);
        Earn(hunt, hunt.PersonalTiers[1].target);
        if (daysLate > 0) Travel(daysLate);
        // The pass names its event by `numericId`. With an amount of 2 it also doubles the
        // rewards, as checked below.
        device.Do(() => device.Player!.CollectReward(new(RewardType.LiveEventPremiumPass, 2, hunt.Data.numericId), new("Shop")));
        // Read from the save, since the event may have ended and would then not be found among the
        // running ones.
        var progress = device.Data.liveEventsProgress.Single(one => one.EventId == hunt.Id);
        Assert.Equal((PremiumTier, true, 2), (progress.UnlockedRewardTrack, progress.HasDoubleRewards, progress.GetUnclaimedCount(PremiumTier)));

        if (daysLate == 0)
        {
            Assert.Equal(2 * hunt.PaidPersonalTiers[0].rewards![0].amount, Assert.Single(Claim(hunt, 0, PremiumTier)!).amount);
            return;
        }
        device.Run(() => Events.Refresh());
        // The first letter paid the free tiers after the end. The pass then opens two more prizes,
        // which come in a letter of their own.
        Assert.Equal(2, Letters(hunt).Count);
        Assert.Equal(0, progress.UnclaimedCount);
    }

    [Fact]
    public void The_list_follows_the_clock_and_the_language_but_asks_once_an_hour()
    {
        var first = Hunt;
        device.Run(() => Events.Refresh());
        // A second refresh within the hour keeps the same object, so the list wasn't built again.
        Assert.Same(first, Hunt);
        sky.Clock.Now = sky.Clock.Now.AddHours(-30);              // before the last update
        device.Run(() => Events.Refresh());
        // Searched by id alone, because 30 hours before Monday noon the hunt need not be live.
        Assert.NotSame(first, Events.AllLiveEvents.FirstOrDefault(one => one.Id == first.Id));
        // One entry for the data and one for the progress: loading the event again must not add a
        // second of either.
        Assert.Equal(2, device.Data.liveEventsData.Count(one => one.id == first.Id) + device.Data.liveEventsProgress.Count(one => one.EventId == first.Id));
    }

    /// For example because the language has changed.
    [Fact]
    public void An_event_that_only_reads_otherwise_is_no_news_again()
    {
        Hunt.DidShowDialog = true;
        // The stored name is changed to stand for another language. Two hours later the list is
        // loaded again, which must replace the name but keep that the dialog was shown.
        device.Data.liveEventsData.Single(one => one.id == Hunt.Id).name = "Jagd";
        sky.Clock.Now = sky.Clock.Now.AddHours(2);
        device.Run(() => Events.Refresh());
        Assert.NotEqual("Jagd", device.Data.liveEventsData.Single(one => one.id == Hunt.Id).name);
        Assert.True(Hunt.DidShowDialog);
    }

    /// <summary>
    /// Fails unless exactly one event matches. Guild events are left out, so that one with the same
    /// mission can't be mistaken for the player's own.
    /// </summary>
    LiveEvent Running(MissionType missionType) => Events.AllLiveEvents.Single(one => one.MissionType == missionType && one.IsLive && !one.IsGuildEvent);

    void Earn(LiveEvent liveEvent, int points) => device.Run(() => Events.AddEventPoints(liveEvent, points, "Test"));

    /// <summary>
    /// Returns null if nothing was paid. The result is carried out of the action through `taken`.
    /// </summary>
    IReadOnlyList<PlayerReward>? Claim(LiveEvent liveEvent, int tier, BattlePassTierRewardType track = FreeTier)
    {
        IReadOnlyList<PlayerReward>? taken = null;
        device.Do(() => taken = Events.ClaimRewards(liveEvent, tier, track));
        return taken;
    }

    /// <summary>
    /// Compares only the beginning of the key, so that further letters for the same event are found
    /// too.
    /// </summary>
    List<ArenaMessage> Letters(LiveEvent liveEvent) => device.Data.msgCache.FindAll(message => message.key!.StartsWith($"live_event_pass_ended.{liveEvent.Id}"));

    void Travel(int days)
    {
        sky.Clock.Now = sky.Clock.Now.AddDays(days);
        device.Run(() => Events.Refresh());
        device.Pass(1);
    }

    /// Raises the player to the level that unlocks live events.
    void Grow()
    {
        // The level must be set before the login and the refresh, so that the events are loaded
        // for a player who has unlocked them.
        device.Do(() => device.Data.level = 30);
        device.Run(() => device.Backend.Login(device.Player!));
        device.Run(() => Events.Refresh());
    }
}
