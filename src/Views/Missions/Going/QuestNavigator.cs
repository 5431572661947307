/*
 * Turns a quest or mission into one action that opens the best matching screen. ActionFor tries
 * the kingdom's buildings first and then switches on the mission type, so a mission with a
 * building never reaches the switch. Some choices are made while the action is built, such as the
 * hero for an artifact task or whether the player has a guild. Others wait until it is invoked,
 * such as the campaign's episode, the lock state of a stage and the heroes to equip. Callers
 * should therefore ask for the action when it is needed instead of keeping it.
 */
using Game.Altars;
using Game.Artifacts;
using Game.Campaign;
using Game.Campaign.Episodes;
using Game.Characters;
using Game.Dungeons;
using Game.Empire.Catalogue;
using Game.Fusion;
using Game.GuildBosses;
using Game.Heroes.Army;
using Game.Heroes.Card;
using Game.Identity;
using Game.Missions.Kinds;
using Game.Players;
using Game.QuickGo;
using Game.Summons;
using static Game.Missions.MissionType;

namespace Game.Missions.Going;

/// Leads from a quest directly to the place where it can be done.
public sealed class QuestNavigator(
    DestinationNavigator to, IPlayerSideQuestManager quests, ICampaignSceneUIController campaign, IGameProgressManager progress, ISagaProgressManager saga,
    IEpisodeMapLookupService stages, IEmpireConfigProvider empireConfig, ILocalArenaPlayerProvider arenaPlayers, IFusionManager fusions,
    ILocalPlayerProvider players, HeroCardViewModel.Factory cards, HeroTaskFinder heroTasks)
{
    /// <summary>
    /// Null has two meanings here: the quest has no mission, or its mission has no specific place.
    /// NextMissionViewModel treats both alike and does nothing on the click.
    /// </summary>
    public Action? ActionFor(SideQuest quest) => quests.GetMissionBySideQuest(quest) is { } mission ? ActionFor(mission) : null;

    /// The action that opens the place where a mission can be done. Null for missions without a specific place.
    public Action? ActionFor(Mission mission) => to.ToKingdom(mission, empireConfig)
        ?? mission.missionType switch
        {
            SummonHero or CountSummonHero => to.Summons(),
            CountSummonHeroAtSupremeSummon => to.Summons(SummonId.SupremeSummon),
            UseEnergy or WinCampaignStage or CountEarnGoldInCampaign => () => Campaign(saga.GetMaxUnlockedDifficulty())(),
            LevelUpHeroes or QueryUpgradeHeroesToLevel or CountXpTomesUsed => to.Altar(new(AltarType.LevelUp, null,
                shouldSortByRarity: mission.missionType == QueryUpgradeHeroesToLevel,
                filterByCharacterRole: (mission as QueryMissionUpgradeHeroesToLevel)?.heroRole)),
            AttemptUpgradeArtifact or UpgradeArtitactEventAndPeriodic or MissionType.CountMissionUpgradeArtifactToLevel or MissionType.QueryGetHeroesInRank
                or CountUpgradeAccessoryToLevel or CountUnlockOrUpgradeSubStatsOnAccessories
                or QueryUnlockTalentTier or UnlockTalents or UnlockHighTierTalents or CountGlyphsUsed =>
                to.Heroes(new(task: heroTasks.Find(mission.missionType))),
            FightInArena or CountDefeatEnemiesInTheArena or CountFightInArena or CountOpenArenaBarrels or QueryReachArenaTier => to.Arena(),
            CompleteAllDailyQuests or CountBattlePassCompleteAllDailyQuests => to.Quests(DestinationNavigator.QuestsTab.Daily),
            RankUpHero => to.Altar(new(AltarType.RankUp, null)),
            BeatDungeonBoss or BattlePassBeatDungeonBoss => to.Dungeons(),
            AscendHero or MissionType.QueryAscendHero =>
                to.Altar(new(AltarType.Ascend, null, characterClass: (mission as Kinds.QueryAscendHero)?.characterClass)),
            QueryClearCampaignStage when mission is QueryMissionClearStage stage => ToStage(stage),
            QueryEquipHeroWithArtifacts when mission is QueryMissionEquipHeroWithArtifacts wanted => () => to.Heroes(FindHeroesToEquip(wanted))?.Invoke(),
            CountClearRovuvodeStage or CountClearPhantomStage => mission is CountMissionClearRovuvodeStage dungeon
                ? to.Dungeons(dungeon is CountMissionClearPhantomStage ? RovuvodeCategory.Phantom : null, dungeon.rovuvodeType) : to.Dungeons(),
            QueryUpgradeAbility => to.Altar(new(AltarType.Abilities, null, shouldSortByRarity: true)),
            QueryEarnStarsInCampaign when mission is QueryMissionEarnStarsInCampaign stars => Campaign(stars.Difficulty),
            QueryEarn3Stars when mission is QueryMissionEarn3StarsInAllStages land => Campaign(land.Difficulty, land.Episode),
            QueryJoinOrCreateGuild => to.Guild(),
            QueryChangeUserName => to.Profile(),
            CountWinArtifactSetFromStage when mission is CountMissionWinArtifactsSetFromStage set => Campaign(set.difficulty, stageId: set.stageId),
            CountWinArtifactPrimaryWithStatFromStage when mission is CountMissionWinArtifactSetWithPrimaryStatFromStage set =>
                Campaign(episode: stages.GetDescriptorByStageId(set.stageId)?.episodeNumber ?? 1, stageId: set.stageId),
            CountWinRewardTypeFromDungeons or CountWinArtifactFromDungeons => ToDungeonWith(mission),
            CountDefeatBosses when mission is CountDefeatBossesMission { BossType: BossType.MysteryIsland } => to.MysteryIsland(),
            CountDailyGuildBossDamage => ToGuildBoss(GuildBossCategory.DailyGuildBoss),
            QueryBlitzVictories when mission is QueryMissionEarnBlitzStageVictories blitz => Campaign(blitz.Difficulty),
            QueryUpgradeAnyPillarsOfPowerBonusToLevel => to.Pillars(),
            QueryReachAccessoryDungeonLevel => to.Dungeons(RovuvodeCategory.Accessories),
            CountFinishGuildBossFight or CountFinishWeeklyGuildBossFight or CountCollectGuildBossChest
                or MissionType.CountGuildBossDamage or MissionType.QueryGuildBossQuickBattleUnlocked =>
                ToGuildBoss(),
            WinPhantomPortalBattles or MissionType.QueryUnlockPhantomQuickBattle => to.Dungeons(RovuvodeCategory.Phantom),
            QueryFuseHero =>
                to.Fusions(mission is QueryMissionFuseHero hero ? fusions.GetFirstTavernFusionWithCharacterAsReward(hero.CharacterId)?.eventId : null),
            CountWinTowersArenaBattlesWithoutLosingHeroes or CountTowersArenaBattlesPlayed or MissionType.QueryReachRaidsArenaTier or CountRaidsArenaBarrels =>
                to.RaidsArena(),
            MissionType.QueryGetDragonsInRank => to.Dragons(),
            QueryExploreGeneric => () => campaign.TryStartExploreFromCurrentZone(),
            MissionType.QueryCompleteDragonFusionLevel => to.DragonFusions((mission as Kinds.QueryCompleteDragonFusionLevel)?.FusionEventId),
            _ => null,
        };

    /// Returns an action that opens the campaign's map at this episode, by default that of the stage or else the player's current one. If a stage is given,
    /// its dialog is opened, too, or the tutorial hand points at it (shouldShowStageGuidance). If the player has open quests in a land that he can explore on
    /// foot, the exploration of that land continues instead.
    Action Campaign(SagaDifficulty? difficulty = null, int? episode = null, string stageId = "", bool shouldShowStageGuidance = false) => () =>
    {
        // Exploration wins over the arguments: if it starts, the episode, stage and difficulty are
        // ignored.
        if (campaign.TryStartExploreFromCurrentZone()) return;
        // A given episode comes first, then the episode of the stage, then the player's current
        // story episode at this difficulty. A mission that names just a stage thus still opens the
        // right map.
        var land = episode ?? stages.GetDescriptorByStageId(stageId)?.episodeNumber ?? progress.GetCurrentEpisodeNumber(EpisodeType.Story, difficulty);
        // The dialog and the hand exclude each other. A stage given without guidance, as for the
        // artifact set missions, opens its dialog, while ToStage asks for guidance and gets the
        // plain map.
        var screen = shouldShowStageGuidance || stageId == "" ? CampaignSceneState.ScreenToShow.None : CampaignSceneState.ScreenToShow.StagePopup;
        to.Campaign(new(screen, stageId, land, difficulty, shouldShowStageGuidance))();
    };

    /// Points the tutorial hand at the stage or, if it is locked, at the next stage on the way.
    Action ToStage(QueryMissionClearStage stage) => () =>
    {
        // Read on the click and not when the action is built, so a stage unlocked in between
        // counts as open.
        var isOpen = progress.GetOrCreateStageProgress(stage.StageId, stage.Difficulty).Unlocked;
        // For a locked stage, both the episode and the stage are withheld, so Campaign falls back
        // to the player's current episode at the stage's difficulty. Guidance stays on in both
        // cases.
        Campaign(stage.Difficulty, isOpen ? stage.Episode : null, isOpen ? stage.StageId : "", shouldShowStageGuidance: true)();
    };

    /// <summary>
    /// The order matters: a mission with both a dungeon and a category goes to the exact dungeon. A
    /// reward mission with neither doesn't match the first two cases. For artifact missions, any
    /// set other than accessories leads to the artifact dungeons.
    /// </summary>
    Action? ToDungeonWith(Mission mission) => mission switch
    {
        CountMissionWinRewardFromDungeonsBase { rovuvodeType: { } type } => to.Dungeons(type: type),
        CountMissionWinRewardFromDungeonsBase { rovuvodeCategory: { } category } => to.Dungeons(category),
        CountMissionWinArtifactFromDungeons { artifactSetType: var set } =>
            to.Dungeons(set == ArtifactSetType.Accessories ? RovuvodeCategory.Accessories : RovuvodeCategory.Artifacts),
        _ => null,
    };

    /// The hero who needs the fewest artifacts for the mission. If several heroes are required, lists all with that role.
    HeroesScreen.State FindHeroesToEquip(QueryMissionEquipHeroWithArtifacts wanted)
    {
        // Without a required role, each hero is compared with his own role and so passes. A
        // missing local player gives an empty array.
        ICharacter[] fitting = [.. (players.LocalPlayer?.AllCharacters ?? []).Where(hero => (wanted.heroRole ?? hero.Role) == hero.Role)
            .OrderByDescending(hero => hero.Level)];
        // The mission's preferred hero comes first, then those closest to the goal. With 6
        // artifacts needed and counts of 6, 2 and 4, the first hero drops out and the order is 4,
        // 2. The sort is stable, so equal counts keep the order by level.
        ICharacter[] missing =
        [
            .. from hero in fitting
               let count = wanted.CountFitting(hero)
               where count < wanted.artifactsAmount
               orderby hero.BaseId == wanted.prioritizedCharacterId descending, count descending
               select hero,
        ];
        // If nobody lacks artifacts, the heroes in order of level are used, so that a card can
        // still be opened.
        var heroes = missing is [] ? fitting : missing;
        // Opens the list instead of a card in three cases: several heroes are required, no hero
        // fits, or a role is required and the first hero isn't the preferred one. Without a
        // required role, the first hero's card opens even if he isn't the preferred one. The
        // mission must have at least one goal, or the index throws.
        if (wanted.Goals[0].target > 1 || heroes is not [var first, ..] || wanted.heroRole is not null && first.BaseId != wanted.prioritizedCharacterId)
            return new(roleOrCategoryFilter: wanted.heroRole is { } role ? new CharacterRoleOrCategory(role) : null);
        return new(heroCardSignal: new(cards.Create(first, heroes, CardViewMode.Editable)));
    }

    /// Opens the guild bosses, or the list of guilds if the player has none.
    Action? ToGuildBoss(GuildBossCategory? boss = null) => arenaPlayers.LocalArenaPlayer?.HasGuild == true ? to.Guild(GuildScreenTab.Bosses, boss) : to.Guild();
}
