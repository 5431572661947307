/*
 * Creates the mission object that fits a definition from the server. A static table leads from the
 * mission type to a factory, each of which is Make closed over one mission class, and Create picks
 * the factory, runs it and then sets the list type and the first goal. Callers should get missions
 * through Create, because a mission that is merely constructed hasn't selected the requirement of
 * its first goal. A new type of mission needs its class and an entry in the table.
 */
using Game.Missions.Kinds;
using Game.Missions.Templates;
using Infrastructure.Wiring;
using static Game.Missions.MissionType;

namespace Game.Missions;

/// Which class measures which type of mission.
public static class MissionKinds
{
    /// <summary>
    /// Several types may share a class, as CountCraftGearInForgeLevel and its weekly variant do;
    /// the mission then still knows its own type through dto. Where an enum member and a class have
    /// the same name, both are qualified, since the static using of MissionType would otherwise
    /// make the name ambiguous. Entries are assigned through the indexer, so a second entry for the
    /// same type would replace the first without an error.
    /// </summary>
    static readonly Dictionary<MissionType, Func<Container, MissionDto, Mission>> kinds = new()
    {
        // What a battle was like
        [CountApplyStatus] = Make<CountApplyStatusMission>,
        [CountDealDamageWithDragons] = Make<CountDealDamageWithDragonsMission>,
        [CountDefeatBosses] = Make<CountDefeatBossesMission>,
        [CountDefeatEnemies] = Make<CountDefeatEnemiesMission>,
        [CountDefeatEnemiesUsingAttackType] = Make<CountDefeatEnemiesUsingAttackTypeMission>,
        [CountDefeatEnemiesUsingRangeType] = Make<CountDefeatEnemiesUsingRangeTypeMission>,
        [CountGainOrDestroyShields] = Make<CountGainOrDestroyShieldsMission>,
        [CountHealHeroes] = Make<CountHealHeroesMission>,
        [CountHitEnemies] = Make<CountHitEnemiesMission>,
        [CountHitEnemiesWithDragons] = Make<CountHitEnemiesWithDragonsMission>,
        [CountLevelUpClassOrFactionHeroesInBattles] = Make<CountLevelUpClassOrFactionHeroesInBattlesMission>,
        [CountWinArenaBattlesUsingHeroes] = Make<CountWinArenaBattlesUsingHeroesMission>,
        [CountWinBattlesUsingDragonOfClass] = Make<CountWinBattlesUsingDragonOfClassMission>,
        [CountWinBattlesUsingOnly] = Make<CountWinBattlesUsingOnlyMission>,
        [CountWinBattlesWithoutAny] = Make<CountWinBattlesWithoutAnyMission>,
        [CountWinMultiBattleInDungeonLevel] = Make<CountWinMultiBattleInDungeonLevelMission>,
        [CountClearRovuvodeStage] = Make<CountMissionClearRovuvodeStage>,
        [CountClearPhantomStage] = Make<CountMissionClearPhantomStage>,
        [CountDailyGuildBossDamage] = Make<CountMissionDamageToDailyGuildBoss>,
        [MissionType.CountGuildBossDamage] = Make<Kinds.CountGuildBossDamage>,

        // What it brought
        [CountWinArtifactFromDungeons] = Make<CountMissionWinArtifactFromDungeons>,
        [CountWinArtifactPrimaryWithStatFromStage] = Make<CountMissionWinArtifactSetWithPrimaryStatFromStage>,
        [CountWinArtifactSetFromStage] = Make<CountMissionWinArtifactsSetFromStage>,
        [CountWinRewardTypeFromDungeons] = Make<CountMissionWinRewardTypeFromDungeons>,
        [CountWinArtifacts] = Make<CountWinArtifactsMission>,
        [CountWinDragonFoodOfSize] = Make<CountWinDragonFoodOfSizeMission>,
        [CountWinPotions] = Make<CountWinPotionsMission>,

        // What is done at home
        [CountCraftGearInForgeLevel] = Make<CountMissionCraftGearInForgeLevel>,
        [CountCraftGearInForgeLevelWeekly] = Make<CountMissionCraftGearInForgeLevel>,
        [CountHatchDragonInDragonPitLevel] = Make<CountMissionHatchDragonInDragonPitLevel>,
        [CountHatchDragonInDragonPitLevelWeekly] = Make<CountMissionHatchDragonInDragonPitLevel>,
        [CountTrainHeroesInBarracksLevel] = Make<CountMissionTrainHeroInRecruitCenterLevel>,
        [CountTrainHeroesInBarracksLevelDaily] = Make<CountMissionTrainHeroInRecruitCenterLevel>,
        [CountLevelUpFactionHeroes] = Make<CountLevelUpFactionHeroesMission>,
        [CountLoginForDays] = Make<CountLoginForDaysMission>,
        [RankUpHero] = Make<CountMissionRankUpHero>,
        [UseEnergy] = Make<CountMissionSpendEnergy>,
        [CountUpgradeAccessoryToLevel] = Make<CountMissionUpgradeAccessoryToLevel>,
        [MissionType.CountMissionUpgradeArtifactToLevel] = Make<Kinds.CountMissionUpgradeArtifactToLevel>,
        [CountUpgradeArtifactsOfType] = Make<CountUpgradeArtifactsOfTypeMission>,
        [UpgradeArtitactEventAndPeriodic] = Make<CountUpgradeArtifactsToLevel>,

        // How things stand
        [MissionType.QueryAscendHero] = Make<Kinds.QueryAscendHero>,
        [MissionType.QueryCompleteDragonFusionLevel] = Make<Kinds.QueryCompleteDragonFusionLevel>,
        [MissionType.QueryGetDragonsInRank] = Make<Kinds.QueryGetDragonsInRank>,
        [MissionType.QueryGetHeroesInRank] = Make<Kinds.QueryGetHeroesInRank>,
        [MissionType.QueryGuildBossQuickBattleUnlocked] = Make<Kinds.QueryGuildBossQuickBattleUnlocked>,
        [QueryAssignPartyOfPowerToStructure] = Make<QueryMissionAssignPartyOfPowerInStructure>,
        [QueryChangeUserName] = Make<QueryMissionChangeUserName>,
        [QueryClearCampaignStage] = Make<QueryMissionClearStage>,
        [QueryEarn3Stars] = Make<QueryMissionEarn3StarsInAllStages>,
        [QueryBlitzVictories] = Make<QueryMissionEarnBlitzStageVictories>,
        [QueryEarnStarsInCampaign] = Make<QueryMissionEarnStarsInCampaign>,
        [QueryEquipHeroWithArtifacts] = Make<QueryMissionEquipHeroWithArtifacts>,
        [QueryExploreGeneric] = Make<QueryMissionExploreGeneric>,
        [QueryFuseHero] = Make<QueryMissionFuseHero>,
        [QueryJoinOrCreateGuild] = Make<QueryMissionJoinOrCreateGuild>,
        [QueryReachAccessoryDungeonLevel] = Make<QueryMissionReachAccessoryDungeonLevel>,
        [QueryReachArenaTier] = Make<QueryMissionReachArenaTier>,
        [QueryUnlockTalentTier] = Make<QueryMissionUnlockTalentTier>,
        [QueryUpgradeAbility] = Make<QueryMissionUpgradeAbility>,
        [QueryUpgradeAnyPillarsOfPowerBonusToLevel] = Make<QueryMissionUpgradeAnyPillarsOfPowerBonusToLevel>,
        [QueryUpgradeHeroesToLevel] = Make<QueryMissionUpgradeHeroesToLevel>,
        [QueryUpgradeStructureToLevel] = Make<QueryMissionUpgradeStructureToLevel>,
        [MissionType.QueryReachRaidsArenaTier] = Make<Kinds.QueryReachRaidsArenaTier>,
        [QueryReachSpecificDungeonLevel] = Make<QueryReachSpecificDungeonLevelMission>,
        [MissionType.QueryUnlockPhantomQuickBattle] = Make<Kinds.QueryUnlockPhantomQuickBattle>,
    };

    /// Ready for its first goal.
    public static Mission Create(Container services, MissionDto dto, SideQuestType type)
    {
        // A type without an entry gets CountMissionGeneric instead of an exception, so a forgotten
        // entry shows up only as a mission that behaves generically.
        var mission = kinds.GetValueOrDefault(dto.missionType, Make<CountMissionGeneric>)(services, dto);
        // Description depends on this: when the dto has no description of its own,
        // progression-like lists use the text key with ".How" appended, other lists the plain
        // name.
        mission.SideQuestType = type;
        // The index is 0 already, but the assignment isn't redundant: its setter calls
        // PerformRotation, here with 0 + 0 = 0, and that selects the first requirement, such as
        // the first artifact type in CountUpgradeArtifactsOfTypeMission. Setting RotationOffset to
        // 2 later selects again, with offset 2.
        mission.CurrentGoalIndex = 0;
        return mission;
    }

    /// <summary>
    /// Gives all factories one signature, so that the table can hold them as delegates without
    /// creating any mission up front. The constraint lets the result be returned as a Mission and
    /// makes an entry with an unrelated class fail to compile. The dto is handed over explicitly
    /// because it differs for each mission.
    /// </summary>
    static Mission Make<T>(Container services, MissionDto dto) where T : Mission => services.Create<T>(dto);
}
