/*
 * Checks that a mission definition becomes a quest of the right kind, counts what concerns it and
 * is saved under the right key. Counting missions are tested row by row: Begin makes the
 * definition the sole mini event mission, the row's deed is reported, and progress and key are
 * compared. Missions that look at the player's state go through Expect, which asks the manager to
 * look again instead of reporting a deed. Battles take their numbers from Deeds, whose answers
 * show in one sum what the mission asked for.
 */
using Game.Artifacts;
using Game.Battles;
using Game.Campaign;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Characters.Statuses;
using Game.Completion.Counts;
using Game.Dungeons;
using Game.GuildBosses;
using Game.Missions;
using Game.Missions.Templates;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Stages;
using Tests.Players;
using Xunit;
using static Game.Characters.Statuses.CharacterStatusBaseData;
using static Game.Missions.MissionType;

namespace Tests.Missions;

/// Each kind of mission with its definition, the reported action, the resulting progress and the key under which it is saved.
public sealed class MissionTypeRegistryTests : IDisposable
{
    /// <summary>
    /// Static fields are set from top to bottom, so the dungeon, the stage and the two artifacts
    /// must stand above the rows, which use them while they are being built.
    /// </summary>
    static readonly RovuvodeStageData dungeon = new() { StageID = "Dungeon-Force-10", RovuvodeType = RovuvodeType.Force };
    static readonly CampaignStageData stage = RealContent.Tables.Campaign.Stages["CampaignStage-E03-S07"];
    /// <summary>
    /// The two pieces differ in rank, set and kind, so a filter can pick one of them: ranks 2 to 3
    /// and set 7 take the helmet, and Accessories takes the ring.
    /// </summary>
    static readonly PlayerReward helmet = PlayerReward(RewardType.Artifact, 3, itemId: 7, ArtifactType.Helmet), ring = PlayerReward(RewardType.Artifact, 5, itemId: 9, ArtifactType.Ring);

    /// <summary>
    /// A row with count 0 is as important as the others: it reports something close to the goal
    /// that must not count, such as summoned dragons for a mission about heroes. The key is the
    /// subdivisionId of the definition if it has one, as with "a". Some kinds build it from their
    /// conditions instead: level 10, Force and Hard give "10-Force-Hard", and a difficulty left out
    /// is left out of the key too. Saved counts are found by this key, so a changed format would
    /// lose a player's progress.
    /// </summary>
    static readonly (MissionDto Definition, ICountMissionPayload Deed, int Count, string? Key)[] rows =
    [
        (new() { missionType = CountSummonHero, subdivisionId = "a" }, new CountGenericMissionPayload(CountSummonHero, 3), 3, "a"),
        (new() { missionType = CountSummonHero }, new CountGenericMissionPayload(CountSummonDragons, 3), 0, null),

        // Who did it, and to whom
        (new() { missionType = CountDefeatEnemies }, Battle(), Deeds.KILLS, null),
        (new() { missionType = CountDefeatEnemies, optionalEnemyFaction = [CharacterFaction.Skeletons] }, Battle(), Deeds.KILLS + Deeds.TO_SOME, null),
        (new() { missionType = CountDefeatEnemies, optionalCharacterClass = [CharacterClasses.Faith] }, Battle(BattleInfoResult.Defeat), Deeds.KILLS + Deeds.BY_SOME, null),
        (new() { missionType = CountHitEnemies, heroRole = [CharacterRole.Healer], optionalEnemyRarity = [ObjectRarity.Epic] }, Battle(), Deeds.HITS + Deeds.BY_SOME + Deeds.TO_SOME, null),
        (new() { missionType = CountHitEnemiesWithDragons }, Battle(), Deeds.HITS + Deeds.BY_SOME, null),
        (new() { missionType = CountDealDamageWithDragons }, Battle(), Deeds.DAMAGE + Deeds.BY_SOME, null),
        (new() { missionType = CountHealHeroes }, Battle(), Deeds.HEALS, null),
        (new() { missionType = CountDefeatEnemiesUsingAttackType, attackType = [AttackType.Melee] }, Battle(), Deeds.MELEE_KILLS, null),
        (new() { missionType = CountDefeatEnemiesUsingAttackType, attackType = [AttackType.Ranged] }, Battle(), Deeds.RANGED_KILLS, null),
        (new() { missionType = CountDefeatEnemiesUsingRangeType, rangeType = [AbilityTargetingType.Chain] }, Battle(), Deeds.KILLS_BY_TYPE + (int)AbilityTargetingType.Chain, null),
        (new() { missionType = CountApplyStatus, statusEffect = StatusEffectType.Debuff }, Battle(), Deeds.STATUSES, null),
        (new() { missionType = CountWinBattlesUsingOnly, optionalCharacterClass = [CharacterClasses.Faith] }, Battle(), 0, null),
        (new() { missionType = CountWinBattlesWithoutAny, optionalCharacterClass = [CharacterClasses.Faith] }, Battle(), 0, null),
        (new() { missionType = CountWinBattlesWithoutAny, optionalCharacterFaction = [CharacterFaction.Dragons] }, Battle(), 1, null),
        (new() { missionType = CountWinBattlesUsingDragonOfClass }, Battle(), 1, null),
        (new() { missionType = CountWinBattlesUsingDragonOfClass }, Battle(BattleInfoResult.Defeat), 0, null),
        (new() { missionType = CountWinArenaBattlesUsingHeroes, counter = 2, optionalCharacterClass = [CharacterClasses.Faith] }, Battle(isArena: true), 1, null),
        (new() { missionType = CountWinArenaBattlesUsingHeroes, counter = 2, optionalCharacterClass = [CharacterClasses.Faith] }, Battle(), 0, null),
        (new() { missionType = CountDefeatBosses, bossType = BossType.Dragons }, new CountDefeatBossMissionPayload(BossType.Dragons), 1, null),
        (new() { missionType = CountDefeatBosses, bossType = BossType.Dragons }, new CountDefeatBossMissionPayload(BossType.LargeSizedBosses), 0, null),
        (new() { missionType = CountGainOrDestroyShields, counter = 1 }, new CountShieldPayload(IsDestroy: true, 4), 4, null),
        (new() { missionType = CountGainOrDestroyShields }, new CountShieldPayload(IsDestroy: true, 4), 0, null),
        (new() { missionType = CountLevelUpClassOrFactionHeroesInBattles, optionalCharacterClass = [CharacterClasses.Force] }, Lessons, 2, null),
        (new() { missionType = CountLevelUpClassOrFactionHeroesInBattles, optionalCharacterFaction = [CharacterFaction.Pirates] }, Lessons, 1, null),
        (new() { missionType = CountLevelUpClassOrFactionHeroesInBattles }, Lessons, 3, null),

        // Dungeons and bosses: levels count on the exact difficulty, or any level on a higher one
        (new() { missionType = CountClearRovuvodeStage, dungeonType = RovuvodeType.Force, minDungeonLevel = 10, difficulty = SagaDifficulty.Hard }, Spoils(dungeon, SagaDifficulty.Hard), 1, "10-Force-Hard"),
        (new() { missionType = CountClearRovuvodeStage, dungeonType = RovuvodeType.Force, minDungeonLevel = 11, difficulty = SagaDifficulty.Hard }, Spoils(dungeon, SagaDifficulty.Hard), 0, "11-Force-Hard"),
        (new() { missionType = CountClearRovuvodeStage, dungeonType = RovuvodeType.Force, minDungeonLevel = 11 }, Spoils(dungeon, SagaDifficulty.Brutal), 1, "11-Force"),
        (new() { missionType = CountClearRovuvodeStage, dungeonType = RovuvodeType.Force, flag = true }, Spoils(dungeon, SagaDifficulty.Normal), 0, "0-Force"),
        (new() { missionType = CountClearRovuvodeStage, dungeonType = RovuvodeType.Force }, Spoils(dungeon, default, BattleInfoResult.Defeat), 0, "0-Force"),
        (new() { missionType = CountWinMultiBattleInDungeonLevel, dungeonType = RovuvodeType.Force, level = 2 }, new CountDungeonMultiBattleMissionPayload(0, RovuvodeType.Force), 0, null),
        (new() { missionType = CountWinMultiBattleInDungeonLevel, dungeonType = RovuvodeType.Force, level = 2 }, new CountDungeonMultiBattleMissionPayload(1, RovuvodeType.Force), 1, null),
        (new() { missionType = CountGuildBossDamage, guildBossDifficulty = GuildBossDifficulty.Hard }, Bite(GuildBossDifficulty.Brutal), 120, "DailyGuildBoss-Spider-Hard"),
        (new() { missionType = CountGuildBossDamage, guildBossDifficulty = GuildBossDifficulty.Hard }, Bite(GuildBossDifficulty.Normal), 0, "DailyGuildBoss-Spider-Hard"),
        (new() { missionType = CountDailyGuildBossDamage, guildBossDifficulty = GuildBossDifficulty.Hard }, Bite(GuildBossDifficulty.Easy), 120, "Hard-1000"),
        (new() { missionType = CountDailyGuildBossDamage, flag = true, guildBossDifficulty = GuildBossDifficulty.Hard }, Bite(GuildBossDifficulty.Easy), 0, "Hard-1000"),

        // Rewards of battles
        (new() { missionType = CountWinRewardTypeFromDungeons, subdivisionId = "g", rewards = [new(RewardType.gold, 100)] }, Spoils(dungeon), 250, "g"),
        (new() { missionType = CountWinRewardTypeFromDungeons, optionalDungeonCategory = [RovuvodeCategory.Phantom] }, Spoils(dungeon), 0, null),
        (new() { missionType = CountWinRewardTypeFromDungeons }, Spoils(dungeon), 2, null),
        (new() { missionType = CountWinArtifactFromDungeons, artifactSetType = ArtifactSetType.Accessories }, Spoils(dungeon), 1, null),
        (new() { missionType = CountWinArtifactFromDungeons, optionalMinRank = [2], optionalMaxRank = [3] }, Spoils(dungeon), 1, null),
        (new() { missionType = CountWinArtifactSetFromStage, stageId = stage.StageID, artifactSetId = 7, artifactTypes = [ArtifactType.Helmet, ArtifactType.Boots] }, Spoils(stage), 1, "7-Normal-CampaignStage-E03-S07-Helmet,Boots"),
        (new() { missionType = CountWinArtifacts, artifactTypes = [ArtifactType.Helmet], optionalMinRank = [2], optionalMaxRank = [4] }, new CountArtifactPayload(ArtifactType.Helmet, 4), 1, null),
        (new() { missionType = CountWinArtifacts, artifactTypes = [ArtifactType.Helmet], optionalMinRank = [2], optionalMaxRank = [4] }, new CountArtifactPayload(ArtifactType.Helmet, 5), 0, null),
        (new() { missionType = CountWinPotions, potionType = PotionType.Greater }, new CountPotionPayload(PotionType.Greater, 6), 6, null),
        (new() { missionType = CountWinDragonFoodOfSize, dragonFoodSize = DragonFoodSize.Medium }, new CountWinDragonFoodOfSizeMissionPayload(DragonFoodSize.Huge, 2), 2, null),

        // Actions at home
        (new() { missionType = CountLevelUpFactionHeroes, optionalCharacterFaction = [CharacterFaction.Pirates] }, new CountAltarLevelUpPayload(CharacterFaction.Pirates, 4), 4, null),
        (new() { missionType = CountMissionUpgradeArtifactToLevel, artifactLevel = 12 }, new CountUpgradeArtifactCountMissionPayload(12), 1, "12"),
        (new() { missionType = CountUpgradeAccessoryToLevel, artifactLevel = 12 }, new CountUpgradeAccessoryCountMissionPayload(11), 0, null),
        (new() { missionType = CountUpgradeArtifactsOfType, artifactTypes = [ArtifactType.Boots], level = 8 }, new CountUpgradeArtifactsOfTypePayload(ArtifactType.Boots, 6, 9), 1, null),
        (new() { missionType = CountUpgradeArtifactsOfType, artifactTypes = [ArtifactType.Boots], level = 8 }, new CountUpgradeArtifactsOfTypePayload(ArtifactType.Boots, 8, 9), 0, null),
        (new() { missionType = CountTrainHeroesInBarracksLevel, level = 3 }, new CountTrainHeroInRecruitCenterLevelMissionPayload(5), 1, null),
        (new() { missionType = CountCraftGearInForgeLevel, level = 3 }, new CountCraftGearInForgeLevelMissionPayload(2), 0, null),
        (new() { missionType = CountHatchDragonInDragonPitLevel, level = 3 }, new CountHatchDragonInDragonPitLevelMissionPayload(3), 1, null),
        (new() { missionType = RankUpHero, heroRank = 4 }, new CountRankUpHeroCountMissionPayload(4), 1, "4"),
        (new() { missionType = CountLoginForDays, subdivisionId = "days" }, new CountShieldPayload(IsDestroy: true, 0), 1, "days"),
    ];

    /// <summary>
    /// Made anew for each test case, so counts reported for one row can't show up in another.
    /// </summary>
    readonly Household home = new(new Tests.Saves.FakeDisk(), content: RealContent.Tables);

    /// <summary>
    /// The cases carry an index because xunit can serialise a number and so list and run each row
    /// by itself. A row added to the table is tested without a change here.
    /// </summary>
    public static TheoryData<int> Rows => [.. Enumerable.Range(0, rows.Length)];

    public void Dispose() => home.Dispose();

    [Theory, MemberData(nameof(Rows))]
    public void A_mission_counts_the_deeds_that_concern_it(int index)
    {
        var (definition, deed, count, key) = rows[index];
        var quest = Begin(definition);
        // The manager gets the deed without being told which quest it is for, so the mission
        // itself has to decide whether it counts.
        home.Get<IPlayerSideQuestManager>().NotifyCountMission(deed);
        // The kind is compared as well, so a failure shows which mission the row was about.
        Assert.Equal((definition.missionType, count, key), (quest.questID, home.Get<IPlayerSideQuestManager>().GetMissionCurrentProgress(quest), quest.subdivisionId));
    }

    /// <summary>
    /// The player is prepared once, and the expectations below then read the same state through
    /// different missions.
    /// </summary>
    [Fact]
    public void Missions_look_how_things_stand()
    {
        var (player, saga) = (home.Player, home.Player.data.GetSagaProgressData(SagaDifficulty.Normal));
        foreach (var (name, level, rank, ascension) in new[] { ("lucan", 35, 3, 1), ("robin", 12, 2, 0), ("pip", 5, 1, 0) })
        {
            // The three heroes fall on different sides of the limits asked for below: level 12 and
            // rank 2 leave out pip, and ascension 1 leaves out robin as well.
            var hero = home.Recruit(RealContent.IdOf(name));
            (hero.Data.level, hero.Data.rank, hero.Data.ascensionLevel) = (level, rank, ascension);
        }
        // The expectations on abilities rest on the first character being Epic: the upgrade counts
        // for Epic and not for Common.
        player.AllCharacters[0].Data.AbilityUpgrades["any"] = 1;
        player.data.FusedAmountPerCharacterId[60] = 3;
        player.data.name = "Lucan 47";
        // One stage with blitz stars serves four expectations: it is cleared, its episode has one
        // stage with 3 stars, there is one blitz victory, and the campaign has 3 stars in all.
        home.Get<IGameProgressManager>().CompleteCampaignStage("CampaignStage-E01-S01", null, StageStars.BlitzStars, EpisodeType.Story, null);

        // Lucan has rank 3 and counts too, so the rank is a minimum. The 5 in the key is the
        // target that Expect sets.
        Expect(2, "2-5-", new() { missionType = QueryGetHeroesInRank, heroRank = 2 });
        Expect(1, "1-5--", new() { missionType = QueryAscendHero, level = 1 });
        // Lucan is the ascended hero of the line above, but not of Faith. The class also enters
        // the key, so the two missions don't share a count.
        Expect(0, "1-5-Faith-", new() { missionType = QueryAscendHero, level = 1, optionalCharacterClass = [CharacterClasses.Faith] });
        Expect(2, "12-5--", new() { missionType = QueryUpgradeHeroesToLevel, level = 12, heroRank = 2 });
        Expect(1, "Epic", new() { missionType = QueryUpgradeAbility, rarity = [ObjectRarity.Epic] });
        // Without a rarity the key is that of Common, not one for all rarities.
        Expect(0, "Common", new() { missionType = QueryUpgradeAbility });
        Expect(3, "60", new() { missionType = QueryFuseHero, characterId = 60 });
        Expect(1, "CampaignStage-E01-S01-Normal", new() { missionType = QueryClearCampaignStage, stageId = "CampaignStage-E01-S01" });
        Expect(1, "1-Normal", new() { missionType = QueryEarn3Stars, episode = 1 });
        Expect(1, "Normal", new() { missionType = QueryBlitzVictories });
        Expect(3, "Normal", new() { missionType = QueryEarnStarsInCampaign });
        // "Lucan 47" doesn't count as a name the player has chosen, while the name set next does.
        Expect(0, null, new() { missionType = QueryChangeUserName });
        player.data.name = "Lucan the Great";
        Expect(1, null, new() { missionType = QueryChangeUserName });

        // These need services that don't exist in this test.
        Expect(0, "3-5", new() { missionType = QueryReachAccessoryDungeonLevel, level = 3 });
        // Several ids are joined by a comma into one key. With a count of 0, it is the kind and
        // the key that these last lines prove.
        Expect(0, "a,b", new() { missionType = QueryExploreGeneric, uniqueIds = ["a", "b"] });
        Expect(0, "Gold1", new() { missionType = QueryReachRaidsArenaTier, tierType = Game.Arena.TierType.Gold1 });
    }

    /// <summary>
    /// Starts the mission afresh, so it must find its count in the player's present state. The
    /// target 5 lies above the highest count expected, 3, and is part of several keys: "12-5--" is
    /// level 12 with target 5.
    /// </summary>
    void Expect(int count, string? key, MissionDto definition)
    {
        var quest = Begin(definition, target: 5);
        home.Get<IPlayerSideQuestManager>().NotifyQueryMissions();
        Assert.Equal((definition.missionType, count, key), (quest.questID, home.Get<IPlayerSideQuestManager>().GetMissionCurrentProgress(quest), quest.subdivisionId));
    }

    /// <summary>
    /// The default target is far above sums such as 302, and it is part of a key:
    /// CountDailyGuildBossDamage expects "Hard-1000". Another default would break those rows.
    /// </summary>
    SideQuest Begin(MissionDto definition, int target = 1000)
    {
        // The copy made by "with" gets the goal, so the definitions in the static table stay as
        // they are. Goals written in a row would be replaced here.
        var wanted = new MissionConfigsDataObject { Missions = [definition with { goals = [new() { target = target }] }] };
        // Expect comes here many times with the same household, so the counters of the mission
        // before are cleared before the next one starts.
        home.Get<IPlayerActionsCountManager>().ResetCounters(SideQuestType.MiniEventStarter, null, resetAll: true);
        home.Get<IPlayerSideQuestManager>().InitMiniEventMissions(wanted, SideQuestType.MiniEventStarter);
        // Fails if the definition gave no quest, or if the mission begun before is still in the
        // list.
        return Assert.Single(home.Get<IPlayerSideQuestManager>().GetActiveSideQuests(SideQuestType.MiniEventStarter, []));
    }

    /// <summary>
    /// Victory outside the arena unless a row says otherwise. Defeated enemies count in a lost
    /// battle too, 101 for those by Faith, but a mission to win counts 0.
    /// </summary>
    static CountMissionBattleQueryPayload Battle(BattleInfoResult result = BattleInfoResult.Victory, bool isArena = false) => new(new Deeds(), result, isArena);

    /// <summary>
    /// The numbers tell the sources apart: Force gives 2, Pirates give 1, and a mission without a
    /// filter gives 3, the sum over the classes and not over the factions.
    /// </summary>
    static CountMissionBattlesLevelUpPayload Lessons => new(
        new Dictionary<CharacterClasses, int> { [CharacterClasses.Force] = 2, [CharacterClasses.Faith] = 1 }, new Dictionary<CharacterFaction, int> { [CharacterFaction.Pirates] = 1 });

    /// <summary>
    /// For CountGuildBossDamage the difficulty is a minimum: with Hard wanted, Brutal counts its
    /// 120 and Normal counts 0. CountDailyGuildBossDamage counts even Easy, unless its flag is set.
    /// </summary>
    static CountMissionGuildBossDamagePayload Bite(GuildBossDifficulty difficulty) => new(120, difficulty, GuildBossCategory.DailyGuildBoss, GuildBossType.Spider);

    /// <summary>
    /// Gold comes in two parts to show that amounts are added up: 150 and 100 make 250, although
    /// the mission names a reward of 100.
    /// </summary>
    static CountMissionEndBattleRewardsPayload Spoils(IBattleStageData stage, SagaDifficulty difficulty = default, BattleInfoResult result = BattleInfoResult.Victory) =>
        new([new(RewardType.gold, 150), new(RewardType.gold, 100), helmet, ring], stage, difficulty, [], DidUseAutoEntireBattle: false, result);

    static PlayerReward PlayerReward(RewardType type, int rank, int itemId, ArtifactType artifact) => new(type, rank, itemId, (int)artifact);

    /// Statistics of a battle with three heroes of Faith among four. Each value is different, and shows which rules were requested.
    sealed class Deeds : IBattleStatisticsQuery
    {
        /// <summary>
        /// The ones digit tells which statistic was asked for and the hundreds tell which rules
        /// came with it: hits by healers on Epic enemies are 2 + 100 + 200 = 302. KILLS_BY_TYPE
        /// plus the targeting type has to stay below 100 to keep this readable.
        /// </summary>
        public const int KILLS = 1, HITS = 2, HEALS = 3, DAMAGE = 4, MELEE_KILLS = 5, RANGED_KILLS = 6, STATUSES = 7, KILLS_BY_TYPE = 20, BY_SOME = 100, TO_SOME = 200;

        /// <summary>
        /// Class id and rule type must both fit, so a rule about a faction gets 0, and so does
        /// null. The arena row wants 2 heroes of Faith and is content with these 3.
        /// </summary>
        public int GetStartingArmyMatchingRuleAmount(BattleRule? heroBattleRule) => heroBattleRule?.ClassId == CharacterClasses.Faith && heroBattleRule.Type == BattleRuleType.Class ? 3 : 0;
        /// <summary>
        /// One hero of the four isn't of Faith, so a victory with Faith alone must not count.
        /// </summary>
        public bool IsStartingArmyMatchingRule(BattleRule? heroBattleRule) => false;
        /// <summary>
        /// A mission that names no class passes no rule, and any dragon will do.
        /// </summary>
        public bool IsDragonMatchingRule(BattleRule? dragonBattleRule) => dragonBattleRule is null;
        /// <summary>
        /// Damage by dragons comes with a rule for the actors and none for the targets, which gives
        /// 104.
        /// </summary>
        public int GetDamageDealt(BattleRule? actorsRule, BattleRule? targetsRule) => DAMAGE + Rules(actorsRule, targetsRule);
        /// <summary>
        /// The variants by targeting type and by range give 0, so a mission that asked one of them
        /// for plain damage would be noticed.
        /// </summary>
        public int GetDamageDealt(AbilityTargetingType targetingType, BattleRule? actorsRule, BattleRule? targetsRule) => 0;
        public int GetDamageDealt(FilterByRange type, BattleRule? actorsRule, BattleRule? targetsRule) => 0;
        public int GetHealedAmount(BattleRule? actorsRule, BattleRule? targetsRule) => HEALS + Rules(actorsRule, targetsRule);
        public int GetEnemiesKilledAmount(BattleRule? actorsRule, BattleRule? targetsRule) => KILLS + Rules(actorsRule, targetsRule);
        /// <summary>
        /// The rules are left out of this sum; what the row checks is that the right targeting type
        /// arrives.
        /// </summary>
        public int GetEnemiesKilledAmount(AbilityTargetingType targetingType, BattleRule? actorsRule, BattleRule? targetsRule) => KILLS_BY_TYPE + (int)targetingType;
        /// <summary>
        /// Whatever isn't Melee is answered as ranged.
        /// </summary>
        public int GetEnemiesKilledAmount(FilterByRange type, BattleRule? actorsRule, BattleRule? targetsRule) => type == FilterByRange.Melee ? MELEE_KILLS : RANGED_KILLS;
        public int GetMinionsKilledAmount(BattleRule? actorsRule, BattleRule? targetsRule) => 0;
        public int GetLargeBossesKilledAmount(BattleRule? actorsRule) => 0;
        public int GetEnemiesHitAmount(BattleRule? actorsRule, BattleRule? targetsRule) => HITS + Rules(actorsRule, targetsRule);
        public int GetLargeBossesHitAmount(BattleRule? actorsRule) => 0;
        public int GetSummonedMinionsAmount() => 0;
        public int GetExtraTurnsGivenAmount() => 0;
        public int GetStatusAppliedAmount(CharacterStatusBaseData? status, BattleRule? targetsRule) => 0;
        /// <summary>
        /// A mission for a kind of effect must use this variant to reach 7, since the one for a
        /// single status gives 0.
        /// </summary>
        public int GetStatusAppliedAmount(StatusEffectType effectType, BattleRule? targetsRule) => effectType == StatusEffectType.Debuff ? STATUSES : 0;
        public int GetShieldsGained() => 0;
        public int GetShieldsDestroyed() => 0;

        /// <summary>
        /// Looks at whether a rule is present, not at what it says, so the sum is 0, 100, 200 or
        /// 300.
        /// </summary>
        static int Rules(BattleRule? actors, BattleRule? targets) => (actors is null ? 0 : BY_SOME) + (targets is null ? 0 : TO_SOME);
    }
}
