/*
 * Lets mini events begin, end and pay in a Household with a fake disk and a clock that the tests
 * set. A test usually begins an event with Win, lets time pass and then reads Running and Letters.
 * Time passes in an open game by moving home.Clock and stepping frames with Play, or in a closed
 * one with Return. Return replaces home, so managers and events fetched before it belong to a
 * closed game and must be fetched again.
 */
using Engine;
using Game.Campaign;
using Game.Characters;
using Game.Completion.Counts;
using Game.Dungeons;
using Game.Empire;
using Game.MiniEvents;
using Game.Missions;
using Game.Notifications;
using Game.Offers;
using Game.Players.Messages;
using Game.Players.Seasons;
using Game.Shop;
using Game.StaticData;
using Infrastructure.Signals;
using Tests.Battles;
using Tests.Players;
using Tests.Saves;
using Tests.Years;
using Xunit;

namespace Tests.MiniEvents;

/// Tests with the game's own content.
public sealed class MiniEventTests : IDisposable
{
    const string FirstStage = "CampaignStage-E01-S08";

    FakeDisk disk = new();
    Household home;
    /// <summary>
    /// Only Return reads this. A test that exchanges it has to call Return before the new content
    /// counts.
    /// </summary>
    GameStaticDataContainer content = RealContent.Tables;

    public MiniEventTests()
    {
        // The day lies in May, before the summer events that some tests travel to.
        home = new(disk, new DateTime(2026, 5, 10, 12, 0, 0), RealContent.Tables);
        home.Recruit(RealContent.IdOf("pip"));                    // a save without heroes isn't written
    }

    /// <summary>
    /// Asks the present household each time, so it stays right after Return.
    /// </summary>
    IReadOnlyList<SideQuestType> Running => [.. home.Get<IMiniEventsManager>().ActiveEventsViewModels.Select(one => one.Type)];
    string[] Letters => [.. home.Get<PlayerMessagesManager>().Messages.Select(message => message.key!).Where(key => key.StartsWith("finalize_mini_event_"))];

    public void Dispose() => home.Dispose();

    [Fact]
    public void One_follows_the_other_and_what_was_earned_comes_by_letter()
    {
        Win(FirstStage);
        // The second win isn't the first of its stage any more and must not begin a second event.
        Win(FirstStage);
        Assert.Equal([SideQuestType.MiniEventStarter], Running);

        home.Player.data.level = 19;                              // dragons are unlocked, but their event waits until this one is over
        Return(days: 1);
        Assert.Equal([SideQuestType.MiniEventStarter], Running);
        // This earns something in the first event that nobody claims, which is why a letter comes
        // at its end.
        home.Get<IPlayerSideQuestManager>().PlayerPerformedSummon(4);
        // Six days have now passed since the start: the first event is over, and the dragons that
        // waited for it begin.
        Return(days: 5);
        Assert.Equal([SideQuestType.MiniEventDragons], Running);
        Assert.Equal(["finalize_mini_event_MiniEventStarter"], Letters);
        Return(days: 5);
        Assert.Empty(Running);
        Assert.Single(Letters);                                   // no letter for the second one, since nothing was earned
    }

    /// <summary>
    /// The event ends while the game is closed, or while it is open, or its great prize has been
    /// claimed already. Only the last case has no news.
    /// </summary>
    [Theory]
    [InlineData(false, false, "“First steps” is over")]
    [InlineData(true, false, "“First steps” is over")]
    [InlineData(false, true, null)]
    public void Whoever_has_not_won_the_great_prize_is_told_of_its_end(bool isAway, bool hasWon, string? news)
    {
        Win(FirstStage);
        var one = home.Get<IMiniEventsManager>().ActiveEventsViewModels[0];
        if (hasWon) one.DidClaimCompleteAllMissions = true;
        else if (isAway) Return(days: 5);
        else
        {
            home.Clock.Now = home.Clock.Now.AddDays(5);
            // Ends the event directly, without waiting for a frame to notice the time.
            home.Get<IMiniEventsManager>().EndMiniEvent(one);
        }
        List<string> toasts = [];
        // Subscribes only now because Return may have replaced the household and its signal bus.
        // The news therefore has to come during the frames that follow, not at the moment the
        // event ends.
        home.Get<IProjectContextSignalBus>().Subscribe<PresentSimpleNotificationSignal>(toast => toasts.Add(toast.title));
        home.Clock.Now = home.Clock.Now.AddSeconds(1);
        Play();
        Assert.Equal(news is null ? [] : [news], toasts);
    }

    /// The player wins four battles in a quarter of an hour.
    [Fact]
    public void Three_short_evenings_are_enough_for_the_first_steps()
    {
        // Four wins a day for three evenings make twelve, and these have to suffice for all quests
        // and the great prize.
        using var player = new Lord(PlayStyle.Casual with { WinsADay = 4 });
        for (var evening = 0; evening < 3; evening++) player.Live();
        player.Manor.Start();
        using var opened = player.Manor.Enter();
        Assert.True(player.Data.MiniEventSaveDatas[SideQuestType.MiniEventStarter].didClaimCompleteAllMissions);
    }

    /// Progress beyond the first goal counts for the next one.
    [Fact]
    public void A_quest_goes_on_to_its_next_goal()
    {
        Win(FirstStage);
        var quests = home.Get<IPlayerSideQuestManager>();
        var quest = quests.GetActiveSideQuests(SideQuestType.MiniEventStarter, []).Find(quest => quest.questID == MissionType.WinCampaignStage)!;
        // Two wins more than the goal needs. Claiming uses up the goal and raises the level to 1,
        // with the 2 left over as progress.
        Do(quest.targetValue + 2);
        Assert.NotNull(home.Get<MissionRewardClaimer>().Claim(quest));
        Assert.Equal((1, 2), (quest.level, quests.GetMissionCurrentProgress(quest)));
        // The targetValue is read anew and is now that of the next goal. With 2 already there, the
        // progress is 2 + target - 3, one short of it; the single win after that completes the
        // quest.
        Do(quest.targetValue - 3);
        Assert.Equal(QuestStatus.InProgress, quest.status);
        Do(1);
        Assert.Equal(QuestStatus.Completed, quest.status);

        void Do(int times)
        {
            for (; times > 0; times--) quests.PlayerCompletedStage(default, FirstStage);
        }
    }

    [Fact]
    public void The_first_steps_of_a_player_count_and_later_events_begin_with_what_is_done_from_then_on()
    {
        var battle = new Board("A.bcd");
        // Records three defeated enemies, b, c and d, which each call of the local Play reports
        // once.
        battle.StatsOf('A').EnemiesKilledRecords.AddRange("bcd".Select(enemy => new Statistics.Record(battle[enemy], null, 1, false)));
        Play();
        Return(days: 1);
        Play();
        Win(FirstStage);
        // Two rounds of 4 wins make 8, and two of 3 enemies make 6. Both rounds came before the
        // win that begins the event, so progress from before it has to count here.
        Assert.Equal([8, 6], Done(SideQuestType.MiniEventStarter));

        home.Player.data.level = 19;
        Return(days: 1);
        Return(days: 5);
        // The same 8 wins don't count for the dragons, whose quest begins at 0.
        Assert.Equal([0], Done(SideQuestType.MiniEventDragons));

        // Hides the class's method of the same name within this test: it reports wins and a battle
        // and steps no frames.
        void Play()
        {
            var quests = home.Get<IPlayerSideQuestManager>();
            for (var times = 0; times < 4; times++) quests.PlayerCompletedStage(default, FirstStage);
            quests.NotifyCountMission(new CountMissionBattleQueryPayload(new BattleStatisticsQuery(battle.Battle.BattleInfo), default, IsArena: false));
        }

        int[] Done(SideQuestType questType)
        {
            var quests = home.Get<IPlayerSideQuestManager>();
            // Ordered by questID so that the results can be compared by position, wins before
            // enemies. An event that has only one of the two quests gives a single number.
            return [.. from quest in quests.GetActiveSideQuests(questType, [])
                       where quest.questID is MissionType.WinCampaignStage or MissionType.CountDefeatEnemies
                       orderby quest.questID select quests.GetMissionCurrentProgress(quest)];
        }
    }

    /// Two of its quests need a dragon, and getting one from eggs can take weeks.
    [Fact]
    public void The_dragons_bring_one_that_fights()
    {
        Win(FirstStage);
        home.Player.data.level = 19;
        Return(days: 1);
        // By now the first event has run out, so that the dragons are the ones running.
        Return(days: 5);
        var quests = home.Get<IPlayerSideQuestManager>();
        var quest = quests.GetActiveSideQuests(SideQuestType.MiniEventDragons, []).Find(quest => quest.questID == MissionType.WinCampaignStage)!;
        for (var times = 0; times < quest.targetValue; times++) quests.PlayerCompletedStage(default, FirstStage);
        home.Get<MissionRewardClaimer>().Claim(quest);
        // The reward of this one quest has to bring enough shards for the dragon at once.
        Assert.True(home.Get<IPlayerShardsManager>().HasEnoughShardsToPurchase(RealContent.IdOf("dust")));
    }

    [Fact]
    public void The_prize_for_all_quests_comes_once_and_ends_it()
    {
        Win(FirstStage);
        var one = Assert.Single(home.Get<IMiniEventsManager>().ActiveEventsViewModels);
        var claims = home.Get<MissionRewardClaimer>();
        // Null means that nothing was claimed, here because quests are still open. After the prize
        // has been given, the same call returns null again.
        Assert.Null(claims.ClaimAll(one.Type, one));
        foreach (var quest in home.Get<IPlayerSideQuestManager>().GetActiveSideQuests(one.Type, [])) quest.status = QuestStatus.Claimed;
        Assert.NotNull(claims.ClaimAll(one.Type, one));
        Assert.Null(claims.ClaimAll(one.Type, one));
        Assert.Empty(Running);
        Return(days: 10);
        // The prize was taken by hand, so the end of the event must not send it a second time.
        Assert.Empty(Letters);
    }

    [Fact]
    public void The_prize_for_all_quests_comes_by_letter_even_if_somebody_who_hears_of_it_fails()
    {
        Win(FirstStage);
        var one = Assert.Single(home.Get<IMiniEventsManager>().ActiveEventsViewModels);
        // Marks all quests as claimed but leaves the great prize, which the end of the event then
        // has to send.
        foreach (var quest in home.Get<IPlayerSideQuestManager>().GetActiveSideQuests(one.Type, [])) quest.status = QuestStatus.Claimed;
        // The failing listener must not keep the letter from being written, or the prize would be
        // lost.
        home.Get<IProjectContextSignalBus>().Subscribe<MiniEventAllMissionsClaimedSignal>(_ => throw new InvalidOperationException("Broken on purpose"));
        home.Clock.Now = home.Clock.Now.AddDays(5);
        home.Get<IMiniEventsManager>().EndMiniEvent(one);
        Assert.Single(Letters);
    }

    [Fact]
    public void One_that_began_while_the_clock_stood_ahead_lasts_no_longer_than_others()
    {
        home.Clock.Now = home.Clock.Now.AddDays(365);
        Win(FirstStage);
        // The event began a year ahead, so its end lies a year too late as well. It has to go on
        // now but be gone four days later, instead of lasting for another year.
        Return(days: -365);
        Assert.Contains(SideQuestType.MiniEventStarter, Running);
        Return(days: 4);
        Assert.DoesNotContain(SideQuestType.MiniEventStarter, Running);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void One_that_a_clock_ahead_had_ended_goes_on_and_pays_nothing_twice(bool isAllDone)
    {
        Win(FirstStage);
        var quests = home.Get<IPlayerSideQuestManager>().GetActiveSideQuests(SideQuestType.MiniEventStarter, []);
        // Either the first quest alone is completed, or all are. None is claimed, so there is
        // something to pay by letter in both cases.
        foreach (var quest in isAllDone ? quests : [quests[0]]) quest.progress.status = QuestStatus.Completed;
        // Puts each quest on its last goal, since a completed earlier goal would only lead to the
        // next one.
        if (isAllDone) foreach (var quest in quests) quest.progress.level = home.Get<IPlayerSideQuestManager>().GetMissionBySideQuest(quest)!.Goals.Count - 1;
        Return(days: 10);
        // Another start after the end must not send the letter again.
        Return(days: 1);
        Assert.Single(Letters);
        // 10 + 1 - 11 leads back to the time of the start. An unfinished event runs again, but one
        // with all quests done stays closed because its prizes went out by letter.
        Return(days: -11);
        Assert.Equal(isAllDone ? [] : [SideQuestType.MiniEventStarter], Running);
        // What the letter paid must not be open for claiming in the resumed event.
        Assert.False(home.Get<IPlayerSideQuestManager>().HasUnclaimedRewards(SideQuestType.MiniEventStarter));
        Return(days: 10);
        // The event has ended a second time, still with only one letter.
        Assert.Single(Letters);
    }

    /// For example on a computer with an empty battery, until the time is corrected.
    [Theory, InlineData(false), InlineData(true)]
    public void A_clock_that_stands_behind_ends_none(bool isGameOpen)
    {
        Win(FirstStage);
        // Kept to compare the exact time: neither the way back nor the way forward may move the
        // end.
        var end = Assert.Single(home.Get<IMiniEventsManager>().ActiveEventsViewModels).End;
        Return(days: -20);
        if (isGameOpen)
        {
            // With the game open, the corrected time is noticed by a running frame; otherwise it
            // is there at the next start.
            home.Clock.Now = home.Clock.Now.AddDays(20);
            Play();
        }
        else Return(days: 20);
        Assert.Equal(end, Assert.Single(home.Get<IMiniEventsManager>().ActiveEventsViewModels).End);
    }

    [Fact]
    public void One_that_only_a_guessed_time_has_ended_goes_on_when_the_true_one_is_known()
    {
        Win(FirstStage);
        var lastCertainTime = home.Clock.Now;
        (home.Clock.Now, home.Clock.GuessedSince) = (lastCertainTime.AddDays(10), lastCertainTime);
        home.Get<IMiniEventsManager>().EndMiniEvent(home.Get<IMiniEventsManager>().ActiveEventsViewModels[0]);
        using (var kingdom = home.Create<KingdomSimulation>())
        using (var ahead = home.Create<MiniEventsManager>())
        {
            kingdom.Initialize();
            ahead.Initialize();
            Assert.Empty(ahead.ActiveEventsViewModels);
            (home.Clock.Now, home.Clock.GuessedSince) = (lastCertainTime, null);
            Play();
            Assert.Equal([SideQuestType.MiniEventStarter], ahead.ActiveEventsViewModels.Select(one => one.Type));
        }
        // The same has to hold after saving and starting again, not only in the open game.
        Return(until: lastCertainTime);
        Assert.Equal([SideQuestType.MiniEventStarter], Running);
    }

    [Fact]
    public void Each_sells_its_offer_once()
    {
        using var grown = GrownPlayer.AtHome(1);
        grown.Clock.Now = grown.Clock.Now.AddMinutes(1);
        _ = grown.Get<IOffersManager>().Refresh();
        var offer = Assert.Single(grown.Get<IMiniEventsManager>().ActiveEventsViewModels.First().OfferPanelViewModels);
        // Covers the price of 80, so that the first purchase can't fail for want of diamonds. The
        // balance is read after this.
        grown.Player.AddDiamonds(80);
        var (shop, diamonds) = (grown.Get<PurchaseService>(), grown.Player.diamonds);
        // Null stands for success. The second attempt has to fail because the offer is gone,
        // whatever is left of the diamonds.
        Assert.Null(shop.TryPurchase(offer.Offer));
        Assert.Equal(diamonds - 80, grown.Player.diamonds);
        Assert.Equal(PurchaseFailureReason.ProductUnavailable, shop.TryPurchase(offer.Offer));
    }

    [Fact]
    public void Its_offer_is_there_even_if_it_began_while_the_clock_was_ahead()
    {
        var (grown, now) = (GrownPlayer.Disk(1), home.Clock.Now.AddDays(1));
        // The first visit is 20 days ahead and the second at the right time. Both use the same
        // disk, and the save at the end of the first carries its state into the second.
        foreach (var days in (int[])[20, 0])
        {
            using var player = new Household(grown, now.AddDays(days), RealContent.Tables);
            _ = player.Get<IOffersManager>().Refresh();
            Assert.Single(player.Get<IMiniEventsManager>().ActiveEventsViewModels.First().OfferPanelViewModels);
            player.Saves.Save();
        }
    }

    /// Each year has another boss. An event that returns begins with new progress.
    [Fact]
    public void Seasons_bring_their_own_from_the_first_day_to_the_last()
    {
        content = WithSummerEvents("SolarTower2026", "Oasis2026");
        // Seasons open with this stage, so without it no seasonal event would begin.
        home.Player.data.GetSagaProgressData(default).GetStageProgress(RealContent.Tables.Milestones.SeasonUnlockStage).MarkAsCompleted(default);
        List<SideQuestType> seen = [];
        // Three years for two events, so that the first one returns in 2028 and can show whether
        // old progress is left.
        for (var year = 2026; year < 2029; year++)
        {
            Return(until: new(year, 6, 15, 12, 0, 0));
            var one = Assert.Single(home.Get<IMiniEventsManager>().ActiveEventsViewModels, one => one.SeasonalBossType != null);
            seen.Add(one.Type);
            Assert.True(one.ShowsStickerAlbum);
            Assert.True(home.Get<IPlayerSideQuestManager>().GetActiveSideQuests(one.Type, []).TrueForAll(quest => quest.progress is { level: 0, status: not QuestStatus.Claimed }));
            // Earns something, so that a letter is due at the end of this year's event.
            home.Get<IPlayerSideQuestManager>().PlayerPerformedSummon(10);
            var (boss, ladder) = (one.SeasonalBossType!.Value, home.Get<IRovuvodeProgressManager>());
            // The boss of 2026 is back in 2028, and its ladder has to begin at 0 although a level
            // was completed then.
            Assert.Equal(0, ladder.GetRovuvodeLevel(boss, default));
            ladder.CompleteRovuvodeLevel(boss, 0, new(), didUseAutoBattle: false, default, isQuickBattle: false);
            // The event still runs on August 2 and is gone on August 4.
            Return(until: new(year, 8, 2, 12, 0, 0));
            Assert.Contains(one.Type, Running);
            Return(until: new(year, 8, 4, 12, 0, 0));
            Assert.DoesNotContain(one.Type, Running);
            // The year in the key tells the letters of 2026 and 2028 apart, which are for the same
            // event.
            Assert.Contains($"finalize_mini_event_{one.Type}_{year}", Letters);
        }
        Assert.Equal([seen[0], seen[1], seen[0]], seen);
        Assert.NotEqual(seen[0], seen[1]);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void One_of_a_season_goes_on_where_a_clock_ahead_had_ended_it(bool isGameOpen)
    {
        content = WithSummerEvents("SolarTower2026");
        home.Player.data.GetSagaProgressData(default).GetStageProgress(RealContent.Tables.Milestones.SeasonUnlockStage).MarkAsCompleted(default);
        Return(until: new(2026, 6, 15, 12, 0, 0));
        var one = Assert.Single(home.Get<IMiniEventsManager>().ActiveEventsViewModels, one => one.SeasonalBossType != null).Type;
        using var kingdom = home.Create<KingdomSimulation>();
        if (isGameOpen) kingdom.Initialize();
        // From June 15 this leads to September 13, after the season; going back 89 days leads to
        // June 16, within it again.
        Pass(days: 90);
        Assert.DoesNotContain(one, Running);
        Pass(days: -89);
        Assert.Contains(one, Running);

        void Pass(int days)
        {
            if (!isGameOpen)
            {
                Return(days);
                return;
            }
            home.Clock.Now = home.Clock.Now.AddDays(days);
            Play();
        }
    }

    [Fact]
    public void One_of_a_season_that_lies_ahead_again_waits_for_it()
    {
        content = WithSummerEvents("SolarTower2026");
        home.Player.data.GetSagaProgressData(default).GetStageProgress(RealContent.Tables.Milestones.SeasonUnlockStage).MarkAsCompleted(default);
        Return(until: new(2026, 5, 20, 12, 0, 0));
        using var kingdom = home.Create<KingdomSimulation>();
        kingdom.Initialize();
        // June 19 lies in the season and May 20 before it. Going back has to take the event away
        // again rather than leave it running early.
        foreach (var days in (int[])[30, -30])
        {
            home.Clock.Now = home.Clock.Now.AddDays(days);
            Play();
            Assert.Equal(days > 0, Running.Contains(SideQuestType.MiniEventSolarTower2026));
        }
    }

    static GameStaticDataContainer WithSummerEvents(params string[] names)
    {
        var (seasonConfigs, events) = (RealContent.Tables.Table<SeasonConfigsContainer>(), RealContent.Tables.Rows<MiniEventDataObject>());
        // Keeps only the summer season and gives it the named events in this order. The with
        // expressions make copies, so the shared rows of the real content stay as they are for
        // other tests.
        return RealContent.Tables.With(new SeasonConfigsContainer
        {
            Yearly = [.. from one in seasonConfigs.Yearly where one.Season.Id == "summer" select one with { Season = one.Season with { MiniEventDataObjects = [.. names.Select(name => events[name])] } }],
        });
    }

    void Win(string stage)
    {
        // Has to be read before the stage is marked as completed, or no win would ever be the
        // first.
        var isFirst = !home.Player.data.GetSagaProgressData(default).DidCompleteStage(stage);
        home.Player.data.GetSagaProgressData(default).GetStageProgress(stage).MarkAsCompleted(default);
        // The signal is fired by hand because no battle is fought here. It doesn't add to the win
        // quests; tests report those wins to the quest manager themselves.
        home.Get<IProjectContextSignalBus>().TryFire(new CampaignStageCompletedSignal(stage, SagaDifficulty.Normal, isFirst, default));
    }

    /// Runs frames for more than a second.
    void Play()
    {
        // Five steps of 0.3 make 1.5 seconds of frame time. The clock isn't moved here, so a test
        // sets it before.
        for (var frame = 0; frame < 5; frame++) home.Get<FrameLoop>().Step(.3f);
    }

    /// <summary>
    /// A negative number goes back in time, as after a clock that stood ahead has been corrected.
    /// </summary>
    void Return(int days) => Return(home.Clock.Now.AddDays(days));

    /// Closes the game and starts it again at this time.
    void Return(DateTime until)
    {
        // Saving comes first, since the next household knows only what is on the disk. It gets a
        // copy, so nothing that the closed one might still write can reach it.
        home.Saves.Save();
        home.Dispose();
        home = new(disk = disk.Copy(), until, content);
    }
}
