/*
 * Plays with small quest tables in a household on a fake disk and compares the lists of quests as
 * text. Deeds are reported through Quests, rewards are taken through Claims, and List then shows
 * id, progress, target and status. Both services are looked up in home at each use, because
 * Restart saves, disposes of the household and opens another on a copy of the disk. Quests that
 * were fetched before a restart belong to the old household, so tests look them up again. xUnit
 * makes a new instance for each test, so the tests share nothing but the static tables.
 */
using Game.Ads;
using Game.Missions;
using Game.Missions.Templates;
using Game.Passes;
using Game.Rewards;
using Tests.Ads;
using Tests.Players;
using Tests.Saves;
using Xunit;
using static Game.Missions.MissionType;
using static Game.Missions.SideQuestType;

namespace Tests.Missions;

/// Tests for how the lists of quests begin, progress and are renewed.
public sealed class QuestListTests : IDisposable
{
    static readonly MissionConfigsContainer tables = Tables();

    FakeDisk disk = new();
    Household home;

    public QuestListTests()
    {
        home = new(disk, content: RealContent.Tables.With(tables));
        home.Recruit(RealContent.IdOf("pip"));                    // a save without heroes isn't written
    }

    IPlayerSideQuestManager Quests => home.Get<IPlayerSideQuestManager>();
    MissionRewardClaimer Claims => home.Get<MissionRewardClaimer>();
    long Gold => home.Player.gold;

    public void Dispose() => home.Dispose();

    /// <summary>
    /// One win gives 1/2, the second completes the quest, and its 10 gold are paid once. ClaimAll
    /// gives null there because Login is still unclaimed. After midnight yesterday's Login still
    /// pays its 1 gold, which makes 11, and the list is renewed once.
    /// </summary>
    [Fact]
    public void A_day_pays_for_each_quest_once_and_ends_at_midnight()
    {
        Quests.PlayerCompletedStage(default, "any");
        Assert.Equal(["Login Completed", "WinCampaignStage 1/2 InProgress"], List(DailyTemplate));
        Quests.PlayerCompletedStage(default, "any");

        // Both are fetched before midnight, so that login is still the quest of yesterday's list
        // when it is claimed a minute into the next day.
        var (login, battles) = (Find(DailyTemplate, Login), Find(DailyTemplate, WinCampaignStage));
        var before = Gold;
        Assert.NotNull(Claims.Claim(battles));
        Assert.Null(Claims.Claim(battles));                       // a double tap
        Assert.Null(Claims.ClaimAll(DailyTemplate));
        Assert.Equal(before + 10, Gold);

        var told = 0;
        Quests.OnSideQuestListUpdated += () => told++;
        home.Clock.Now = home.Clock.Today.AddDays(1).AddMinutes(1);
        Assert.NotNull(Claims.Claim(login));                      // shown yesterday, tapped today
        Assert.Null(Claims.Claim(login));
        Assert.Equal((1, before + 11), (told, Gold));
        Assert.Equal(["Login Completed", "WinCampaignStage 0/2 InProgress"], List(DailyTemplate));

        // A clock that is set back must not renew the list again, or a player could earn the same
        // day twice. So told stays 1.
        home.Clock.Now -= TimeSpan.FromDays(3);
        Quests.RefreshQuestListIfNeeded();
        Assert.Equal(1, told);
    }

    /// <summary>
    /// Taking the great prize of the day is what raises the weekly quest to 1/1; finishing the
    /// daily quests alone isn't enough to claim the week.
    /// </summary>
    [Fact]
    public void The_great_prize_of_a_week_begins_the_next_one()
    {
        foreach (var quest in Quests.GetActiveSideQuests(DailyTemplate, [])) Finish(quest);
        Assert.True(Quests.HasUnclaimedCompleteAllQuest());
        Assert.NotNull(Claims.ClaimAll(DailyTemplate));
        Assert.Null(Claims.ClaimAll(DailyTemplate));
        Assert.Equal(["CompleteAllDailyQuests 1/1 Completed"], List(WeeklyTemplate));

        // The week is long over, but its list stays as it is while its prize is untaken. ClaimAll
        // then renews it, and the progress falls from 1/1 to 0/1.
        home.Clock.Now += TimeSpan.FromDays(40);
        Quests.RefreshQuestListIfNeeded();
        Assert.Equal(["CompleteAllDailyQuests 1/1 Completed"], List(WeeklyTemplate));
        Claims.Claim(Find(WeeklyTemplate, CompleteAllDailyQuests));
        Assert.NotNull(Claims.ClaimAll(WeeklyTemplate));
        Assert.Equal(["CompleteAllDailyQuests 0/1 InProgress"], List(WeeklyTemplate));
    }

    /// <summary>
    /// Gold is noted after the quests have paid, so the difference is the great prize alone: 100,
    /// or 200 when doubled. The weekly prize isn't doubled in either case.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_advertisement_doubles_only_the_great_prize_of_the_day(bool isSpared)
    {
        var claims = home.Create<MissionRewardClaimer>(new WatchedAds(AdsResult.RewardPlayer, isSpared));
        foreach (var quest in Quests.GetActiveSideQuests(DailyTemplate, [])) Finish(quest);
        var before = Gold;
        Assert.Equal(isSpared, claims.ClaimAll(DailyTemplate)!.Value.IsDoubled);
        Assert.Equal(before + (isSpared ? 200 : 100), Gold);
        claims.Claim(Find(WeeklyTemplate, CompleteAllDailyQuests));
        Assert.False(claims.ClaimAll(WeeklyTemplate)!.Value.IsDoubled);
    }

    /// <summary>
    /// The goals are 5, 10 and 20. A deed of 8 completes the first and leaves 8 - 5 = 3 for the
    /// second; 30 more make 33, and 33 - 10 = 23 already exceeds the last. The surplus survives a
    /// restart. After the last goal nothing is subtracted, so the quest ends at 23/20 Claimed.
    /// </summary>
    [Fact]
    public void What_was_done_beyond_a_goal_counts_for_the_next()
    {
        Quests.InitMiniEventMissions(new() { Missions = [Counting("A", 5, 10, 20)] }, MiniEventDragons);
        Deed(8);
        var quest = Find(MiniEventDragons, CountLootGold);
        Quests.ClaimSideQuest(quest);
        Assert.Equal(["CountLootGold 3/10 InProgress"], List(MiniEventDragons));
        Deed(30);
        Quests.ClaimSideQuest(quest);
        Assert.Equal(["CountLootGold 23/20 Completed"], List(MiniEventDragons));

        Restart(tables);
        Quests.InitMiniEventMissions(new() { Missions = [Counting("A", 5, 10, 20)] }, MiniEventDragons);
        Quests.ClaimSideQuest(Find(MiniEventDragons, CountLootGold));
        Assert.Equal(["CountLootGold 23/20 Claimed"], List(MiniEventDragons));
    }

    /// <summary>
    /// Two lists that count the same thing must each get the 7 once, neither sharing it nor
    /// counting it twice.
    /// </summary>
    [Fact]
    public void One_deed_raises_each_list_once()
    {
        Quests.InitBattlePassMissions([Slot(Counting(null, 50))], BattlePassCycle, shouldReset: true, home.Clock.Today.AddDays(10), 1, 28);
        Quests.InitMiniEventMissions(new() { Missions = [Counting(null, 50)] }, MiniEventStarter);
        Quests.NotifyCountMission(new CountGenericMissionPayload(CountLootGold, 7));
        Assert.All([BattlePassCycle, MiniEventStarter], type => Assert.Equal(7, Quests.GetMissionCurrentProgress(Quests.GetActiveSideQuests(type, [])[0])));

        // Passes and mini events can also count actions reported to the lists. Progress counts for later goals, too.
        Quests.InitBattlePassMissions([Slot(Paying(WinCampaignStage, 9, 1))], BattlePassDaily, true, home.Clock.Today.AddDays(10), 1, 28);
        // The goals are 1 and 4. The first win completes goal 1, whose claim subtracts 1 and
        // leaves 0, and the second win makes 1 of 4. The other two lists have had no claim and
        // stand at 2.
        Quests.InitMiniEventMissions(new() { Missions = [new() { missionType = WinCampaignStage, goals = [new() { target = 1 }, new() { target = 4 }] }] }, MiniEventDragons);
        Quests.PlayerCompletedStage(default, "any");
        Quests.ClaimSideQuest(Find(MiniEventDragons, WinCampaignStage));
        Quests.PlayerCompletedStage(default, "any");
        Assert.Equal([2, 2, 1], new[] { BattlePassDaily, DailyTemplate, MiniEventDragons }.Select(type => Quests.GetMissionCurrentProgress(Find(type, WinCampaignStage))));
    }

    /// <summary>
    /// The cycle has 28 days and ends in 24, so 4 are gone, and 4 modulo 3 choices is index 1, "b".
    /// A day later 5 modulo 3 gives "c", but the slot changes to it only when the caller asks for a
    /// reset.
    /// </summary>
    [Fact]
    public void A_slot_of_a_pass_keeps_its_quest_for_a_period()
    {
        var end = home.Clock.Today.AddDays(24);
        BattlePassMissionSlot[] slots = [Slot(Counting("a", 1), Counting("b", 2), Counting("c", 3))];
        string Begin(bool anew)
        {
            Quests.InitBattlePassMissions(slots, BattlePassDaily, anew, end, cycleNumber: 0, cycleLength: 28);
            return Quests.GetActiveSideQuests(BattlePassDaily, [])[0].subdivisionId!;
        }

        Assert.Equal("b", Begin(anew: true));                     // the fourth day of a slot with three quests
        home.Clock.Now += TimeSpan.FromDays(1);
        Assert.Equal("b", Begin(anew: false));
        Assert.Equal("c", Begin(anew: true));
    }

    /// <summary>
    /// The saved quest was drawn with a target of 1. The new table asks for 7, but both the list
    /// and the mission behind the quest must keep to 1 until the list is renewed.
    /// </summary>
    [Fact]
    public void A_quest_says_what_it_asks_for_even_when_its_table_has_changed()
    {
        Restart(Tables(daysOfAWeek: 7));
        Assert.Equal(["CompleteAllDailyQuests 0/1 InProgress"], List(WeeklyTemplate));
        Assert.Equal(1, Quests.GetMissionBySideQuest(Find(WeeklyTemplate, CompleteAllDailyQuests))!.Goals[0].target);
    }

    /// <summary>
    /// WinCampaignStage is unfinished when it leaves the daily table. It drops out of the list, so
    /// the claimed Login suffices for the prize. The weekly quest is gone from its table too, and
    /// the new one takes its place.
    /// </summary>
    [Fact]
    public void A_quest_that_has_gone_from_its_table_bars_no_great_prize()
    {
        Claims.Claim(Find(DailyTemplate, Login));
        Restart(new()
        {
            dailyMissionConfigs = new() { Missions = [Paying(Login, 1, 1)], CompleteAllMissionsConfig = tables.dailyMissionConfigs!.CompleteAllMissionsConfig },
            weeklyMissionConfigs = new() { Missions = [Paying(WinCampaignStage, 1, 1)] },
        });
        Assert.Equal(["Login Claimed"], List(DailyTemplate));
        Assert.NotNull(Claims.ClaimAll(DailyTemplate));
        Assert.Equal(["WinCampaignStage 0/1 InProgress"], List(WeeklyTemplate));
    }

    /// <summary>
    /// The list that was saved came from other tables, so a day has to pass before one is drawn
    /// from these. The household's player has joined no guild, so the second quest is left out.
    /// </summary>
    [Fact]
    public void Only_members_are_asked_to_fight_the_bosses_of_a_guild()
    {
        Restart(new() { dailyMissionConfigs = new() { Missions = [Paying(Login, 1, 1), Paying(CountFinishGuildBossFight, 1, 1)] } });
        home.Clock.Now += TimeSpan.FromDays(1);
        Quests.RefreshQuestListIfNeeded();
        Assert.Equal(["Login Completed"], List(DailyTemplate));
    }

    /// <summary>
    /// The deed counts for the open step and not for the one after it. The place on the track is
    /// kept by subdivisionId and not by index: "second" moves from index 1 to 2 and is still the
    /// open step after the restart.
    /// </summary>
    [Fact]
    public void A_track_goes_on_when_its_steps_change()
    {
        Deed(1);
        Assert.Equal(["CountLootGold 1/1 Completed", "CountLootGold 0/1 NotStarted"], List(ProgressionTemplate));
        Claims.Claim(Quests.GetActiveSideQuests(ProgressionTemplate, [])[0]);
        Assert.Equal(["CountLootGold 0/1 InProgress"], List(ProgressionTemplate));

        Restart(Tables([Counting("new", 1), Counting("first", 1), Counting("second", 1), Counting("third", 1)]));
        Assert.Equal(["CountLootGold 0/1 InProgress", "CountLootGold 0/1 NotStarted"], List(ProgressionTemplate));
        Assert.Equal("second", Quests.GetActiveProgressionMission(ProgressionTemplate)!.SubdivisionId);
    }

    /// <summary>
    /// The first chapter has two sections of two steps. When the steps are claimed the list is
    /// empty, but the next chapter stays shut until both section rewards are taken, in either
    /// order. The untaken one must outlast a restart.
    /// </summary>
    [Fact]
    public void A_chapter_waits_until_all_its_rewards_are_taken()
    {
        foreach (var _ in tables.progressMissionBatches[0].Sections.SelectMany(section => section.Missions))
        {
            Deed(1);
            Claims.Claim(Quests.GetActiveSideQuests(ProgressionTemplate, [])[0]);
        }
        Assert.Null(Quests.GetActiveProgressionMission(ProgressionTemplate));
        Assert.True(Quests.CanShowNextBatchButton(ProgressionTemplate));
        Assert.NotNull(Claims.ClaimSection(1, ProgressionTemplate));
        Assert.Null(Claims.ClaimSection(1, ProgressionTemplate));
        Assert.False(Claims.TryBeginNextChapter(ProgressionTemplate));

        Restart(tables);
        Assert.Empty(List(ProgressionTemplate));
        Assert.True(Quests.HasCompletedProgressionQuests);
        Assert.NotNull(Claims.ClaimSection(0, ProgressionTemplate));
        Assert.True(Claims.TryBeginNextChapter(ProgressionTemplate));
        Assert.Equal(["CountLootGold 0/3 InProgress"], List(ProgressionTemplate));
    }

    /// <summary>
    /// The constructor has recruited a hero, so the step done is complete as soon as its section
    /// opens. The handler claims inside the event, so this second claim happens while the first is
    /// still running. The track must then stand at "second", with no step skipped or claimed twice.
    /// </summary>
    [Fact]
    public void A_step_that_is_done_as_its_section_opens_may_be_claimed_at_once()
    {
        var done = new MissionDto { missionType = QueryUpgradeHeroesToLevel, level = 1, goals = [new() { target = 1 }] };
        Restart(new()
        {
            dailyMissionConfigs = tables.dailyMissionConfigs,
            weeklyMissionConfigs = tables.weeklyMissionConfigs,
            exploreMissionSections = [Section(Counting("first", 1)), Section(done, Counting("second", 1), Counting("third", 1))],
        });
        // Subscribed after Restart, since a handler on the old household's manager would be lost
        // with it.
        Quests.OnSideQuestComplete += (quest, _, _) => Claims.Claim(quest);
        Deed(1);
        Assert.Equal(["CountLootGold 0/1 InProgress", "CountLootGold 0/1 NotStarted"], List(ExploreTemplate));
    }

    /// <summary>
    /// The generator starts with an empty pool and can offer nothing. Once the pool is filled, of
    /// the two rows just the weekly one passes FilterByType, so the week gets WinCampaignStage and
    /// not Login.
    /// </summary>
    [Fact]
    public void A_list_is_drawn_from_the_quests_that_hold_by_then()
    {
        SideQuestData[] table = [new() { questID = Login, type = DailyTemplate }, new() { questID = WinCampaignStage, type = WeeklyTemplate }];
        var (generator, week) = (new QuestGenerator(WeeklyTemplate, [], home.Get<QuestAvailabilityFilter>()), new PlayerPeriodicData());
        Assert.False(generator.CanOffer);

        generator.UpdateQuestsPool(generator.FilterByType(table));
        generator.RefreshQuests(week);
        Assert.Equal([WinCampaignStage], week.quests.Select(quest => quest.questID));
    }

    void Deed(int amount) => Quests.NotifyCountMission(new CountGenericMissionPayload(CountLootGold, amount));
    /// <summary>
    /// Gives null in spite of the exclamation mark when the list has no such quest, so a failure
    /// may show up one step later, in the caller.
    /// </summary>
    SideQuest Find(SideQuestType type, MissionType mission) => Quests.GetActiveSideQuests(type, []).Find(quest => quest.questID == mission)!;

    /// <summary>
    /// Wins stages for WinCampaignStage alone. Other quests must be completed already, or the
    /// assertion on the claim fails.
    /// </summary>
    void Finish(SideQuest quest)
    {
        for (var i = 0; i < quest.targetValue && quest.questID == WinCampaignStage; i++) Quests.PlayerCompletedStage(default, "any");
        Assert.NotNull(Claims.Claim(quest));
    }

    /// <summary>
    /// Saves first, since the new household knows nothing but the disk. The clock isn't handed
    /// over, so a test that needs a later day moves it after the restart.
    /// </summary>
    void Restart(MissionConfigsContainer changed)
    {
        home.Saves.Save();
        home.Dispose();
        disk = disk.Copy();
        home = new(disk, content: RealContent.Tables.With(changed));
    }

    IEnumerable<string> List(SideQuestType type) => Quests.GetActiveSideQuests(type, [])
        .Select(quest => quest.questID == Login ? $"Login {quest.status}" : $"{quest.questID} {Quests.GetMissionCurrentProgress(quest)}/{quest.targetValue} {quest.status}");

    static MissionDto Counting(string? id, params int[] targets) => new() { missionType = CountLootGold, subdivisionId = id, goals = [.. targets.Select(target => new MissionGoal { target = target })] };
    static BattlePassMissionSlot Slot(params MissionDto[] choices) => new() { missions = new() { Missions = choices } };
    static MissionDto Paying(MissionType type, int target, int gold) => new() { missionType = type, goals = [new() { target = target, rewards = [new(RewardType.gold, gold)] }] };

    static MissionConfigsContainer Tables(MissionDto[]? steps = null, int daysOfAWeek = 1) => new()
    {
        dailyMissionConfigs = new() { Missions = [Paying(Login, 1, 1), Paying(WinCampaignStage, 2, 10)], CompleteAllMissionsConfig = new() { Rewards = [new(RewardType.gold, 100)] } },
        weeklyMissionConfigs = new() { Missions = [Paying(CompleteAllDailyQuests, daysOfAWeek, 1)], CompleteAllMissionsConfig = new() { Rewards = [new(RewardType.gold, 100)] } },
        progressMissionBatches =
        [
            new() { Sections = [Section(steps ?? [Counting("first", 1), Counting("second", 1)]), Section(Counting("next to last", 1), Counting("last", 1))] },
            new() { Sections = [Section(Counting("next", 3))] },
        ],
    };

    static MissionConfigsDataObject Section(params MissionDto[] steps) => new() { Missions = steps, CompleteAllMissionsConfig = new() { Rewards = [new(RewardType.diamond, 5)] } };
}
