/*
 * Prints what it costs to ask for completed quests and to count one victory while at least 80
 * quests are open. Print builds a household for a grown player, lets Fill add quests, and times
 * many looks at the badge. It then fights trial battles off the clock and times only Report, which
 * passes each victory to the handlers and the quest manager. One household serves all battles, so
 * its state carries over.
 */
using System.Diagnostics;
using Engine;
using Game.Battles;
using Game.Campaign;
using Game.Characters;
using Game.Missions;
using Game.Missions.Templates;
using Game.Players.Energy;
using Game.Rewards;
using Game.Stages.Earnings;
using Tests;
using Tests.Battles;
using Tests.Players;
using static Game.Missions.MissionType;

/// Measures the costs of counting quests, for a player with many open ones.
static class MissionsTime
{
    const int Battles = 400, LiveQuests = 80, Looks = 10_000;

    [Benchmark("missions", "measures counting 80 quests after a victory, and updating their badge")]
    public static void Print()
    {
        using var home = new Household(GrownPlayer.Disk(30), content: RealContent.Tables, frameLoop: new FrameLoop());
        var quests = home.Get<IPlayerSideQuestManager>();
        Fill(quests);

        // One look before the measurement keeps first-time work out of the average.
        quests.HasCompletedQuests();
        var allocated = GC.GetAllocatedBytesForCurrentThread();
        var watch = Stopwatch.StartNew();
        for (var i = 0; i < Looks; i++) quests.HasCompletedQuests();
        // The bytes are divided as whole numbers, so the small stopwatch, created after the first
        // reading, disappears among 10,000 looks.
        Console.WriteLine($"a look at the badge: {watch.Elapsed.TotalMicroseconds / Looks:F1} µs (goal 20), {(GC.GetAllocatedBytesForCurrentThread() - allocated) / Looks} bytes");

        var stage = RealContent.Tables.Campaign.Stages["CampaignStage-E03-S07"];
        var times = new List<double>();
        for (var i = 0; i < Battles; i++)
        {
            var fight = TrialBattle.Create(i);
            BattleTime.Fight(fight);
            var battle = fight.BattleInfo;
            // Must be set before Report, which reads the stage's ID.
            battle.StageData = stage;
            watch.Restart();
            Report(home, quests, battle);
            times.Add(watch.Elapsed.TotalMicroseconds);
            // Posted work is finished after the time was taken, so that it neither counts nor
            // piles up.
            home.Get<FrameLoop>().FinishPosted();
        }
        times.Sort();
        // Multiplying first matters, as 99 / 100 alone would be 0; 400 * 99 / 100 gives index 396,
        // with three entries behind it.
        Console.WriteLine($"99 of 100 within {times[Battles * 99 / 100]:F0} µs");
        Console.WriteLine($"microseconds to count a battle: {times[Battles / 2]:F0}");
    }

    /// Reports everything that a victory in the campaign reports.
    static void Report(Household home, IPlayerSideQuestManager quests, BattleInfo battle)
    {
        home.Get<BattlePassBattleCompletedHandler>().Report(BattleInfoResult.Victory, battle);
        home.Get<StageRewardMissionReporter>().Report(battle, [new(RewardType.gold, 900), new(RewardType.xp, 30)], []);
        quests.NotifyCountMission(new CountMissionBattlesLevelUpPayload(new Dictionary<CharacterClasses, int>(), new Dictionary<CharacterFaction, int>()));
        quests.PlayerCompletedStage(SagaDifficulty.Normal, battle.StageData!.StageID);
        quests.PlayerSpentEnergy(IPlayerEnergyManager.EnergyType.PVE, 8);
        quests.NotifyQueryMissions();
        quests.NotifyQueryMissions();
    }

    /// Adds mini events with quests about everything that happens in battles.
    static void Fill(IPlayerSideQuestManager quests)
    {
        MissionType[] asked =
        [
            CountDefeatEnemies, CountHitEnemies, CountHealHeroes, CountApplyStatus, CountGainOrDestroyShields, CountDefeatMinions, CountLootGold, CountEarnGoldInCampaign,
            CountWinBattlesWithoutAny, CountDefeatBosses, QueryGetHeroesInRank, QueryUpgradeHeroesToLevel,
        ];
        var count = Enum.GetValues<SideQuestType>().Where(type => type is SideQuestType.DailyTemplate or SideQuestType.WeeklyTemplate or SideQuestType.MonthlyTemplate || type.IsProgressionLikeType())
            .Sum(type => quests.GetActiveSideQuests(type, []).Count);
        // Adds whole events of 12 quests, so the total can pass the goal: 25 open quests become 85
        // after five events. Starting from none takes seven events, and so seven entries in the
        // list of event types.
        for (var events = 0; count < LiveQuests; events++)
        {
            quests.InitMiniEventMissions(new()
            {
                Missions = [.. asked.Select(type => new MissionDto { missionType = type, subdivisionId = $"{events}", bossType = BossType.CampaignBosses, goals = [new() { target = 1_000_000 }] })],
            }, SideQuestData.ALL_MINI_EVENT_TYPES[events]);
            count += asked.Length;
        }
        Console.WriteLine($"{count} quests are open");
    }
}
