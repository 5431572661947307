using Game.Missions.Kinds;
using Game.Missions.Templates;
using Infrastructure.Wiring;
using static Game.Missions.MissionType;

namespace Game.Missions;

/// The properties of each type of mission. Types that aren't listed are simple counters for progression tracks, passes and mini events.
public static class MissionTypeRegistry
{
    /// <param name="Make">Creates the mission object.</param> <param name="IsForLists">True if only daily, weekly and monthly quests use the type.</param>
    /// <param name="IsYesOrNo">True if it can only be completed or not, so that its target is 1.</param>
    public sealed record Kind(Func<Container, MissionDto, Mission> Make, bool IsForLists = false, bool IsYesOrNo = false);

    static readonly Kind counted = Measured<CountMissionGeneric>();

    static readonly Dictionary<MissionType, Kind> kinds = new()
    {
        // Simple counters for daily, weekly and monthly quests
        [Login] = Measured<CountMissionGeneric>(isForLists: true),
        [SummonHero] = Measured<CountMissionGeneric>(isForLists: true),
        [LevelUpHeroes] = Measured<CountMissionGeneric>(isForLists: true),
        [AttemptUpgradeArtifact] = Measured<CountMissionGeneric>(isForLists: true),
        [FightInArena] = Measured<CountMissionGeneric>(isForLists: true),
        [WinCampaignStage] = Measured<CountMissionGeneric>(isForLists: true),
        [CompleteAllDailyQuests] = Measured<CountMissionGeneric>(isForLists: true),
        [BeatDungeonBoss] = Measured<CountMissionGeneric>(isForLists: true),
        [AscendHero] = Measured<CountMissionGeneric>(isForLists: true),
        [CountFinishGuildBossFight] = Measured<CountMissionGeneric>(isForLists: true),
        [WinPhantomPortalBattles] = Measured<CountMissionGeneric>(isForLists: true),
        [UnlockTalents] = Measured<CountMissionGeneric>(isForLists: true),
        [UnlockHighTierTalents] = Measured<CountMissionGeneric>(isForLists: true),

        // Missions that count actions in battles
        [CountApplyStatus] = Measured<CountApplyStatusMission>(),
        [CountDealDamageWithDragons] = Measured<CountDealDamageWithDragonsMission>(),
        [CountDefeatBosses] = Measured<CountDefeatBossesMission>(),
        [CountDefeatEnemies] = Measured<CountDefeatEnemiesMission>(),
        [CountDefeatEnemiesUsingAttackType] = Measured<CountDefeatEnemiesUsingAttackTypeMission>(),
        [CountDefeatEnemiesUsingRangeType] = Measured<CountDefeatEnemiesUsingRangeTypeMission>(),
        [CountGainOrDestroyShields] = Measured<CountGainOrDestroyShieldsMission>(),
        [CountHealHeroes] = Measured<CountHealHeroesMission>(),
        [CountHitEnemies] = Measured<CountHitEnemiesMission>(),
        [CountHitEnemiesWithDragons] = Measured<CountHitEnemiesWithDragonsMission>(),
        [CountLevelUpClassOrFactionHeroesInBattles] = Measured<CountLevelUpClassOrFactionHeroesInBattlesMission>(),
        [CountWinArenaBattlesUsingHeroes] = Measured<CountWinArenaBattlesUsingHeroesMission>(),
        [CountWinBattlesUsingDragonOfClass] = Measured<CountWinBattlesUsingDragonOfClassMission>(),
        [CountWinBattlesUsingOnly] = Measured<CountWinBattlesUsingOnlyMission>(),
        [CountWinBattlesWithoutAny] = Measured<CountWinBattlesWithoutAnyMission>(),
        [CountWinMultiBattleInDungeonLevel] = Measured<CountWinMultiBattleInDungeonLevelMission>(),
        [CountClearRovuvodeStage] = Measured<CountMissionClearRovuvodeStage>(),
        [CountClearPhantomStage] = Measured<CountMissionClearPhantomStage>(),
        [CountDailyGuildBossDamage] = Measured<CountMissionDamageToDailyGuildBoss>(),
        [MissionType.CountGuildBossDamage] = Measured<Kinds.CountGuildBossDamage>(),

        // Missions that count rewards of battles
        [CountWinArtifactFromDungeons] = Measured<CountMissionWinArtifactFromDungeons>(),
        [CountWinArtifactPrimaryWithStatFromStage] = Measured<CountMissionWinArtifactSetWithPrimaryStatFromStage>(),
        [CountWinArtifactSetFromStage] = Measured<CountMissionWinArtifactsSetFromStage>(),
        [CountWinRewardTypeFromDungeons] = Measured<CountMissionWinRewardTypeFromDungeons>(),
        [CountWinArtifacts] = Measured<CountWinArtifactsMission>(),
        [CountWinDragonFoodOfSize] = Measured<CountWinDragonFoodOfSizeMission>(),
        [CountWinPotions] = Measured<CountWinPotionsMission>(),

        // Missions that count actions outside of battles
        [CountCraftGearInForgeLevel] = Measured<CountMissionCraftGearInForgeLevel>(),
        [CountCraftGearInForgeLevelWeekly] = Measured<CountMissionCraftGearInForgeLevel>(isForLists: true),
        [CountHatchDragonInDragonPitLevel] = Measured<CountMissionHatchDragonInDragonPitLevel>(),
        [CountHatchDragonInDragonPitLevelWeekly] = Measured<CountMissionHatchDragonInDragonPitLevel>(isForLists: true),
        [CountTrainHeroesInBarracksLevel] = Measured<CountMissionTrainHeroInRecruitCenterLevel>(),
        [CountTrainHeroesInBarracksLevelDaily] = Measured<CountMissionTrainHeroInRecruitCenterLevel>(isForLists: true),
        [CountLevelUpFactionHeroes] = Measured<CountLevelUpFactionHeroesMission>(),
        [CountLoginForDays] = Measured<CountLoginForDaysMission>(),
        [RankUpHero] = Measured<CountMissionRankUpHero>(isForLists: true),
        [UseEnergy] = Measured<CountMissionSpendEnergy>(isForLists: true),
        [CountUpgradeAccessoryToLevel] = Measured<CountMissionUpgradeAccessoryToLevel>(),
        [MissionType.CountMissionUpgradeArtifactToLevel] = Measured<Kinds.CountMissionUpgradeArtifactToLevel>(),
        [CountUpgradeArtifactsOfType] = Measured<CountUpgradeArtifactsOfTypeMission>(),
        [UpgradeArtitactEventAndPeriodic] = Measured<CountUpgradeArtifactsToLevel>(isForLists: true),

        // Missions that check the current state of the game
        [MissionType.QueryAscendHero] = Measured<Kinds.QueryAscendHero>(),
        [MissionType.QueryCompleteDragonFusionLevel] = Measured<Kinds.QueryCompleteDragonFusionLevel>(),
        [MissionType.QueryGetDragonsInRank] = Measured<Kinds.QueryGetDragonsInRank>(),
        [MissionType.QueryGetHeroesInRank] = Measured<Kinds.QueryGetHeroesInRank>(),
        [MissionType.QueryGuildBossQuickBattleUnlocked] = Measured<Kinds.QueryGuildBossQuickBattleUnlocked>(isYesOrNo: true),
        [QueryAssignPartyOfPowerToStructure] = Measured<QueryMissionAssignPartyOfPowerInStructure>(),
        [QueryChangeUserName] = Measured<QueryMissionChangeUserName>(isYesOrNo: true),
        [QueryClearCampaignStage] = Measured<QueryMissionClearStage>(),
        [QueryEarn3Stars] = Measured<QueryMissionEarn3StarsInAllStages>(),
        [QueryBlitzVictories] = Measured<QueryMissionEarnBlitzStageVictories>(),
        [QueryEarnStarsInCampaign] = Measured<QueryMissionEarnStarsInCampaign>(),
        [QueryEquipHeroWithArtifacts] = Measured<QueryMissionEquipHeroWithArtifacts>(),
        [QueryExploreGeneric] = Measured<QueryMissionExploreGeneric>(),
        [QueryFuseHero] = Measured<QueryMissionFuseHero>(),
        [QueryJoinOrCreateGuild] = Measured<QueryMissionJoinOrCreateGuild>(isYesOrNo: true),
        [QueryReachAccessoryDungeonLevel] = Measured<QueryMissionReachAccessoryDungeonLevel>(),
        [QueryReachArenaTier] = Measured<QueryMissionReachArenaTier>(isYesOrNo: true),
        [QueryUnlockTalentTier] = Measured<QueryMissionUnlockTalentTier>(),
        [QueryUpgradeAbility] = Measured<QueryMissionUpgradeAbility>(isYesOrNo: true),
        [QueryUpgradeAnyPillarsOfPowerBonusToLevel] = Measured<QueryMissionUpgradeAnyPillarsOfPowerBonusToLevel>(),
        [QueryUpgradeHeroesToLevel] = Measured<QueryMissionUpgradeHeroesToLevel>(),
        [QueryUpgradeStructureToLevel] = Measured<QueryMissionUpgradeStructureToLevel>(),
        [MissionType.QueryReachRaidsArenaTier] = Measured<Kinds.QueryReachRaidsArenaTier>(isYesOrNo: true),
        [QueryReachSpecificDungeonLevel] = Measured<QueryReachSpecificDungeonLevelMission>(isYesOrNo: true),
        [MissionType.QueryUnlockPhantomQuickBattle] = Measured<Kinds.QueryUnlockPhantomQuickBattle>(isYesOrNo: true),
    };

    public static Kind Of(MissionType type) => kinds.GetValueOrDefault(type, counted);

    /// Creates the mission that measures a quest's progress. A mission can have several goals, one after another, and starts with the first.
    public static Mission Create(Container services, MissionDto dto, SideQuestType type)
    {
        var mission = Of(dto.missionType).Make(services, dto);
        mission.SideQuestType = type;
        mission.CurrentGoalIndex = 0;
        return mission;
    }

    static Kind Measured<T>(bool isForLists = false, bool isYesOrNo = false) where T : Mission
        => new((services, dto) => services.Create<T>(dto), isForLists, isYesOrNo);
}
