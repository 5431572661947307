/*
 * Measures the battle pass screen on a host of its own, then simulates a run of days on a save
 * that is handed from day to day, and judges the passes by what was recorded. On a played day,
 * Play performs the fixed Deeds, claims the finished quests and collects the passes' rewards,
 * while Witness writes down what they give. Rewards that arrive by letter are added at the next
 * start. Season sets what the points entitle the player to against what was given, and the summary
 * is printed from these records.
 */
using Engine.Platform;
using Game.Artifacts;
using Game.Battles;
using Game.Campaign;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Characters.Statuses;
using Game.Completion;
using Game.Completion.Counts;
using Game.Missions;
using Game.Passes;
using Game.Rewards;
using Game.Rewards.Chances;
using Game.Rewards.Items;
using Game.Saves;
using Game.Screens;
using Game.Screens.Controllers;
using Game.Stages;
using Game.StaticData.Economy;
using MemoryPack;
using Tests;
using Tests.Passes;
using Tests.Players;
using static Game.Players.Energy.IPlayerEnergyManager;
using static SceneTime;

/// Checks whether the levels of passes fit the length of a season and each reward is given once, and measures the screens.
static class PassesTime
{
    /// <summary>
    /// PlayedDaysOfWeek is compared with day % 7, and DayWorth turns diamonds into days' worth:
    /// 1680 diamonds are 0.80 of a day. The other three are numbers of samples for the screens.
    /// </summary>
    const int PlayedDaysOfWeek = 5, DayWorth = 2100, Openings = 40, Scrolls = 600, Claims = 200;
    /// <summary>
    /// The start is a Monday, so the remainders 0 to 4 of day % 7 are Monday to Friday, and the
    /// weekend isn't played.
    /// </summary>
    static readonly DateTime start = new(2026, 4, 27, 19, 0, 0);

    /// <summary>
    /// A season is in balance if its last level is reached after at least 75 % of its length but
    /// before its end, and if the rewards given equal those owed. With 364 days, 52 whole weeks,
    /// 260 days are played.
    /// </summary>
    [Benchmark("passes", "simulates a free player for 39 seasons of the passes, and measures their screens")]
    public static void Print(int days = 364)
    {
        MeasureScreens();
        var seasons = Live(days);
        Console.WriteLine($"pass cycles in balance: {seasons.Count(season => season.DoneAfter is >= .75 and < 1 && season.IsPaidOnce)} of {seasons.Count}");
    }

    /// Simulates days, each with a start of the game. On two days a week nobody plays; the rewards of these days wait or are sent by letter.
    static IReadOnlyCollection<Season> Live(int days)
    {
        // Seasons are keyed by pass and cycle number, as cycles of different passes can share a
        // number. The set of letters outlives the daily households, so a message that stays in the
        // cache is counted once.
        var (disk, seasons, letters) = (GrownPlayer.Disk(30, start), new Dictionary<(PassType, int), Season>(), new HashSet<string>());
        for (var day = 0; day <= days; day++)
        {
            // Each day starts the game anew from the disk of the day before, so state that wasn't
            // saved doesn't carry over.
            using var home = new Household(disk, start.AddDays(day), RealContent.Tables);
            if (day == 0) Reset(home);
            // HashSet.Add returns false for a known key, which filters out letters seen on an
            // earlier day. The indexer throws if Play hasn't recorded the season before its letter
            // comes.
            foreach (var message in home.Player.data.msgCache.Where(message => message.key?.StartsWith("pass_ended_") == true && letters.Add(message.key)).ToList())
                Add(seasons[SeasonOf(message.key!)].Given, message.Rewards);
            // The loop runs one day past the played ones. That day only picks up letters and
            // measures the save.
            if (day % 7 < PlayedDaysOfWeek && day < days) Play(home, seasons);
            // Saving has to come before the copy, because the next day starts from the copy and
            // would otherwise miss today's progress.
            home.Saves.Save();
            disk = disk.Copy();
            if (day == days) TellSave(home.Player.data);
        }

        var diamondValues = RealContent.Tables.Table<RewardTypeToDiamondsConversionDataObject>();
        foreach (var pass in seasons.Keys.Select(season => season.Item1).Distinct())
        {
            // The averages run over the seasons of one pass. A season whose last level wasn't
            // reached keeps DoneAfter at 9, so it shows up as 900 % in the printed maximum.
            var own = seasons.Where(season => season.Key.Item1 == pass).Select(season => season.Value).ToList();
            var (goal, taken) = (pass == PassType.BattlePass ? .8 : .4, own.Average(season => season.Given.Sum(reward => diamondValues.GetDiamondConversionPriceForReward(reward, 20, considerAmount: true))));
            Console.WriteLine($"{pass}: {own.Count} seasons, {taken / DayWorth:0.00} days' worth each (goal {goal}); {own.Average(season => season.Points):0} points; the last level after {own.Min(season => season.DoneAfter):P0} to {own.Max(season => season.DoneAfter):P0}; {own.Count(season => season.IsPaidOnce)} paid exactly once");
        }
        return seasons.Values;
    }

    /// <summary>
    /// Resets the pass data that the grown save brings along and then opens the passes. In the
    /// other order, the reset would hit the passes just opened.
    /// </summary>
    static void Reset(Household home)
    {
        foreach (var pass in PassTypeExtensions.AllTypes) home.Player.data.GetPassSaveData(pass).ResetData();
        PassPlayer.OpenPasses(home);
    }

    /// <summary>
    /// Reads pass and cycle from the end of a letter's key. "pass_ended_BattlePass_3" gives
    /// (BattlePass, 3). In "pass_ended_3" the part before the number is "ended", which is no pass
    /// type, so the key counts as cycle 3 of the battle pass. Either way the last part must be a
    /// number, or int.Parse throws.
    /// </summary>
    static (PassType, int) SeasonOf(string key) => key.Split('_') is [.., var pass, var number] && Enum.TryParse<PassType>(pass, out var type) ? (type, int.Parse(number)) : (PassType.BattlePass, int.Parse(key.Split('_')[^1]));

    /// <summary>
    /// The order matters: deeds complete quests, claimed quests can give points, and the points
    /// decide what Follow counts as owed and what can be collected. Days without play don't come
    /// here, so a season keeps the numbers of its last played day.
    /// </summary>
    static void Play(Household home, Dictionary<(PassType, int), Season> seasons)
    {
        var (quests, claims) = (home.Get<IPlayerSideQuestManager>(), home.Get<MissionRewardClaimer>());
        var running = PassTypeExtensions.AllTypes.Select(home.Get<IPassManagerProvider>().GetManager).Where(pass => pass.IsCurrentCycleAvailable).ToList();
        Deeds(quests);
        // The search starts over after a claim, so it also finds a quest that became claimable
        // through the previous one. It ends when no completed quest may be claimed, which requires
        // a claim to change the quest's status.
        foreach (var pass in running)
        {
            while (pass.QuestTypes.SelectMany(type => quests.GetActiveSideQuests(type, [])).FirstOrDefault(quest => quest.status == QuestStatus.Completed && pass.MayClaim(quest)) is { } done) claims.Claim(done);

            // The record is created on the first played day of a cycle and found again on later
            // days.
            var season = seasons.GetValueOrDefault((pass.PassType, pass.GetCycleNumber())) ?? (seasons[(pass.PassType, pass.GetCycleNumber())] = new());
            season.Follow(pass, home.Clock.Now);
            // The witness is handed to the collection alone. Rewards of the quests claimed above
            // go through another object and don't count as given by the pass.
            var gifts = new Witness(home.Get<ISimpleRewardsHandler>(), season.Given);
            home.Create<BattlePassRewardsCollectionHandler>(gifts).CollectAllEligibleRewards(pass.PassType);
        }
    }

    /// The actions of a regular player's day, according to docs/economy.md.
    public static void Deeds(IPlayerSideQuestManager quests)
    {
        // These add up to 45 battles. The first 22 also count as campaign stages, the other 23,
        // including those for food, as dungeon stages.
        const int campaign = 22, dungeons = 15, food = 8, arena = 5;
        for (var i = 0; i < campaign + dungeons + food; i++)
        {
            quests.NotifyCountMission(new CountMissionBattleQueryPayload(new Fight(), BattleInfoResult.Victory, false));
            if (i < campaign) quests.PlayerCompletedStage(SagaDifficulty.Hard, "any");
            else quests.PlayerCompletedDungeonsStage();
        }
        for (var i = 0; i < arena; i++) quests.PlayerPlayedRuzoriBattle();
        // The remainder spreads the 36 payloads evenly, six for each of the artifact types 0 to 5.
        for (var i = 0; i < 36; i++) quests.NotifyCountMission(new CountArtifactPayload((ArtifactType)(i % 6), 2));
        quests.PlayerSpentEnergy(EnergyType.PVE, 500);
        quests.PlayerHeroLevelUp(6);
        quests.PlayerPerformedSummon(5);
        for (var i = 0; i < 4; i++) quests.PlayerAttemptedToUpgradeArtifact();
        quests.PlayerCraftedArtifactInForge(3);
        quests.PlayerCompletedAllDailyQuests();
        quests.PlayerCompletedPhantomStage();
        for (var i = 0; i < 4; i++) quests.PlayerCompletedGuildBossFight();
        quests.NotifyCountMission(new CountShieldPayload(IsDestroy: true, 250));
        quests.NotifyCountMission(new CountPotionPayload(PotionType.Lesser, 8));
        quests.NotifyCountMission(new CountWinDragonFoodOfSizeMissionPayload(DragonFoodSize.Medium, 1));
        quests.NotifyCountMission(new CountMissionBattlesLevelUpPayload(new Dictionary<CharacterClasses, int> { [CharacterClasses.Force] = 3 }, new Dictionary<CharacterFaction, int>()));
        for (var i = 0; i < 6; i++) quests.NotifyCountMission(new CountUpgradeArtifactsOfTypePayload((ArtifactType)i, 0, 2));
        foreach (var faction in Enum.GetValues<CharacterFaction>()) quests.NotifyCountMission(new CountAltarLevelUpPayload(faction, 1));
        // Missions that need just a type and an amount share one payload class, so another deed of
        // this kind is one more pair. The food battles take their number from the constant above
        // to stay in step with the loop.
        foreach (var (type, amount) in new (MissionType, int)[]
        {
            (MissionType.CountWinDragonFoodDungeonBattles, food), (MissionType.CountXpTomesUsed, 8), (MissionType.CountEarnGoldInCampaign, 60_000),
            (MissionType.CountSellArtifacts, 10), (MissionType.CountSummonDragons, 1), (MissionType.CountLevelUpDragons, 1),
            (MissionType.CountLootGold, 100_000), (MissionType.CountSacrificeHeroes, 15), (MissionType.CountSummonHeroAtDailySummon, 12), (MissionType.CountSummonHeroAtKingsSummon, 1),
            (MissionType.CountWinHeroesFromCampaign, 2), (MissionType.CountRankUpHeroes, 1), (MissionType.CountWinBattlesUsingMultiBattle, 20), (MissionType.CountDefeatMinions, 25),
            (MissionType.CountSummonMinions, 5), (MissionType.CountApplyDebuffsOnBosses, 80), (MissionType.CountHitLargeSizeBosses, 80), (MissionType.CountUpgradeDragonSkills, 1),
            (MissionType.CountWinArenaBattlesWithoutLosingHeroes, 5), (MissionType.CountUnlockOrUpgradeSubStatsOnArtifacts, 1),
        }) quests.NotifyCountMission(new CountGenericMissionPayload(type, amount));
    }

    /// Prints how much passes, calendar, mine, pillars and mini events add to the save.
    static void TellSave(PlayerData data)
    {
        // The quest types of the passes and those of the mini events are measured together, since
        // both keep periodic data and action counters.
        var quests = SideQuestData.ALL_PASS_TYPES.Concat(data.MiniEventSaveDatas.Keys).ToList();
        // The parts are serialized one by one and their lengths added. The cast to
        // PlayerPeriodicData sets the type argument of Size, and with it the type that MemoryPack
        // serializes.
        var size = Size(data.passesSaveData) + Size(data.leftQuests) + Size(data.GetSagaProgressData(SagaDifficulty.Normal).DailyCalendarStates) + Size(data.dailyDiamondsData) + Size(data.pillarsData) + Size(data.MiniEventSaveDatas)
            + quests.Sum(type => Size((PlayerPeriodicData)data.GetSideQuestPeriodicData(type))) + Size(data.actionCounters.FindAll(set => quests.Contains(set.type)));
        Console.WriteLine($"the share of passes and daily gifts in the save after a year: {size / 1024.0:0.0} KB (goal 30)");

        static int Size<T>(T record) => MemoryPackSerializer.Serialize(record).Length;
    }

    static void MeasureScreens()
    {
        var game = new HeadlessHost();
        var kingdom = GrownKingdom.Open(game, day: 30);
        game.Scene.Pictures.WaitsForSprites = false;
        var (pass, stack) = (kingdom.Get<IPassManagerProvider>().GetManager(PassType.BattlePass), kingdom.Get<IScreensStackManager>());
        var controller = kingdom.Get<IUIController<ShowBattlePassScreenSignal>>();
        // The first opening is kept apart, because drawing its pictures would distort the median
        // of the 40 that follow.
        var first = Open();
        Console.WriteLine($"a pass opens: {Median([.. Enumerable.Range(0, Openings).Select(_ => Open())]):0.0} ms (goal 50); the first time, its pictures drawn, {first:0}");

        game.Run(() => controller.Show(new(PassType.BattlePass, TopTabType.Rewards)));
        // A second passes before the samples, which keeps the opening itself out of the scrolled
        // frames.
        game.Run(seconds: 1);
        List<double> frames = [];
        for (var i = 0; i < Scrolls; i++)
        {
            // The first 300 frames turn one way and the next 300 back, so both directions are in
            // the samples.
            game.Touches.Turn(360, 1000, i < Scrolls / 2 ? -1 : 1);
            frames.Add(Work(() => DrawingTime.Step(game)));
        }
        // With 600 sorted frames, the index is 600 * 99 / 100 = 594, so five slower frames lie
        // beyond the printed one.
        Console.WriteLine($"a frame of scrolling the ladder: {Median(frames):0.00} ms, 99 of 100 within {frames.Order().ElementAt(frames.Count * 99 / 100):0.0} of the processor (goal 16)");
        // The screen has to be still open here, as the time is meant to include its redrawn
        // ladder. The samples add 200 points in total.
        Console.WriteLine($"new points, up to the redrawn ladder: {Median([.. Enumerable.Range(0, Claims).Select(_ => Time(() => pass.AddBattlePassPoints(1)))]):0.00} ms (goal 2)");

        // Closing and the pause stay outside the timed part. It covers showing the screen and its
        // first frame.
        double Open()
        {
            stack.CloseAllScreens();
            game.Run(seconds: .2);
            return Time(() =>
            {
                game.Run(() => controller.Show(new(PassType.BattlePass, TopTabType.Rewards)));
                DrawingTime.Step(game);
            });
        }
    }

    /// <summary>
    /// Owed and given rewards both pass through here, so they are compared by their sums and not by
    /// the number of payments.
    /// </summary>
    static void Add(List<PlayerReward> total, IEnumerable<PlayerReward> rewards)
    {
        foreach (var reward in rewards) total.AddOrIncreaseAmount(reward);
    }

    /// <summary>
    /// One cycle of one pass. Given grows from the witness and from letters, while Follow replaces
    /// the rest with the state of the day.
    /// </summary>
    sealed class Season
    {
        readonly List<PlayerReward> owed = [];

        public List<PlayerReward> Given { get; } = [];

        /// When the last level was reached, as a share of the season. Higher than 1 if it wasn't.
        public double DoneAfter { get; private set; } = 9;

        public int Points { get; private set; }

        /// <summary>
        /// Equal counts rule out kinds of rewards that nobody owed, and the search demands an equal
        /// entry for each one owed. The order doesn't matter, and two empty lists count as paid.
        /// </summary>
        public bool IsPaidOnce => owed.Count == Given.Count && owed.All(reward => Given.Exists(reward.Equals));

        /// <summary>
        /// Needs a running cycle with progress, because CurrentCycleProgress is read without a
        /// check for null.
        /// </summary>
        public void Follow(IBattlePassManager pass, DateTime now)
        {
            var (progression, points) = (pass.CurrentCycleDefinition.ProgressionConfig, pass.CurrentCycleProgress!.totalPointsGained);
            var (begin, end) = pass.GetCycleStartEndTimes();
            Points = points;
            // The share is the elapsed time divided by the length: begin 1000, end 2000 and now
            // 1800 give .8. Min keeps the first day on which the score was enough, and the cast
            // prevents a division of whole numbers.
            if (points >= progression.LastNonRepeatingTier.MinScore) DoneAfter = Math.Min(DoneAfter, (Infrastructure.Clocks.DateTimeExtensionMethods.toTimestamp(now) - begin) / (double)(end - begin));
            // What is owed is worked out again from the total points, so yesterday's list must go
            // or its rewards would count twice.
            owed.Clear();
            // Takes the free tier of the levels reached so far. OfType drops levels without a
            // reward.
            Add(owed, progression.LevelDefinitions.Where(level => level.MinScore <= points).Select(level => pass.GetRewardState(level, BattlePassTierRewardType.FreeTier).Reward).OfType<PlayerReward>());
            // Beyond the last regular level, each full step earns the repeating reward once more.
            // With MinScore 1000, steps of 200 and 1450 points, 450 / 200 gives 2. Below MinScore
            // the result is zero or negative, and the loop doesn't run.
            for (var more = (points - progression.LastNonRepeatingTier.MinScore) / progression.LastNonRepeatingTier.PointsForNextLevel; more > 0; more--) Add(owed, [progression.RepeatingFinalLevel.FreeTierReward!]);
        }
    }

    /// Records the rewards given by passes.
    sealed class Witness(ISimpleRewardsHandler rewardsHandler, List<PlayerReward> seen) : ISimpleRewardsHandler
    {
        public IReadOnlyList<PlayerReward> HandleRewards(IEnumerable<PlayerReward> rewards, string source, TabBarBehavior tabBarBehavior, bool shouldShowCompletionScreen, string? sourceDetails)
        {
            // Recording changes nothing about the payment, which the wrapped handler still makes.
            Add(seen, rewards);
            return rewardsHandler.HandleRewards(rewards, source, tabBarBehavior, shouldShowCompletionScreen, sourceDetails);
        }

        /// <summary>
        /// Chance rewards are passed on without being recorded, so they don't appear in Given.
        /// </summary>
        public IReadOnlyList<ResolvedContainerReward> HandleChanceRewards(
            IEnumerable<ChanceReward> chanceRewards, string source, bool shouldShowCompletionScreen, string? sourceDetailsPrefix, bool allowArtifactsToExceedLimit) =>
            rewardsHandler.HandleChanceRewards(chanceRewards, source, shouldShowCompletionScreen, sourceDetailsPrefix, allowArtifactsToExceedLimit);

        /// <summary>
        /// Both completion screens are left out, as the simulated days have nobody to look at them.
        /// </summary>
        public void ShowRewardsCompletionScreen(IReadOnlyList<PlayerReward>? rewards, TabBarBehavior tabBarBehavior) { }
        public void ShowContainerRewardsCompletionScreen(IReadOnlyList<ResolvedContainerReward>? resolvedContainerRewards) { }
    }

    /// The statistics of a typical battle: ten enemies are defeated, and the dragon hits four. The party fulfils every rule.
    sealed class Fight : IBattleStatisticsQuery
    {
        /// <summary>
        /// The answers are constants, so each simulated battle counts the same. Over the 45 battles
        /// of Deeds, ten defeated enemies make 450 a day.
        /// </summary>
        public int GetStartingArmyMatchingRuleAmount(BattleRule? heroBattleRule) => heroBattleRule is null ? 5 : 0;
        public bool IsStartingArmyMatchingRule(BattleRule? heroBattleRule) => true;
        public bool IsDragonMatchingRule(BattleRule? dragonBattleRule) => true;
        public int GetDamageDealt(BattleRule? actorsRule, BattleRule? targetsRule) => 100;
        public int GetDamageDealt(AbilityTargetingType targetingType, BattleRule? actorsRule, BattleRule? targetsRule) => 1000;
        public int GetDamageDealt(FilterByRange type, BattleRule? actorsRule, BattleRule? targetsRule) => 1000;
        public int GetHealedAmount(BattleRule? actorsRule, BattleRule? targetsRule) => 12;
        public int GetEnemiesKilledAmount(BattleRule? actorsRule, BattleRule? targetsRule) => 10;
        public int GetEnemiesKilledAmount(AbilityTargetingType targetingType, BattleRule? actorsRule, BattleRule? targetsRule) => 1;
        public int GetEnemiesKilledAmount(FilterByRange type, BattleRule? actorsRule, BattleRule? targetsRule) => 5;
        public int GetMinionsKilledAmount(BattleRule? actorsRule, BattleRule? targetsRule) => 0;
        public int GetLargeBossesKilledAmount(BattleRule? actorsRule) => 0;
        public int GetEnemiesHitAmount(BattleRule? actorsRule, BattleRule? targetsRule) => actorsRule is null ? 35 : 4;
        public int GetLargeBossesHitAmount(BattleRule? actorsRule) => 0;
        public int GetSummonedMinionsAmount() => 0;
        public int GetExtraTurnsGivenAmount() => 0;
        public int GetStatusAppliedAmount(CharacterStatusBaseData? status, BattleRule? targetsRule) => 0;
        public int GetStatusAppliedAmount(CharacterStatusBaseData.StatusEffectType effectType, BattleRule? targetsRule) => 15;
        public int GetShieldsGained() => 0;
        public int GetShieldsDestroyed() => 0;
    }
}
