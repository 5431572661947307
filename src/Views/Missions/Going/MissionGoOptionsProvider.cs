/*
 * Lists the places where a mission can be done, for a menu or a direct jump. The method For first
 * handles mission types whose places depend on the mission's own data, such as its enemy faction,
 * dungeon or building. Next it asks HeroTaskFinder for a hero who can do the task now, and only
 * then reads the static table, with the kingdom as the last resort. Entries come from
 * GoActionCreator and may be null, and locked features aren't filtered out here:
 * MissionsGoHandlerAggregator does both checks. Two entries do their own work when chosen: the
 * weekly guild boss and the login quests of passes.
 */
using Game.Campaign;
using Game.Campaign.Locating;
using Game.Characters;
using Game.Dungeons;
using Game.Empire;
using Game.Empire.Catalogue;
using Game.GuildBosses;
using Game.Identity;
using Game.Missions.Kinds;
using Game.Passes;
using Game.QuickGo;
using Game.Screens;
using Game.Screens.Dialogs;
using Game.Wording;
using Infrastructure.Enums;
using Infrastructure.Localization;
using Infrastructure.Signals;
using static Game.Missions.MissionType;
using static Game.QuickGo.GoOptionType;

namespace Game.Missions.Going;

/// The places where each type of mission can be done, the best one first. Entries are null if a place isn't available.
public sealed class MissionGoOptionsProvider(GoActionCreator options, DestinationNavigator destinationNavigator, IStageLocator stages,
    IEmpireConfigProvider kingdom, IUnlockConditionsManager unlocks, ILocalArenaPlayerProvider arenaPlayers, IGuildBossBattleService guildBosses,
    IPlayerSideQuestManager quests, IScreensStackManager screens, IProjectContextSignalBus signals, IDungeonNameProvider dungeons, HeroTaskFinder heroTasks)
{
    /// <summary>
    /// Rows are written as groups of missions that share places, then flattened into one key per
    /// mission: the first row gives four keys that point to the same array. A mission type may
    /// stand in one row only, because ToDictionary throws on a duplicate key, which would make the
    /// whole class unusable at its first use. The order of places in a row is the order in which
    /// the player sees them. For the artifact and talent types that HeroTaskFinder knows, the
    /// ShowHeroes row applies just when it finds no hero.
    /// </summary>
    static readonly Dictionary<MissionType, IReadOnlyList<GoOptionType>> places = new (MissionType[] Missions, GoOptionType[] Places)[]
    {
        ([CountSacrificeHeroes, CountLevelUpFactionHeroes, LevelUpHeroes, CountXpTomesUsed], [LevelUpAltar]),
        ([RankUpHero, CountRankUpHeroes, CountRankUpHeroesBySacrificingDuplicates], [RankUpAltar]),
        ([WinCampaignStage, CountBattlePassWinCampaignStage, QueryClearCampaignStage, CountWinHeroesFromCampaign, CountEarnGoldInCampaign], [OpenCampaign]),
        ([CountWinBattlesUsingMultiBattle], [OpenCampaign, OpenRovuvode, OpenPhantomPortals, OpenVazovidi]),
        ([CountApplyDebuffsOnBosses], [OpenCampaign, OpenRovuvode, OpenVazovidi, OpenGuildBoss]),
        ([BeatDungeonBoss, BattlePassBeatDungeonBoss], [OpenRovuvode]),
        ([CountWinDragonFoodOfSize, CountWinDragonFoodDungeonBattles], [OpenDragonFoodRovuvode]),
        ([CountWinArtifactFromDungeons], [OpenArtifactsRovuvode]),
        ([UseEnergy, CountBattlePassUseEnergy], [OpenCampaign, OpenRovuvode]),
        (
            [CountHealHeroes, CountSummonMinions, CountGiveExtraTurnToAllies, CountApplyStatus,
                CountGainOrDestroyShields, CountWinBattlesUsingOnly, CountWinBattlesWithoutAny],
            [.. GoOptionTypeExtensions.PLAY_MODES_OPTIONS]
        ),
        ([CountDefeatMinions], [OpenGuildBoss, OpenRuzOri, OpenCampaign, OpenVazovidi]),
        ([CountLootGold], [OpenCampaign, OpenRovuvode, OpenVazovidi]),
        (
            [
                CountFightInArena, CountBattlePassFightInTheArena, CountWinArenaBattlesUsingHeroes,
                CountWinArenaBattlesWithoutLosingHeroes, CountDefeatEnemiesInTheArena,
                CountOpenArenaBarrels, QueryReachArenaTier,
            ],
            [OpenRuzOri]
        ),
        ([CountTowersArenaBattlesPlayed, CountWinTowersArenaBattlesWithoutLosingHeroes, CountRaidsArenaBarrels, MissionType.QueryReachRaidsArenaTier],
            [OpenTowersArena]),
        ([WinPhantomPortalBattles, CountBattlePassPhantomPortalBattles], [OpenPhantomPortals]),
        ([CountWinPotions], [OpenPotionRovuvode]),
        ([CompleteAllDailyQuests, CountBattlePassCompleteAllDailyQuests], [OpenDailyQuests]),
        (
            [
                MissionType.CountMissionUpgradeArtifactToLevel, CountSellArtifacts, CountUpgradeArtifactsOfType,
                QueryEquipHeroWithArtifacts, CountUnlockOrUpgradeSubStatsOnArtifacts,
                CountUpgradeAccessoryToLevel, CountUnlockOrUpgradeSubStatsOnAccessories, CountGlyphsUsed, QueryUnlockTalentTier, UnlockTalents,
                AttemptUpgradeArtifact,
            ],
            [ShowHeroes]
        ),
        ([CountLevelUpClassOrFactionHeroesInBattles], [OpenCampaign, OpenRovuvode, OpenPhantomPortals]),
        ([CountLevelUpDragons, CountUpgradeDragonSkills], [ShowDragons]),
        ([CountSummonDragons], [OpenDragonSummon]),
        ([SummonHero, CountSummonHero], [OpenDailySummon, OpenKingSummon, OpenValorSummon]),
        ([CountSummonHeroAtDailySummon], [OpenDailySummon]),
        ([CountSummonHeroAtKingsSummon], [OpenKingSummon]),
        ([CountSummonHeroAtValorSummon], [OpenValorSummon]),
        ([CountSummonHeroAtSupremeSummon], [OpenSupremeSummon]),
        (
            [CountFinishGuildBossFight, CountBattlePassFinishGuildBossFight, QueryJoinOrCreateGuild, CountDailyGuildBossDamage, CountCollectGuildBossChest],
            [OpenGuildBoss]
        ),
        ([CountSendMessageToYourGuild], [OpenGuildBossChat]),
        ([CountGuildActivitiesPoints], [OpenGuildBossActivities]),
    }.SelectMany(row => row.Missions, (row, mission) => (mission, row.Places)).ToDictionary(row => row.mission, row => (IReadOnlyList<GoOptionType>)row.Places);

    /// The places to which the player can go to make progress in a mission. For unknown types of missions, that is the kingdom.
    public IReadOnlyList<QuickGoMenuOption?> For(Mission mission) => mission.missionType switch
    {
        CountHitEnemies or CountDefeatEnemies or CountDefeatEnemiesUsingRangeType or CountDefeatEnemiesUsingAttackType =>
            ForEnemies(mission, isForDragons: false),
        CountHitEnemiesWithDragons or CountWinBattlesUsingDragonOfClass or CountDealDamageWithDragons => ForEnemies(mission, isForDragons: true),
        CountDefeatBosses => Usual(mission is CountDefeatBossesMission bosses ? ForBosses(bosses.BossType) : [OpenCampaign]),
        CountHitLargeSizeBosses => Usual([OpenGuildBoss, .. ForBosses(BossType.LargeSizedBosses)]),
        CountWinArtifacts => [options.CreateOption(OpenCampaign), .. ArtifactDungeons.Select(Dungeon), options.CreateOption(OpenVazovidi)],
        CountWinMultiBattleInDungeonLevel or QueryReachSpecificDungeonLevel =>
            mission is IRovuvodeTypeProvider { RovuvodeType: var dungeon } ? [Dungeon(dungeon)] : [],
        CountWinRewardTypeFromDungeons => mission switch
        {
            CountMissionWinRewardFromDungeonsBase { rovuvodeType: { } dungeon } => [Dungeon(dungeon)],
            CountMissionWinRewardFromDungeonsBase { rovuvodeCategory: var category } => Usual([OfCategory(category)]),
            _ => [],
        },
        QueryUpgradeStructureToLevel or QueryAssignPartyOfPowerToStructure or CountTrainHeroesInBarracksLevel or CountTrainHeroesInBarracksLevelDaily
            or CountCraftGearInForgeLevel or CountCraftGearInForgeLevelWeekly or CountHatchDragonInDragonPitLevel or CountHatchDragonInDragonPitLevelWeekly =>
            destinationNavigator.ToKingdom(mission, kingdom) is { } navigate ? [options.CreateOption(OpenEmpireStructure, navigate)] : [],
        CountFinishWeeklyGuildBossFight =>
            [options.CreateOption(OpenGuildBoss, destinationNavigator.Guild(GuildScreenTab.Bosses) is null ? null : VisitWeeklyGuildBoss,
                avoidPreAction: true)],
        CountBattlePassLogin or CountDragonPassLogin or CountForgePassLogin =>
            [options.CreateOption(InstantCompleteMission, () => CompleteQuestAndRefresh(mission), avoidPreAction: true)],
        var type when heroTasks.Find(type) is { } task => [options.CreateOption(ShowHeroes, destinationNavigator.Heroes(new(task: task)))],
        var type => Usual(places.GetValueOrDefault(type, [GoToKingdom])),
    };

    /// <summary>
    /// Keeps the order and the number of the types: an unavailable place stays in the list as null,
    /// so that callers can tell "known but unavailable" from an empty list, which means that no
    /// place is known.
    /// </summary>
    IReadOnlyList<QuickGoMenuOption?> Usual(IEnumerable<GoOptionType> types) => [.. types.Select(type => options.CreateOption(type))];

    /// The places where the enemies of this mission can be fought. Some factions only appear in one game mode, others in an episode of the campaign. For
    /// missions about dragons that accept any enemy, the campaign isn't listed.
    IReadOnlyList<QuickGoMenuOption?> ForEnemies(Mission mission, bool isForDragons)
        => (mission as CountGenericMissionWithHeroAndEnemyParams)?.EnemyFaction switch
        {
            null when isForDragons => Usual([OpenRovuvode, OpenRuzOri, OpenTowersArena, OpenPhantomPortals, OpenVazovidi]),
            null => Usual([OpenCampaign, OpenRovuvode, OpenRuzOri, OpenTowersArena, OpenPhantomPortals, OpenVazovidi]),
            CharacterFaction.Dungeons => Usual([OpenRovuvode]),
            CharacterFaction.Dragons => Usual([OpenAccessoriesRovuvode]),
            CharacterFaction.Phantoms => Usual([OpenPhantomPortals]),
            CharacterFaction.MysteryIsland => Usual([OpenVazovidi]),
            { } faction when faction.ToCampaignEpisodeNumber() is { } episode
                && stages.GetDescriptorForHighestDifficultyOfEpisode(episode) is { difficulty: var difficulty } =>
            [
                options.CreateOption(OpenCampaign, destinationNavigator.Campaign(new(episodeIdToShow: episode, difficulty: difficulty)),
                customTitle: GameConsts.GetMore.EPISODE_TITLE(episode)),
            .. Usual([OpenRuzOri, OpenTowersArena, OpenVazovidi]),
            ],
            _ => Usual([OpenRuzOri, OpenTowersArena, OpenVazovidi]),
        };

    /// <summary>
    /// Large bosses give three places here, and For puts the guild boss before them for
    /// CountHitLargeSizeBosses, which makes four. A boss type without a case goes to
    /// UnhandledEnumValue, so a new enum value needs its own row here.
    /// </summary>
    static GoOptionType[] ForBosses(BossType type) => type switch
    {
        BossType.Dragons => [OpenAccessoriesRovuvode],
        BossType.LargeSizedBosses => [OpenAccessoriesRovuvode, OpenVazovidi, OpenDragonFoodRovuvode],
        BossType.MysteryIsland => [OpenVazovidi],
        BossType.CampaignBosses => [OpenCampaign],
        _ => SwitchCaseUtils.UnhandledEnumValue<BossType, GoOptionType[]>(type, [OpenCampaign]),
    };

    /// <summary>
    /// Reached when a reward mission names no specific dungeon. A null category ends in the last
    /// case and leads to the general dungeon screen, and so does a category without a case. Phantom
    /// is the exception among the categories, since its battles are in the portals.
    /// </summary>
    static GoOptionType OfCategory(RovuvodeCategory? category) => category switch
    {
        RovuvodeCategory.Potions => OpenPotionRovuvode,
        RovuvodeCategory.Artifacts => OpenArtifactsRovuvode,
        RovuvodeCategory.Accessories => OpenAccessoriesRovuvode,
        RovuvodeCategory.Phantom => OpenPhantomPortals,
        RovuvodeCategory.DragonFood => OpenDragonFoodRovuvode,
        _ => OpenRovuvode,
    };

    /// <summary>
    /// Read from the enum on each use, so a new dungeon that ToCategory counts as Artifacts appears
    /// in the CountWinArtifacts list without a change here. With three such dungeons, that list has
    /// five entries: the campaign, the three dungeons and OpenVazovidi.
    /// </summary>
    static IEnumerable<RovuvodeType> ArtifactDungeons => Enum.GetValues<RovuvodeType>().Where(type => type.ToCategory() == RovuvodeCategory.Artifacts);

    /// <summary>
    /// Dungeons of any category get the same option type here, so the later unlock check, which
    /// looks at the option type, treats them alike. The title tells them apart: it joins the
    /// dungeon's name and the translated word for a dungeon, and Trim removes the space that is
    /// left over if one of the two is empty.
    /// </summary>
    QuickGoMenuOption? Dungeon(RovuvodeType type) => options.CreateOption(
        OpenSpecificArtifactRovuvode, destinationNavigator.Dungeons(type: type),
        customTitle: $"{dungeons.NameOf(type)} {"GetMore.ItemTitle.Dungeon".Translate()}".Trim());

    void VisitWeeklyGuildBoss()
    {
        // Comparing with true also covers a missing arena player. Without a guild or with the
        // feature locked, the player lands on the bosses tab with no boss chosen, and the
        // availability of the weekly boss isn't asked at all.
        if (arenaPlayers.LocalArenaPlayer?.HasGuild != true || !unlocks.IsUnlocked(UnlockItemType.WeeklyGuildBoss)) Visit(null);
        else if (guildBosses.IsBossAvailable(GuildBossCategory.WeeklyGuildBoss)) Visit(GuildBossCategory.WeeklyGuildBoss);
        else
        {
            // The boss is unlocked but can't be fought now, so nothing opens until the player
            // accepts. He then gets the bosses tab without a chosen boss.
            CharacterAlertDialog.LoadDialog("Guilds.ApocalypseBattleNotAvailable.Text".Translate(), "Guilds.ApocalypseBattleNotAvailable.Title".Translate(),
                "General.Go".Translate(), "General.Cancel".Translate()).onAccept += () => Visit(null);
        }

        void Visit(GuildBossCategory? boss)
        {
            // Must come before the navigation, or it would close the guild screen that was just
            // opened.
            screens.CloseAllScreens();
            // Looked up again because the check in For was made when the list was built, and the
            // way may have become unavailable since then. In that case nothing opens.
            destinationNavigator.Guild(GuildScreenTab.Bosses, boss)?.Invoke();
        }
    }

    /// Completes a pass's quest that only requires the player to log in.
    void CompleteQuestAndRefresh(Mission mission)
    {
        // Quests that don't belong to a pass are left untouched: neither the progress nor the
        // signal below happens for them.
        if (mission.SideQuestType.ToPassType() is not { } pass) return;
        // The payload carries just the mission type and an amount of 1, so progress is reported
        // for the type and not for this particular mission object.
        quests.NotifyCountMission(new CountGenericMissionPayload(mission.missionType, 1));
        // Sent after the count, so that listeners who read the quests again find the login already
        // reported.
        signals.TryFire(new BattlePassMissionsChangedSignal(pass, mission.SideQuestType));
    }
}
