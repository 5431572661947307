/*
 * Lists migrations for saves from later versions, with the methods that do their longer work.
 * MigrationRunner applies them by id, each on a copy of the save, so an exception discards that
 * change and ends the run. Three of them depend on each other: MakeRoomForTheAbbey cuts the
 * kingdom's section to 8 quests, MakeRoomForThePostman expects exactly that number and may make
 * the altar quest the current one, and BringATomeToTheAltar looks for that quest. Both splits must
 * change the saved quests, the active position and the reward states together, or the position
 * would point to another quest.
 */
using Game.Artifacts;
using Game.Characters;
using Game.Characters.Growth;
using Game.Empire;
using Game.Inbox;
using Game.Missions;
using Game.Missions.Templates;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Saves;
using Game.StaticData;
using Infrastructure.Clocks;
using static Game.Rewards.Items.ConsumableItemSystem;

namespace Game.Migrations;

public static partial class Migrations
{
    const string TARGET_STAGE_ID = "CampaignStage-E01-S07", HollowStage = "CampaignStage-E01-S08", AbbeyStage = "CampaignStage-E01-S12";
    const string JokerShardMessage = "Inbox.Message.DragonPass.EliteJokerShardCompensation";
    const int PREVIOUS_ECONOMY_MAX_ARTIFACTS_IN_INVENTORY = 2000, TARGET_CASTLE_LEVEL = 16, OLD_GUILDS_UNLOCK_LEVEL = 10, HeroPoolSummon = 7;
    /// <summary>
    /// Also the index of the first quest that moves behind the abbey, and the exact size by which
    /// MakeRoomForThePostman recognises a section that it has to split.
    /// </summary>
    const int ErrandsBeforeTheAbbey = 8;

    static Migration[] FourthVersions =>
    [
        // an invalid value so low that it would overflow to a huge number isn't changed
        new(MigrationId.EmpireArmyCapMigration, "4.0.0", player =>
            player.armySizeCapData.cap = Math.Min(player.armySizeCapData.cap, unchecked(player.armySizeCapData.cap - 30))),
        new(MigrationId.EmpireInitialResourcesMigration, "4.0.0", player => player.AddEmpireInitialResources()),
        new(MigrationId.ExploreMissionsMigration, "4.0.1", ClaimFirstErrands),
        new(MigrationId.DefenseTowerInitialAttackNumberMigration, "4.0.0", player =>
        {
            var raids = player.EmpireData.TowerAttacks.State;
            if (raids.activeAttackNumber > 0 || raids.pendingAttackNumber > 0 || raids.lastAttackNumber > 0 || player.playingStartTime < 1) return;
            var days = (GameClock.Current.Now - player.playingStartTime.localTimeFromTimestamp()).TotalDays;
            // Estimates 0.7 attacks for each day since the start, takes at least 2 and subtracts
            // 1: 15 days give 10 and so 9, while 2 days give 1.
            raids.lastAttackNumber = Math.Max(2, (int)(days * 0.7)) - 1;
        }),
        new(MigrationId.CastleUpgradeSpeedupCompensation, "4.0.6", player =>
        {
            if (player.EmpireData.IsCastleAtOrUpgradingToLevel(TARGET_CASTLE_LEVEL))
                player.WriteAbout("Inbox.Message.CastleUpgradeSpeedupCompensation", "migration.castle_upgrade_speedup_compensation",
                    SpeedUp(1, ITEM_ID_CONSTRUCTION_SPEEDUP_1_DAY), SpeedUp(7, ITEM_ID_CONSTRUCTION_SPEEDUP_3_HOURS),
                    SpeedUp(1, ITEM_ID_CONSTRUCTION_SPEEDUP_5_MIN), SpeedUp(3, ITEM_ID_CONSTRUCTION_SPEEDUP_1_MIN));

            static PlayerReward SpeedUp(int amount, int id) => new(RewardType.item, amount, id, PurchaseableItemTypes.ConstructionSpeedup);
        }),
        new(MigrationId.MigrateQuestIndexToSubdivisionId, "4.2.0", LegacyQuestLineMigration.NameActiveQuests),
        new(MigrationId.ExplicitArtifactCapMigration, "4.1.0", player => player.explicitArtifactCap = PREVIOUS_ECONOMY_MAX_ARTIFACTS_IN_INVENTORY),
        new(MigrationId.RemoveAccessoriesFromLockedSlots, "4.0.9", RemoveAccessoriesFromLockedSlots),
        new(MigrationId.DragonPassEliteJokerShardCompensation, "4.1.3", player =>
        {
            // Only this exact reward qualifies, and one message is sent however many entries
            // matched. Other blocked shards are left to AllBlockedJokerShardCompensation.
            if (player.BlockedRewardsData.blockedRewards.RemoveAll(blocked => blocked is
                { maxAmount: 100, reward: { rewardType: RewardType.item, itemId: EPIC_DRAGON_JOKER_SHARDS_ID,
                    var1: (int)PurchaseableItemTypes.JokerShard, amount: 150 } }) > 0)
                player.WriteAbout(JokerShardMessage, "migration.dragon_pass_elite_joker_shard_compensation",
                    new PlayerReward(RewardType.item, 160, EPIC_DRAGON_JOKER_SHARDS_ID, PurchaseableItemTypes.JokerShard), new(RewardType.diamond, 20));
        }),
        new(MigrationId.AllBlockedJokerShardCompensation, "4.1.4", player =>
        {
            // The list must be complete before the removal below, since the query reads the same
            // collection. Groups keep the order in which their keys first appear, so reversing
            // puts the item that was blocked last at the top of the message.
            var blocked = player.BlockedRewardsData.blockedRewards.Where(one => one.reward is { } reward && IsDragonJokerShardItem(reward.itemId))
                .Reverse().ToList();
            if (blocked.Count == 0) return;
            player.BlockedRewardsData.blockedRewards.RemoveAll(blocked.Contains);
            player.WriteAbout(JokerShardMessage, "migration.dragon_pass_blocked_joker_shard_compensation",
            [
                .. from one in blocked
                   group one.reward!.amount by one.reward!.itemId into shards
                   select new PlayerReward(RewardType.item, AddTenPercent(shards.Sum()), shards.Key, PurchaseableItemTypes.JokerShard),
                new(RewardType.diamond, 20),
            ]);

            // Adds a tenth, rounded up with whole numbers: 250 gives 275, 101 gives 112 and 1
            // gives 2.
            static int AddTenPercent(int amount) => amount + (amount + 9) / 10;
        }),
        new(MigrationId.MigrateTowerInboxMessageTypes, "4.1.6", player => MakeClaimable(player, "empire.tower.defeated.", "empire.tower.victory.")),
        new(MigrationId.BuildGuildHallForExistingGuildPlayers, "4.0.7", player =>
        {
            if (player.level < OLD_GUILDS_UNLOCK_LEVEL) return;
            var hall = player.EmpireData.GetOrCreate(EmpireStructureType.GuildHall, "GuildHall");
            // A hall that is already built keeps its level. One raised from below 1 counts as
            // finished, so its construction is removed too.
            if (hall.level < 1) (hall.level, hall.construction) = (1, null);
        }),
        new(MigrationId.MigrateClaimableAnnouncementTypes, "4.1.8", player =>
            MakeClaimable(player, "migration.new_heroes_", "live_event_pass_ended", "finalize_mini_event_", "pass_ended_")),
        new(MigrationId.ClearTowersArenaBattlesMissingTowerLevel, "4.4.1", player =>
        {
            foreach (var cycle in player.TowersArenaSaveData.perCycleData.Values)
            {
                cycle.potentialBattles.Clear();
                cycle.battleIds.Clear();
            }
        }),
        new(MigrationId.MarkTowersArenaDefensePartiesForResync, "4.5.0", player => player.TowersArenaSaveData.pendingDefensePartyUploads.UnionWith(
            from tower in (CharacterClasses[])[CharacterClasses.Faith, CharacterClasses.Force, CharacterClasses.Wisdom, CharacterClasses.Valor]
            select (int)tower)),
        new(MigrationId.ResetHeroPoolMilestoneCounter, "4.8.1", player =>
        {
            foreach (var summon in player.summonsData.Where(summon => summon.config?.fixedId == HeroPoolSummon))
                (summon.milestoneRewardWins, summon.currentMilestoneIndex) = (0, 0);
        }),
        new(MigrationId.PrestigeRewardsUpdateCompensation, "4.9.0", PayPrestigeRewards),
        new(MigrationId.RaiseCharactersToTheirRanks, "1.0.0", RaiseCharactersToTheirRanks),           // the game's version numbers start again from here
        new(MigrationId.MakeRoomForTheAbbey, "1.0.0", MakeRoomForTheAbbey),
        new(MigrationId.MakeRoomForThePostman, "1.0.0", MakeRoomForThePostman),
        new(MigrationId.BringATomeToTheAltar, "1.0.0", BringATomeToTheAltar),
    ];

    /// <summary>
    /// Changes only the type of messages whose key starts with one of the given texts,
    /// case-sensitively. A message without a key doesn't match, since a null result isn't equal to
    /// true.
    /// </summary>
    static void MakeClaimable(PlayerData player, params string[] firstLetters)
    {
        foreach (var message in player.msgCache)
            if (Array.Exists(firstLetters, start => message.key?.StartsWith(start, StringComparison.Ordinal) == true))
                message.type = ArenaMessage.Types.ClaimableAnnouncement;
    }

    /// Marks the first exploration quests as completed in old saves, unless the player is still in this part of the exploration.
    static void ClaimFirstErrands(PlayerData player)
    {
        if (player.shouldRunExploreExperience && !player.NormalCampaign.DidCompleteStage(TARGET_STAGE_ID)) return;
        var done = player.exploreProgressionData.sectionToQuestProgress;
        foreach (var (section, errands) in DataLoader.Table<MissionConfigsContainer>().GetProgressionSections(SideQuestType.ExploreTemplate).Take(2).Index())
        {
            // The sections are visited in order, so adding an empty one whenever the next is
            // missing keeps done[section] valid, even if nothing was saved.
            if (done.Count == section) done.Add([]);
            // Saved quests beyond the configured ones are kept: with 3 in the content and 5 saved,
            // the first 3 are replaced and the last 2 stay.
            done[section] = [.. Claimed(errands), .. done[section].Skip(errands.Missions.Count)];
        }
    }

    /// <summary>
    /// Progress and goal are the target of the last goal, and the level is that goal's index: 3
    /// goals give level 2. A quest without goals gets 0 for all of them.
    /// </summary>
    static IEnumerable<SideQuestProgress> Claimed(MissionConfigsDataObject errands) =>
        from errand in errands.Missions
        let target = errand.goals is [.., var last] ? last.target : 0
        let level = Math.Max(0, errand.goals.Count - 1)
        select new SideQuestProgress { sideQuestId = errand.missionType, currProgress = target, goal = target, status = QuestStatus.Claimed, level = level };

    /// Splits the first section of quests in the kingdom into two, since the land with the abbey was added between them. Players who haven't won there must
    /// explore it before they continue in the kingdom.
    static void MakeRoomForTheAbbey(PlayerData player)
    {
        var (line, hasLands) = (player.exploreProgressionData, player.shouldRunExploreExperience);
        var home = hasLands ? 1 : 0;
        // With 8 quests or fewer there is nothing to move, which also keeps a section that is
        // already split from being split again.
        if (line.sectionToQuestProgress.ElementAtOrDefault(home) is not { Count: > ErrandsBeforeTheAbbey } errands) return;
        var isBetween = line.activeSectionIndex == home && line.activeQuestIndex >= ErrandsBeforeTheAbbey;
        // Without lands to explore, the abbey can't hold a player back, so being among the later
        // quests is enough. With them, the abbey's stage must be won as well.
        var isPast = line.activeSectionIndex > home || isBetween && (!hasLands || player.NormalCampaign.DidCompleteStage(AbbeyStage));

        // The range is a copy, so it has to be taken before RemoveRange deletes these quests from
        // their section.
        List<List<SideQuestProgress>> added = [errands[ErrandsBeforeTheAbbey..]];
        if (hasLands) added.Insert(0, isPast ? GetCompletedQuests("CampaignExploreZone-E01-B") : []);
        errands.RemoveRange(ErrandsBeforeTheAbbey, errands.Count - ErrandsBeforeTheAbbey);
        line.sectionToQuestProgress.InsertRange(home + 1, added);

        // With lands and the abbey won, section 1 and quest 10 become section 3 and quest 2.
        // Without lands, section 0 and quest 10 become section 1 and quest 2. If the abbey isn't
        // won, the player goes to the start of its new section. The loop at the end then marks
        // missing reward states of earlier sections as collected.
        if (isPast) line.activeSectionIndex += added.Count;
        if (isPast && isBetween) line.activeQuestIndex -= ErrandsBeforeTheAbbey;
        if (!isPast && isBetween) (line.activeSectionIndex, line.activeQuestIndex, line.activeQuestSubdivisionId) = (home + 1, 0, null);
        while (line.sectionRewardCollectionState.Count < line.activeSectionIndex) line.sectionRewardCollectionState.Add(true);
    }

    /// Removes two quests in the kingdom from the saved quest track, since their stages are now part of a land to explore. Players who have already won these
    /// stages get the unclaimed rewards.
    static void MakeRoomForThePostman(PlayerData player)
    {
        const int fifthStage = 4, mine = 5, eighthStage = 6, altar = 7, energy = 30, tomes = 5;
        var (line, hasLands) = (player.exploreProgressionData, player.shouldRunExploreExperience);
        var home = hasLands ? 1 : 0;
        if (line.sectionToQuestProgress.ElementAtOrDefault(home) is not { Count: ErrandsBeforeTheAbbey } errands) return;
        // A player past this section gets 8, one more than its last index, so that the comparisons
        // below treat all its quests as done.
        var open = line.activeSectionIndex > home ? ErrandsBeforeTheAbbey : line.activeQuestIndex;
        var hasWon = open > eighthStage || player.NormalCampaign.DidCompleteStage(HollowStage);
        // Pays only for quests that are removed before they were completed: a winner at quest 4
        // gets energy and tomes, one at quest 5 or 6 only the tomes, one at 7 nothing.
        if (hasWon && open <= fifthStage) player.pveEnergyData.energyRemaining += energy;
        if (hasWon && open <= eighthStage) player.AddItem(PurchaseableItemTypes.XpTome, ITEM_ID_XP_TOME_FORCE, tomes);

        // Of the last four quests only two are kept, with the altar now before the mine. They must
        // be read before RemoveRange below. A player who hasn't reached quest 4 gets an empty
        // section instead.
        List<List<SideQuestProgress>> added = [open < fifthStage ? [] : [errands[altar], errands[mine]]];
        if (hasLands) added.Insert(0, hasWon ? GetCompletedQuests("CampaignExploreZone-E01-C") : []);
        errands.RemoveRange(fifthStage, errands.Count - fifthStage);
        line.sectionToQuestProgress.InsertRange(home + 1, added);

        // A player past the section moves on by the number of added sections. From quest 4 on,
        // with lands but without the victory, section 1 becomes the new land at 2; with the
        // victory it becomes the altar at 3. Without lands, section 0 becomes the altar at 1.
        // Earlier quests keep their position.
        if (open == ErrandsBeforeTheAbbey) line.activeSectionIndex += added.Count;
        else if (open >= fifthStage)
            (line.activeSectionIndex, line.activeQuestIndex, line.activeQuestSubdivisionId) =
                hasLands && !hasWon ? (home + 1, 0, null) : (home + added.Count, 0, "errand-1-altar");
        while (line.sectionRewardCollectionState.Count < line.activeSectionIndex) line.sectionRewardCollectionState.Add(true);
    }

    /// Gives an experience tome to players whose current quest requires one but who have used them all.
    static void BringATomeToTheAltar(PlayerData player)
    {
        // MakeRoomForThePostman can set this id, so it has to run first for its players to be
        // found here.
        if (player.exploreProgressionData.activeQuestSubdivisionId != "errand-1-altar") return;
        // SetItem may overwrite the amount, since at this point no entry for a tome holds more
        // than 0.
        if (!player.consumableItems.Exists(item => item.type is PurchaseableItemTypes.XpTome or PurchaseableItemTypes.MegaXpTome && item.itemAmount > 0))
            player.SetItem(PurchaseableItemTypes.XpTome, ITEM_ID_XP_TOME_FORCE, 1);
    }

    /// <summary>
    /// First throws if the content has no such land. MigrationRunner then keeps the save as it was
    /// before this migration and reports failure.
    /// </summary>
    static List<SideQuestProgress> GetCompletedQuests(string zoneName) =>
        [.. Claimed(DataLoader.Table<MissionConfigsContainer>().exploreMissionSections.First(section => section.IsInLand && section.Zone!.Name == zoneName))];

    /// Unequips accessories in slots that are still locked. They are returned to the inventory.
    static void RemoveAccessoriesFromLockedSlots(PlayerData player)
    {
        var removed = 0;
        foreach (var hero in player.characters)
            removed += hero.equippedArtifacts?.RemoveAll(id =>
            {
                // The condition also does the work: before an id is removed from the hero, its
                // artifact is released by setting the owner to 0. Ids without a saved artifact
                // stay where they are.
                if (!player.artifacts.TryGetValue(id, out var artifact) || !IsAccessoryLockedForCharacter(artifact.artifactType, hero)) return false;
                artifact.characterSerialId = 0;
                return true;
            }) ?? 0;
        if (removed > 0) player.WriteAbout("Inbox.Message.RemoveAccessoriesFromLockedSlots", "migration.remove_accessories_from_locked_slots");

        static bool IsAccessoryLockedForCharacter(ArtifactType type, CharacterData hero) => type switch
        {
            ArtifactType.Ring => hero.rank < 4,
            ArtifactType.Amulet => hero.ascensionLevel < 5,
            ArtifactType.Banner => hero.ascensionLevel < 6,
            _ => false,
        };
    }

    /// Gives players who have started again from level 1, called a prestige, the missing part of their rewards for the levels reached since then. Older
    /// versions gave only the rewards of the first run for these levels.
    static void PayPrestigeRewards(PlayerData player)
    {
        if (player.prestige < 1) return;
        List<PlayerReward> owed = [];
        foreach (var level in DataLoader.gamesStaticData.PlayerLevelProgressionObject.configs
            .Where(level => level.Level >= 2 && level.Level <= player.prestigeLevel))
        {
            var grantedRewards = level.Benefits.GetRewards(isPrestigeRun: false);
            List<PlayerReward> due = [];
            // Similar rewards within a level are added up before the comparison. Otherwise 30 + 30
            // due against 40 granted would be compared one by one and nothing would be owed,
            // instead of 20.
            due.AddOrIncreaseAmount(level.Benefits.GetRewards(isPrestigeRun: true), copyOnNew: true);
            foreach (var reward in due)
            {
                var alike = grantedRewards.Where(reward.IsSimilarReward);
                var isOneOfAKind = reward.IsCharacterReward || reward.IsArtifactReward;      // for characters and artifacts the amount is the rank
                // For ordinary rewards the difference is owed: 50 due and 30 granted leave 20. A
                // character or artifact can't be paid in part, so the same rank leaves nothing and
                // any other rank leaves the whole reward.
                var had = !isOneOfAKind ? alike.Sum(old => old.amount)
                    : alike.Any(old => old.amount == reward.amount) ? reward.amount
                    : 0;
                if (reward.amount > had) owed.AddOrIncreaseAmount(new PlayerReward(reward) { amount = reward.amount - had });
            }
        }
        if (owed.Count > 0) player.WriteAbout("Inbox.Message.PrestigeRewardsUpdate", "migration.prestige_rewards_update_compensation", owed);
    }

    /// Raises heroes to the first level of their rank, since the ranks now have more levels. Dragons aren't affected, since their ranks don't require a
    /// level.
    static void RaiseCharactersToTheirRanks(PlayerData player)
    {
        foreach (var hero in player.characters)
        {
            var first = CharacterProgressionConfig.GetRankConfig(hero.rank, isDragon: false).BaseLevel;
            // Heroes at or above the first level keep their level and experience. If a rank starts
            // at 21, a hero at 15 is raised to 21 and starts that level without experience.
            if (hero.level < first) (hero.level, hero.experienceTowardsNextLevel) = (first, 0);
        }
    }
}
