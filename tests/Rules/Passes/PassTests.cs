/*
 * Checks the seasonal passes: when their cycles run, what points and tracks pay out, which quests
 * and offers appear, and what remains after the clock moves. Most tests build a PassPlayer, add
 * points or a paid track, then move time with Return or by setting the clock themselves. They
 * judge by the purse, the letters and the state of the battle pass. Deeds must come before Claim
 * where a quest needs work done, because Claim gains points only from what is already finished.
 */
using Engine;
using Game.Empire;
using Game.Missions;
using Game.Passes;
using Game.Rewards;
using Infrastructure.Clocks;
using Infrastructure.Signals;
using Tests.Players;
using Xunit;
using static Game.Passes.BattlePassTierRewardType;
using static Game.Passes.PassType;

namespace Tests.Passes;

/// <summary>
/// The battle pass tests share one scale: level 1 is open at 100 points, level 2 at 200, and level
/// 3, the last normal one, at 300. A free level pays 10 gold, unless a test puts in a reward of its
/// own.
/// </summary>
public sealed class PassTests
{
    static readonly TimeSpan day = TimeSpan.FromDays(1);

    /// The dragon pass, whose cycle 5 ended on 29 January 2024 after 28 days.
    [Theory]
    [InlineData("2020-06-01", "2024-01-01", "2024-01-29", 5)]
    [InlineData("2024-01-28 23:59", "2024-01-01", "2024-01-29", 5)]
    [InlineData("2024-01-29", "2024-02-12", "2024-03-11", 6)]
    [InlineData("2024-02-12", "2024-02-12", "2024-03-11", 6)]
    [InlineData("2024-03-12", "2024-03-25", "2024-04-22", 7)]
    [InlineData("2024-11-04 00:30", "2024-10-21", "2024-11-18", 12)]
    public void Cycles_follow_from_one_of_them(string now, string start, string end, int number)
    {
        // The anchor fixes one known cycle, and the others are counted from it. The cases show
        // starts 42 days apart: 28 days of play and 14 of rest. Cycle 12 is seven steps after
        // cycle 5, so it begins 294 days after 1 January, on 21 October.
        var pass = new PassPrimaryConfigObject
        {
            PassType = DragonPass,
            MissionPointsIcon = "",
            PremiumPassIcon = "",
            ElitePassIcon = "",
            LengthInDays = 28,
            AnchorCycleEndDay = 29,
            AnchorCycleEndMonth = 1,
            AnchorCycleEndYear = 2024,
            AnchorCycleNumber = 5,
        };
        // The end belongs to the next cycle: at 23:59 on 28 January the answer is cycle 5, and at
        // midnight it is cycle 6, though that starts only on 12 February. A date long before the
        // anchor still gives the anchor cycle.
        Assert.Equal(new(DateTime.Parse(start), DateTime.Parse(end), number), pass.CalculateCurrentCycleData(DateTime.Parse(now)));
    }

    [Fact]
    public void On_every_day_of_two_years_two_passes_run()
    {
        using var home = new Household(new(), content: RealContent.Tables);
        var passes = home.Get<PassConfigurationsHolder>().PassConfigurations;
        // During a rest the calculation returns the coming cycle, so a pass runs only if its start
        // is not after now. The loop looks at noon of each day from 1 March 2026 to the end of
        // 2027.
        for (var now = new DateTime(2026, 3, 1, 12, 0, 0); now.Year < 2028; now += day) Assert.Equal(2, passes.Count(pass => pass.CalculateCurrentCycleData(now).Start <= now));
    }

    [Fact]
    public void Each_prize_comes_once_and_a_better_track_brings_what_it_had_for_earlier_levels()
    {
        using var player = new PassPlayer();
        var (gold, diamonds, wood) = player.Purse;
        player.Battle.AddBattlePassPoints(250);
        // 250 points reach level 2, and without a paid track only the free rewards of levels 1 and
        // 2 are ready.
        Assert.Equal((2, 2), (player.Battle.GetCurrentLevel().Level, player.Battle.CountRewardsReadyToCollect()));

        // Only the first of these four calls pays. The second repeats it, the third asks for a
        // track the player lacks, and the fourth for a level that begins at 300 points. Hence 10
        // gold and nothing else.
        player.Prizes.HandleSingleRewardCollection(BattlePass, 1, FreeTier);
        player.Prizes.HandleSingleRewardCollection(BattlePass, 1, FreeTier);
        player.Prizes.HandleSingleRewardCollection(BattlePass, 2, PremiumTier);
        player.Prizes.HandleSingleRewardCollection(BattlePass, 3, FreeTier);
        Assert.Equal((gold + 10, diamonds, wood), player.Purse);

        // The elite pass opens the premium track as well, also for levels already passed. The
        // first collection brings the free gold of level 2 and the paid rewards of levels 1 and 2;
        // the second must add nothing.
        Give(player, RewardType.ElitePass);
        player.Prizes.CollectAllEligibleRewards(BattlePass);
        player.Prizes.CollectAllEligibleRewards(BattlePass);
        Assert.Equal((gold + 20, diamonds + 2, wood + 2), player.Purse);
        Assert.False(player.Battle.HasRewardsToCollect());

        // A smaller pass must not lower a larger one: the state stays Elite.
        Give(player, RewardType.PremiumPass);                     // given after the end of the season
        Assert.Equal(PassSubscriptionState.Elite, player.Battle.SubscriptionState);
    }

    /// With 250 points, the rewards of levels 1 and 2 are available. Diamonds are on the premium track.
    [Theory]
    [InlineData(RewardType.gold, true, false, true)]
    [InlineData(RewardType.diamond, true, true, false)]
    [InlineData(RewardType.diamond, false, false, false)]
    [InlineData(RewardType.diamond, false, true, true)]
    [InlineData(RewardType.hero, false, true, false)]
    public void A_pass_tells_what_can_still_be_had(RewardType wanted, bool isReached, bool onAnyTrack, bool expected)
    {
        // This player has no paid track, so diamonds are found only when onAnyTrack is true. A
        // hero is on no track within reach of the search, so the answer is false even then.
        using var player = new PassPlayer();
        player.Battle.AddBattlePassPoints(250);
        Assert.Equal(expected, player.Battle.HasMatchingFutureRewards(reward => reward.rewardType == wanted, isReached, onAnyTrack));
    }

    [Fact]
    public void The_last_level_comes_again_and_again()
    {
        using var player = new PassPlayer();
        var gold = player.Purse.Gold;
        player.Battle.AddBattlePassPoints(550);                   // the last normal level begins at 300 points
        // Beyond 300 points each further 100 fill the final tier once more. 550 points hold two
        // such rounds: they pay 2 x 10 gold and use up 200 points, which leaves 350. The gold
        // comes although the call names the premium tier.
        player.Prizes.CollectRewardsOfTiers(BattlePass, PremiumTier);
        Assert.Equal((gold + 20, 350), (player.Purse.Gold, player.Battle.CalculatedCycleScore));
        Assert.Equal(3, player.Battle.GetCurrentLevel().Level);

        // 350 + 50 = 400 fills one more round. Collecting it by its level number takes 100 points
        // off again and leaves 300.
        player.Battle.AddBattlePassPoints(50);
        Assert.True(player.Battle.GetCurrentLevel().IsFinalTier);
        player.Prizes.HandleSingleRewardCollection(BattlePass, player.Battle.GetCurrentLevel().Level, FreeTier);
        Assert.Equal((gold + 30, 300), (player.Purse.Gold, player.Battle.CalculatedCycleScore));

        // A loss larger than the total stops at zero.
        player.Battle.AddBattlePassPoints(-10_000);
        Assert.Equal(0, player.Battle.CurrentCycleProgress!.totalPointsGained);
    }

    [Fact]
    public void Who_stays_away_finds_one_letter_for_each_pass()
    {
        using var player = new PassPlayer();
        foreach (var pass in (PassType[])[BattlePass, DragonPass])
        {
            player[pass].AddBattlePassPoints(550);
            player[pass].CollectPass(isElite: true);
        }
        // Level 1 of the free track is taken by hand, so the letter must leave it out. Its 40 gold
        // are levels 2 and 3 and two rounds of the final tier, 10 each.
        player.Prizes.HandleSingleRewardCollection(BattlePass, 1, FreeTier);
        player.Return(day * 90);
        // The second absence ends further seasons in which nothing was earned, so it must not add
        // a letter.
        player.Return(day * 90);

        Assert.Equal(["pass_ended_5", "pass_ended_DragonPass_5"], player.Letters.Select(message => message.key).Order());
        Assert.Equal(["diamond 0 x 5", "gold 0 x 40", "item 1073 x 4"], player.Letters.Single(message => message.key == "pass_ended_5").Rewards.Select(reward => $"{reward}").Order());
        Assert.Equal((11, 0, PassSubscriptionState.Free), (player.Battle.GetCycleNumber(), player.Battle.CalculatedCycleScore, player.Battle.SubscriptionState));
        // The record of the finished season is removed from the save once its rewards have gone
        // out.
        Assert.DoesNotContain(5, player.Home.Player.data.GetPassSaveData(BattlePass).perCycleData.Keys);
    }

    [Fact]
    public void A_season_begins_even_if_somebody_who_hears_of_the_last_ones_end_fails()
    {
        using var player = new PassPlayer();
        var signals = player.Home.Get<IProjectContextSignalBus>();
        // Fire is called below without a catch, so an exception that escaped from this subscriber
        // would fail the test before the season number is read.
        signals.Subscribe<BattlePassCycleEndedSignal>(_ => throw new InvalidOperationException("Broken on purpose"));
        player.Home.Clock.Now += day * 30;
        signals.Fire(new ClockSetBackSignal());                   // all passes check the clock
        Assert.Equal(6, player.Battle.GetCycleNumber());
    }

    [Fact]
    public void Quests_stay_done_after_a_restart_even_if_somebody_who_hears_of_new_ones_fails()
    {
        using var player = new PassPlayer();
        var signals = player.Home.Get<IProjectContextSignalBus>();
        signals.Subscribe<BattlePassMissionsChangedSignal>(_ => throw new InvalidOperationException("Broken on purpose"));
        player.Home.Clock.Now += day * 30;
        signals.Fire(new ClockSetBackSignal());                   // all passes check the clock
        Deeds(player);
        // The new season's quests must work although their announcement failed. The same deeds
        // after a restart then bring 0, which shows that the claims were kept with the save.
        Assert.Equal(100, Claim(player));
        player.Return(TimeSpan.FromMinutes(1));
        Deeds(player);
        Assert.Equal(0, Claim(player));
    }

    [Fact]
    public void A_wrong_clock_takes_nothing_away()
    {
        using var player = new PassPlayer();
        player.Battle.AddBattlePassPoints(120);
        player.Battle.CollectPass(isElite: false);
        // Going back 30 days lands in season 4, which has its own empty score. The points and the
        // pass of season 5 must be kept aside meanwhile.
        player.Return(day * -30);
        Assert.Equal((4, 0), (player.Battle.GetCycleNumber(), player.Battle.CalculatedCycleScore));
        player.Battle.AddBattlePassPoints(100);

        player.Return(day * 30);
        Assert.Equal((5, 120, PassSubscriptionState.Premium), (player.Battle.GetCycleNumber(), player.Battle.CalculatedCycleScore, player.Battle.SubscriptionState));
        // Only season 4 has ended by now, and its 100 points earned a letter. Season 5 continues
        // with its 120 points and its pass.
        Assert.Equal(["pass_ended_4"], player.Letters.Select(message => message.key));

        player.Return(day * 90);
        player.Return(day * -90);
        // The trip 90 days ahead closed season 5. Its points and pass are there again on return,
        // but level 1 has been settled and must not be paid twice.
        Assert.Equal((5, 120, PassSubscriptionState.Premium, 0), (player.Battle.GetCycleNumber(), player.Battle.CalculatedCycleScore, player.Battle.SubscriptionState, player.Battle.CountRewardsReadyToCollect()));

        // 120 + 100 = 220 points reach level 2. The second letter for season 5 therefore holds
        // only that level: 10 gold and one diamond. Its key ends in _2 to differ from the first.
        player.Battle.AddBattlePassPoints(100);
        player.Return(day * 30);
        Assert.Equal(["diamond 0 x 1", "gold 0 x 10"], player.Letters.Single(message => message.key == "pass_ended_5_2").Rewards.Select(reward => $"{reward}"));
    }

    [Fact]
    public void A_clock_that_is_put_right_while_the_game_is_open_brings_the_season_back()
    {
        using var player = new PassPlayer();
        // Declared after the player, the simulation is disposed before the home it was created
        // from.
        using var kingdom = player.Home.Create<KingdomSimulation>();
        kingdom.Initialize();
        player.Battle.AddBattlePassPoints(120);
        foreach (var days in (int[])[30, -30])
        {
            player.Home.Clock.Now += day * days;
            // Five steps make 1.5 seconds of play. No signal is fired by hand here, so the running
            // game itself has to notice the changed clock, first forwards and then back.
            for (var frame = 0; frame < 5; frame++) player.Home.Get<FrameLoop>().Step(.3f);
        }
        Assert.Equal((5, 120), (player.Battle.GetCycleNumber(), player.Battle.CalculatedCycleScore));
    }

    [Fact]
    public void Quests_come_anew_each_day_and_those_of_a_paid_track_wait_for_it()
    {
        using var player = new PassPlayer();
        Deeds(player);
        Assert.True(player.Battle.HasUnclaimedMissions);
        Assert.Equal(100, Claim(player));                         // the free reward and that of the first day
        Assert.False(player.Battle.HasUnclaimedMissions);
        Assert.Equal(0, Claim(player));

        player.Return(TimeSpan.FromHours(5));
        Assert.Equal(0, Claim(player));
        // Five hours have passed and seven are left, so the day changes twelve hours after the
        // start. The next eight hours cross that border.
        Assert.Equal(7 * 3600, player.Battle.GetMissionsRemainingSeconds(SideQuestType.BattlePassDaily));
        player.Return(TimeSpan.FromHours(8));
        Assert.Equal(50, Claim(player));                          // the reward of the second day
        player.Battle.CollectPass(isElite: false);
        Deeds(player);
        // The pass opens a further quest, so the same deeds now bring 50 for the free one, which
        // is new today, and 50 for the paid one.
        Assert.Equal(100, Claim(player));
        Assert.Equal((9, 28), player.Battle.GetMissionsBracketProgress(SideQuestType.BattlePassDaily));
    }

    [Fact]
    public void A_bonus_that_no_letter_brings_waits_until_the_clock_is_right_again()
    {
        using var player = new PassPlayer();
        player.Battle.AddBattlePassPoints(300);
        player.Battle.CollectPass(isElite: true);
        player.Return(day * 30);
        // Closing a season settles what its letter carries. A bonus is left out of the letter, so
        // it must stay open; marked as collected, it would be lost and the percentage would remain
        // 0.
        player.Return(day * -30);
        player.Prizes.HandleSingleRewardCollection(BattlePass, 3, EliteTier);
        Assert.Equal(5, player.Battle.ExtraXpMultiplierPercent);
    }

    [Theory]
    [InlineData(-30)]
    [InlineData(60)]
    public void A_clock_that_leads_through_another_season_brings_no_quest_twice(int days)
    {
        using var player = new PassPlayer();
        Deeds(player);
        Assert.Equal(100, Claim(player));
        player.Return(day * days);
        Deeds(player);
        Assert.Equal(100, Claim(player));
        // Back on the first day, the quests claimed there must still count as done, whichever
        // season was visited in between. One day later they are new and bring 100 again.
        player.Return(day * -days);
        Deeds(player);
        Assert.Equal(0, Claim(player));
        player.Return(day);
        Deeds(player);
        Assert.Equal(100, Claim(player));
    }

    [Fact]
    public void A_pass_sells_what_the_player_lacks_until_its_end()
    {
        using var player = new PassPlayer();
        Assert.Equal(["client.battlepass.10", "client.battlepass.elite.25"], Offers());
        Assert.All(player.Battle.GetCurrentlyRelevantOffers(), offer => Assert.Equal(player.Battle.GetCycleStartEndTimes().End, offer.endTime));
        player.Battle.CollectPass(isElite: false);
        // The owner of the premium pass is offered only the step up to elite, no longer the two
        // full passes.
        Assert.Equal(["client.battlepass.upgrade.15"], Offers());
        Assert.False(player.Battle.ShouldPassOfferBeActive("client.battlepass.10"));
        player.Battle.CollectPass(isElite: true);
        Assert.Empty(Offers());
        Assert.Empty(player[ForgePass].GetCurrentlyRelevantOffers());       // it is inactive while the dragon pass runs

        // The query runs anew at each call, so it reflects the pass held at that moment.
        IEnumerable<string?> Offers() => player.Battle.GetCurrentlyRelevantOffers().Select(offer => offer.id);
    }

    [Fact]
    public void A_pass_that_is_taken_back_leaves_what_was_collected()
    {
        using var player = new PassPlayer();
        player.Battle.AddBattlePassPoints(250);
        Give(player, RewardType.PremiumPass);
        player.Prizes.HandleSingleRewardCollection(BattlePass, 1, PremiumTier);
        // Taken after the premium reward of level 1, so the comparison shows both that the refund
        // leaves that reward alone and that level 2 of the lost track pays nothing. The two
        // rewards still ready are the free ones.
        var currencyPanel = player.Purse;
        player.Home.Player.RefundReward(new(RewardType.PremiumPass, 1));
        player.Prizes.HandleSingleRewardCollection(BattlePass, 2, PremiumTier);
        Assert.Equal((currencyPanel, 2), (player.Purse, player.Battle.CountRewardsReadyToCollect()));
    }

    [Fact]
    public void Whoever_hears_of_a_bonus_that_was_taken_finds_it_there()
    {
        using var player = new PassPlayer();
        player.Battle.AddBattlePassPoints(300);
        player.Battle.CollectPass(isElite: true);
        var percent = 0;
        // The percentage is read inside the signal. Were the signal fired before the bonus is
        // stored, this would see 0.
        player.Home.Get<IProjectContextSignalBus>().Subscribe<BattlePassDataChangedSignal>(_ => percent = player.Battle.ExtraXpMultiplierPercent);
        player.Prizes.HandleSingleRewardCollection(BattlePass, 3, EliteTier, isShown: false);
        Assert.Equal(5, percent);
    }

    [Fact]
    public void A_season_may_begin_with_a_gift()
    {
        using var player = new PassPlayer(bonus: new(5, TiersToSkip: 2, PremiumGiveaway: true));
        player.Battle.AddBattlePassPoints(30);
        player.Return(day);
        // Two skipped levels are worth 200 points, added once to the 30 earned. The gift is for
        // season 5 only, so the next season begins at 0.
        Assert.Equal((230, PassSubscriptionState.Premium), (player.Battle.CalculatedCycleScore, player.Battle.SubscriptionState));
        player.Return(day * 28);
        Assert.Equal(0, player.Battle.CalculatedCycleScore);
    }

    [Fact]
    public void An_anvil_and_a_chest_give_all_that_they_hold()
    {
        using var player = new PassPlayer(free: PlayerReward.PlayerAnvilReward(Game.Characters.ObjectRarity.Epic, 2, amount: 3));
        var artifacts = player.Home.Player.data.artifacts.Count;
        player.Battle.AddBattlePassPoints(100);
        player.Prizes.HandleSingleRewardCollection(BattlePass, 1, FreeTier, isShown: false);
        Assert.Equal(artifacts + 3, player.Home.Player.data.artifacts.Count);
    }

    /// <summary>
    /// Takes the way of a reward, not of CollectPass. The last number of the reward tells which
    /// pass the track belongs to.
    /// </summary>
    static void Give(PassPlayer player, RewardType track) => player.Home.Player.CollectReward(new(track, 1, (int)BattlePass), new("test"));

    /// <summary>
    /// Reports five of each deed. That is enough for the quests used here, but points come only
    /// with Claim.
    /// </summary>
    static void Deeds(PassPlayer player)
    {
        foreach (var type in (MissionType[])[MissionType.CountLootGold, MissionType.CountSellArtifacts])
            player.Home.Get<IPlayerSideQuestManager>().NotifyCountMission(new CountGenericMissionPayload(type, 5));
    }

    /// Tries to claim everything, and returns the points gained.
    static int Claim(PassPlayer player)
    {
        var before = player.Battle.CurrentCycleProgress!.totalPointsGained;
        // The list is copied first, since claiming may change the quests while they are being
        // walked through.
        foreach (var quest in player.Battle.QuestTypes.SelectMany(type => player.Home.Get<IPlayerSideQuestManager>().GetActiveSideQuests(type, [])).ToList())
            player.Home.Get<MissionRewardClaimer>().Claim(quest);
        return player.Battle.CurrentCycleProgress.totalPointsGained - before;
    }
}
