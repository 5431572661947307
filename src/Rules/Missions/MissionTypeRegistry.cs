/*
 * Maps mission types to a Kind, which holds a delegate that builds the mission object and two
 * flags about where and how the type may be used. PlayerSideQuestManager calls Create for each
 * definition when it makes a list of quests; Create finds the kind with Of, runs its delegate and
 * prepares the result. MissionValidator also calls Of, but reads just the flags and compares them
 * with the definitions. Create itself ignores the flags, so a wrong flag changes what the
 * validator reports, not which mission is built.
 */
using Game.Missions.Kinds;
using Game.Missions.Templates;
using Infrastructure.Wiring;
using static Game.Missions.MissionType;

namespace Game.Missions;

/// The properties of each type of mission. Types that aren't listed are simple counters for progression tracks, passes and mini events.
public static class MissionTypeRegistry
{
    /// <param name="Make">Creates the mission object.</param>
    /// <param name="IsForLists">True if only daily, weekly and monthly quests use the type.</param>
    /// <param name="IsYesOrNo">True if it can only be completed or not, so that its target is 1.</param>
    public sealed record Kind(Func<Container, MissionDto, Mission> Make, bool IsForLists = false, bool IsYesOrNo = false);

    /// <summary>
    /// Both flags are false, so MissionValidator reports an unlisted type when it finds it in a
    /// quest list, but accepts it on a track. A new simple counter for daily, weekly or monthly
    /// quests therefore needs its own entry below, even though it uses the same class as this
    /// default.
    /// </summary>
    static readonly Kind defaultKind = CreateKind<CountMissionGeneric>();

    /// <summary>
    /// Entries are assigned by key, so a type listed twice doesn't fail: the later entry silently
    /// wins. Two types can share a class and differ only in a flag, as CountCraftGearInForgeLevel
    /// (for tracks) and CountCraftGearInForgeLevelWeekly (for lists) do. The prefixes MissionType
    /// and Kinds are needed where a mission class has the same name as its type, because the short
    /// name would be ambiguous.
    /// </summary>
    static readonly Dictionary<MissionType, Kind> kinds = new()
    {
        // Simple counters for daily, weekly and monthly quests
        [Login] = CreateKind<CountMissionGeneric>(isForLists: true),
        [SummonHero] = CreateKind<CountMissionGeneric>(isForLists: true),
        [LevelUpHeroes] = CreateKind<CountMissionGeneric>(isForLists: true),
        [AttemptUpgradeArtifact] = CreateKind<CountMissionGeneric>(isForLists: true),
        [FightInArena] = CreateKind<CountMissionGeneric>(isForLists: true),
        [WinCampaignStage] = CreateKind<CountMissionGeneric>(isForLists: true),
        [CompleteAllDailyQuests] = CreateKind<CountMissionGeneric>(isForLists: true),
        [BeatDungeonBoss] = CreateKind<CountMissionGeneric>(isForLists: true),
        [AscendHero] = CreateKind<CountMissionGeneric>(isForLists: true),
        [CountFinishGuildBossFight] = CreateKind<CountMissionGeneric>(isForLists: true),
        [WinPhantomPortalBattles] = CreateKind<CountMissionGeneric>(isForLists: true),
        [UnlockTalents] = CreateKind<CountMissionGeneric>(isForLists: true),
        [UnlockHighTierTalents] = CreateKind<CountMissionGeneric>(isForLists: true),

        // Missions that count actions in battles
        [CountApplyStatus] = CreateKind<CountApplyStatusMission>(),
        [CountDealDamageWithDragons] = CreateKind<CountDealDamageWithDragonsMission>(),
        [CountDefeatBosses] = CreateKind<CountDefeatBossesMission>(),
        [CountDefeatEnemies] = CreateKind<CountDefeatEnemiesMission>(),
        [CountDefeatEnemiesUsingAttackType] = CreateKind<CountDefeatEnemiesUsingAttackTypeMission>(),
        [CountDefeatEnemiesUsingRangeType] = CreateKind<CountDefeatEnemiesUsingRangeTypeMission>(),
        [CountGainOrDestroyShields] = CreateKind<CountGainOrDestroyShieldsMission>(),
        [CountHealHeroes] = CreateKind<CountHealHeroesMission>(),
        [CountHitEnemies] = CreateKind<CountHitEnemiesMission>(),
        [CountHitEnemiesWithDragons] = CreateKind<CountHitEnemiesWithDragonsMission>(),
        [CountLevelUpClassOrFactionHeroesInBattles] = CreateKind<CountLevelUpClassOrFactionHeroesInBattlesMission>(),
        [CountWinArenaBattlesUsingHeroes] = CreateKind<CountWinArenaBattlesUsingHeroesMission>(),
        [CountWinBattlesUsingDragonOfClass] = CreateKind<CountWinBattlesUsingDragonOfClassMission>(),
        [CountWinBattlesUsingOnly] = CreateKind<CountWinBattlesUsingOnlyMission>(),
        [CountWinBattlesWithoutAny] = CreateKind<CountWinBattlesWithoutAnyMission>(),
        [CountWinMultiBattleInDungeonLevel] = CreateKind<CountWinMultiBattleInDungeonLevelMission>(),
        [CountClearRovuvodeStage] = CreateKind<CountMissionClearRovuvodeStage>(),
        [CountClearPhantomStage] = CreateKind<CountMissionClearPhantomStage>(),
        [CountDailyGuildBossDamage] = CreateKind<CountMissionDamageToDailyGuildBoss>(),
        [MissionType.CountGuildBossDamage] = CreateKind<Kinds.CountGuildBossDamage>(),

        // Missions that count rewards of battles
        [CountWinArtifactFromDungeons] = CreateKind<CountMissionWinArtifactFromDungeons>(),
        [CountWinArtifactPrimaryWithStatFromStage] = CreateKind<CountMissionWinArtifactSetWithPrimaryStatFromStage>(),
        [CountWinArtifactSetFromStage] = CreateKind<CountMissionWinArtifactsSetFromStage>(),
        [CountWinRewardTypeFromDungeons] = CreateKind<CountMissionWinRewardTypeFromDungeons>(),
        [CountWinArtifacts] = CreateKind<CountWinArtifactsMission>(),
        [CountWinDragonFoodOfSize] = CreateKind<CountWinDragonFoodOfSizeMission>(),
        [CountWinPotions] = CreateKind<CountWinPotionsMission>(),

        // Missions that count actions outside of battles
        [CountCraftGearInForgeLevel] = CreateKind<CountMissionCraftGearInForgeLevel>(),
        [CountCraftGearInForgeLevelWeekly] = CreateKind<CountMissionCraftGearInForgeLevel>(isForLists: true),
        [CountHatchDragonInDragonPitLevel] = CreateKind<CountMissionHatchDragonInDragonPitLevel>(),
        [CountHatchDragonInDragonPitLevelWeekly] = CreateKind<CountMissionHatchDragonInDragonPitLevel>(isForLists: true),
        [CountTrainHeroesInBarracksLevel] = CreateKind<CountMissionTrainHeroInRecruitCenterLevel>(),
        [CountTrainHeroesInBarracksLevelDaily] = CreateKind<CountMissionTrainHeroInRecruitCenterLevel>(isForLists: true),
        [CountLevelUpFactionHeroes] = CreateKind<CountLevelUpFactionHeroesMission>(),
        [CountLoginForDays] = CreateKind<CountLoginForDaysMission>(),
        [RankUpHero] = CreateKind<CountMissionRankUpHero>(isForLists: true),
        [UseEnergy] = CreateKind<CountMissionSpendEnergy>(isForLists: true),
        [CountUpgradeAccessoryToLevel] = CreateKind<CountMissionUpgradeAccessoryToLevel>(),
        [MissionType.CountMissionUpgradeArtifactToLevel] = CreateKind<Kinds.CountMissionUpgradeArtifactToLevel>(),
        [CountUpgradeArtifactsOfType] = CreateKind<CountUpgradeArtifactsOfTypeMission>(),
        [UpgradeArtitactEventAndPeriodic] = CreateKind<CountUpgradeArtifactsToLevel>(isForLists: true),

        // Missions that check the current state of the game
        [MissionType.QueryAscendHero] = CreateKind<Kinds.QueryAscendHero>(),
        [MissionType.QueryCompleteDragonFusionLevel] = CreateKind<Kinds.QueryCompleteDragonFusionLevel>(),
        [MissionType.QueryGetDragonsInRank] = CreateKind<Kinds.QueryGetDragonsInRank>(),
        [MissionType.QueryGetHeroesInRank] = CreateKind<Kinds.QueryGetHeroesInRank>(),
        [MissionType.QueryGuildBossQuickBattleUnlocked] = CreateKind<Kinds.QueryGuildBossQuickBattleUnlocked>(isYesOrNo: true),
        [QueryAssignPartyOfPowerToStructure] = CreateKind<QueryMissionAssignPartyOfPowerInStructure>(),
        [QueryChangeUserName] = CreateKind<QueryMissionChangeUserName>(isYesOrNo: true),
        [QueryClearCampaignStage] = CreateKind<QueryMissionClearStage>(),
        [QueryEarn3Stars] = CreateKind<QueryMissionEarn3StarsInAllStages>(),
        [QueryBlitzVictories] = CreateKind<QueryMissionEarnBlitzStageVictories>(),
        [QueryEarnStarsInCampaign] = CreateKind<QueryMissionEarnStarsInCampaign>(),
        [QueryEquipHeroWithArtifacts] = CreateKind<QueryMissionEquipHeroWithArtifacts>(),
        [QueryExploreGeneric] = CreateKind<QueryMissionExploreGeneric>(),
        [QueryFuseHero] = CreateKind<QueryMissionFuseHero>(),
        [QueryJoinOrCreateGuild] = CreateKind<QueryMissionJoinOrCreateGuild>(isYesOrNo: true),
        [QueryReachAccessoryDungeonLevel] = CreateKind<QueryMissionReachAccessoryDungeonLevel>(),
        [QueryReachArenaTier] = CreateKind<QueryMissionReachArenaTier>(isYesOrNo: true),
        [QueryUnlockTalentTier] = CreateKind<QueryMissionUnlockTalentTier>(),
        [QueryUpgradeAbility] = CreateKind<QueryMissionUpgradeAbility>(isYesOrNo: true),
        [QueryUpgradeAnyPillarsOfPowerBonusToLevel] = CreateKind<QueryMissionUpgradeAnyPillarsOfPowerBonusToLevel>(),
        [QueryUpgradeHeroesToLevel] = CreateKind<QueryMissionUpgradeHeroesToLevel>(),
        [QueryUpgradeStructureToLevel] = CreateKind<QueryMissionUpgradeStructureToLevel>(),
        [MissionType.QueryReachRaidsArenaTier] = CreateKind<Kinds.QueryReachRaidsArenaTier>(isYesOrNo: true),
        [QueryReachSpecificDungeonLevel] = CreateKind<QueryReachSpecificDungeonLevelMission>(isYesOrNo: true),
        [MissionType.QueryUnlockPhantomQuickBattle] = CreateKind<Kinds.QueryUnlockPhantomQuickBattle>(isYesOrNo: true),
    };

    /// <summary>
    /// Doesn't fail for a type without an entry, but returns the one shared defaultKind. A
    /// forgotten entry therefore shows up not as an error but as a plain counter: without its line
    /// in the table, CountWinPotions would build a CountMissionGeneric instead of a
    /// CountWinPotionsMission.
    /// </summary>
    public static Kind Of(MissionType type) => kinds.GetValueOrDefault(type, defaultKind);

    /// Creates the mission that measures a quest's progress. A mission can have several goals, one after another, and starts with the first.
    public static Mission Create(Container services, MissionDto dto, SideQuestType type)
    {
        // The definition alone chooses the class. The list or track that the quest belongs to has
        // no part in the choice, so a definition gives the same class wherever it is used.
        var mission = Of(dto.missionType).Make(services, dto);
        // ForgetMissions finds the missions of a list by this value when the list is created
        // again. With a wrong value, the old mission would stay registered beside the new one.
        mission.SideQuestType = type;
        // This is only the starting point. For lists with milestones, PlayerSideQuestManager then
        // replaces it with the saved level, so a quest saved at level 2 continues with the goal at
        // index 2.
        mission.CurrentGoalIndex = 0;
        return mission;
    }

    /// <summary>
    /// Builds no mission yet. T is fixed in the delegate, and the container creates a T from the
    /// definition when Make is called. The constraint makes the compiler reject a class that isn't
    /// a Mission. Pass the flags by name, as the table does: both are bools, so a swapped pair
    /// would compile unnoticed.
    /// </summary>
    static Kind CreateKind<T>(bool isForLists = false, bool isYesOrNo = false) where T : Mission
        => new((services, dto) => services.Create<T>(dto), isForLists, isYesOrNo);
}
