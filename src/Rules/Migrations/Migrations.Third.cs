/*
 * Defines the save upgrades labelled 3.0.0 to 3.4.12, again as id, version and a delegate that
 * works on the given PlayerData in place. ThirdVersions holds the short steps inline and refers to
 * static methods for longer ones; CountDragonEggs and FinalizeMiniEvents are listed under several
 * ids, so they must tolerate running again on a save they have already changed. Several steps also
 * depend on the game's static data or the current time. OffersOf, used for selecting offers by id,
 * is declared beside SecondVersions.
 */
using System.Text.RegularExpressions;
using Game.Campaign;
using Game.Characters;
using Game.Inbox;
using Game.Missions;
using Game.Offers;
using Game.Passes;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Saves;
using Game.StaticData;
using Game.Summons;
using Game.Tutorials;
using Infrastructure.Clocks;
using Infrastructure.Localization;
using Infrastructure.Logging;
using static Game.Rewards.Items.ConsumableItemSystem;

namespace Game.Migrations;

public static partial class Migrations
{
    /// <summary>
    /// SECTION_4_INDEX counts from zero, so index 3 is the fourth section. OLD_DRAGONS_UNLOCK_LEVEL
    /// is a fixed level for old saves; CountDragonEggs falls back to it only when the static data
    /// names no unlock level.
    /// </summary>
    const int OLD_DRAGONS_UNLOCK_LEVEL = 25, ELDER_SHAMAN_BASE_ID = 600, FAULTY_HERO_BASE_ID = 594, MILKEYES_CHARACTER_ID = 592, SECTION_4_INDEX = 3;

    /// The suffix of mission counters that were only kept on this device, not on the server.
    const string ClientSuffix = "-client";

    /// <summary>
    /// Position does not follow the version here either: a 3.0.3 step precedes one for 3.0.1. Most
    /// delegates take only the player, but RemoveDoubleHeroes also takes a version, which it puts
    /// into its message id.
    /// </summary>
    static Migration[] ThirdVersions =>
    [
        new(MigrationId.FreeDragonEggsMigration, "3.0.0", player =>
        {
            // Existing eggs are removed first, so the three given below are not added on top of an
            // older amount. Players under level 25 end up without any.
            player.consumableItems.RemoveAll(item => item is { type: PurchaseableItemTypes.Collectible, itemID: ITEM_ID_DRAGON_COMMON_SUMMON_CURRENCY });
            if (player.level >= OLD_DRAGONS_UNLOCK_LEVEL) player.AddItem(PurchaseableItemTypes.Collectible, ITEM_ID_DRAGON_COMMON_SUMMON_CURRENCY, 3);
        }),
        new(MigrationId.UpgradeHeroTooltipMigration, "3.0.0", player => player.didShowDefeatUpgradeHeroTooltip = true),
        new(MigrationId.AddSupportForMultiplePasses, "3.0.0", player =>
        {
            (player.passesSaveData ??= [])[PassType.BattlePass] = player.battlePassSaveData ?? new();
            // The entry may be an object taken over from the old single-pass data, so its type is
            // set explicitly instead of relying on what was saved.
            player.passesSaveData[PassType.BattlePass].passType = PassType.BattlePass;
        }),
        new(MigrationId.AddV3InboxMessageMigration, "3.0.0", player =>
            player.Write("v3.welcome.dragons.message", "Inbox.Message.V3.Title".Translate(), "Inbox.Message.V3.Content".Translate())),
        new(MigrationId.InsertDragonPassLoginMissionSlot, "3.0.0(beta)", InsertDragonPassLogin),
        new(MigrationId.BattlePassFixFourthCycleNoCooldownMigration, "3.0.3", player =>
        {
            var pass = player.GetPassSaveData(PassType.BattlePass);
            var cycle = DataLoader.Table<PassConfigurationsHolder>().GetPassConfiguration(PassType.BattlePass).CalculateCurrentCycleData(GameClock.Current.Now);
            // If the saved cycle is the one running now, it ends when that cycle ends. Otherwise
            // its end is set to the start of the running cycle: with cycle 3 saved and cycle 4
            // running, the end of 3 becomes the start of 4.
            pass.currentCycleEnd = (pass.currentCycleNumber == cycle.Number ? cycle.End : cycle.Start).toTimestamp();
        }),
        new(MigrationId.UnlockDragonsMiniEventMigration, "3.0.1", player =>
        {
            if (player.level < OLD_DRAGONS_UNLOCK_LEVEL) return;
            // Replaces an existing entry for this event, so its 96 hours count from the moment the
            // migration runs.
            player.MiniEventSaveDatas[SideQuestType.MiniEventDragons] = new() { endtimeStamp = GameClock.Current.Now.AddHours(96).toRoundedTimestamp() };
            MigrationExtensions.Report("MiniEventStarted", ("MiniEvent", "Dragons"));
        }),
        new(MigrationId.SetDragonIdToDragonUpgradeOffers, "3.0.5", player =>
        {
            foreach (var offer in OffersOf(player, "client.dragon.upgrade."))
            {
                offer.conditionType = OfferConditionType.TemplateOffer;
                // Offers without dragon shards keep their characterId but still get the new
                // condition type. FeaturedDragon sorts by rarity and then by amount, both
                // ascending, and takes the last: 50 shards of a rarer dragon win over 80 of a more
                // common one.
                if (FeaturedDragon(offer) is { } dragon) offer.Layout.characterId = dragon;
            }
        }),
        new(MigrationId.UpdateDragonSummonCountersMigration, "3.0.5", CountDragonEggs),
        new(MigrationId.SecondAttemptToUpdateDragonSummonCountersMigration, "3.0.6", CountDragonEggs),
        new(MigrationId.MigrateMiniEventOfferPersistedIdsMigration, "3.0.7", player =>
        {
            // The offer is found by its old uniqueId, which the assignment then changes, so a
            // second run no longer finds it.
            foreach (var offer in player.allOffers.Where(offer => offer.uniqueId == "client.mini.event.starter.10"))
                (offer.id, offer.uniqueId, offer.analyticsId) = ("server.bundle.5", "client.mini.event.starter.5", "client.mini.event.starter.5");
        }),
        new(MigrationId.MarkFuseHeroMissionCompletedForSection4Completers, "3.1.2", player =>
        {
            // Requires the player to be past the fourth section and the list to reach index 3, so
            // the access below cannot go out of range. Missing progression data also ends the step
            // here.
            if (player.progressionData is not { activeSectionIndex: > SECTION_4_INDEX, sectionToQuestProgress: { Count: > SECTION_4_INDEX } sections }) return;
            // Entered as claimed with 1 of 1, so the mission counts as finished in a section the
            // player has already left.
            sections[SECTION_4_INDEX].Add(new() { sideQuestId = MissionType.QueryFuseHero, currProgress = 1, goal = 1, status = QuestStatus.Claimed });
            // Sets the matching action counter as well, with the character id "592" as its
            // subdivision. Without progression counters this is skipped.
            player.actionCounters.Find(counterData => counterData.type == SideQuestType.ProgressionTemplate)?.counters
                .SetCounter(MissionType.QueryFuseHero, 1, $"{MILKEYES_CHARACTER_ID}");
        }),
        new(MigrationId.MigrateSummonLastSummonedToAList, "3.1.6", player =>
        {
            // A stored 0 stands for no hero and is not carried over, nor is a missing map or
            // entry.
            foreach (var summon in player.summonsData)
                foreach (var rarity in ObjectRarityExtension.OBJECT_RARITY_ORDER)
                    if (summon.lastSummonedHeroPerRarityMap?[rarity] is { } hero and not 0) summon.SafeAddLastSummonedHeroPerRarity(rarity, hero);
        }),
        new(MigrationId.RemoveEarlyAccessElderShaman, "3.1.5", player =>
        {
            var removed = player.characters.RemoveAll(hero => hero.baseId == ELDER_SHAMAN_BASE_ID);
            // One summoning item for each removed hero, but a single message: two removed heroes
            // give two items and one message.
            for (var i = 0; i < removed; i++) player.AddItem(PurchaseableItemTypes.Collectible, ITEM_ID_COMMON_SUMMON_CURRENCY, 1);
            if (removed > 0) player.WriteAbout("Inbox.Message.RemoveEarlyAccessElderShamanMigration", "migration.remove_early_access_elder_shaman");
        }),
        new(MigrationId.MigrationPlayerLevelsUpdate, "3.1.6", player =>
        {
            // Covers levels 18 to 24 only, because FreeDragonEggsMigration gives its three eggs
            // from level 25.
            if (player.level is >= 18 and < OLD_DRAGONS_UNLOCK_LEVEL)
                player.AddItem(PurchaseableItemTypes.Collectible, ITEM_ID_DRAGON_COMMON_SUMMON_CURRENCY, 3);
        }),
        new(MigrationId.MigrationFusionDoubleHeroes, "3.1.5", RemoveDoubleHeroes),
        new(MigrationId.MigrationFixMissionFusion, "3.2.0", player =>
        {
            // With 4 completed sub-fusions or fewer the count of completed fusions returns to 0;
            // with 5 or more it is kept.
            foreach (var fusion in player.DragonFusionEventInstances)
                if (fusion.timesSubFusionsCompleted <= 4) fusion.timesCompleted = 0;
        }),
        new(MigrationId.ThirdAttemptToUpdateDragonSummonCountersMigration, "3.2.1", CountDragonEggs),
        new(MigrationId.MarkExpiredMiniEventsAsFinalizedMigration, "3.2.5", FinalizeMiniEvents),
        new(MigrationId.GiveInitialSeasonalCurrency, "3.2.7", player =>
            player.SetItem(PurchaseableItemTypes.SeasonalBossBattleCurrency,
                ITEM_ID_SEASONAL_BOSS_CURRENCY, DataLoader.GameEconomyData.SeasonalBattleCurrencyCap)),
        new(MigrationId.MarkExpiredMiniEventsAsFinalizedMigrationTakeTwo, "3.2.8", FinalizeMiniEvents),
        new(MigrationId.ReplaceGearRemovalRewardInQuests, "3.3.0", player =>
        {
            var tomes = new PlayerReward(RewardType.item, 2, ITEM_ID_XP_TOME_MYSTERY, PurchaseableItemTypes.InstantItem);
            foreach (var quest in player.weeklyData.quests)
            {
                // Quests without a progress entry give null, which the next check skips just like
                // finished ones, so only rewards still to be earned are exchanged.
                var status = player.weeklyData.questsProgress.Find(progress => progress.sideQuestId == quest.questID)?.status;
                if (status is not (QuestStatus.NotStarted or QuestStatus.InProgress)) continue;
                // CopyFrom overwrites the reward object in place, so the goals keep their number
                // and order of rewards, and the same tomes object can serve as the source each
                // time.
                foreach (var reward in (quest.goals ?? []).SelectMany(goal => goal.rewards ?? []))
                    if (reward.rewardType.IsDeprecatedRewardType()) reward.CopyFrom(tomes);
            }
        }),
        new(MigrationId.MigrateDuplicateSubdivisionCounters, "3.3.0", SplitQuestCounterMigration.CopyCounters),
        // no longer needed: on phones it deleted downloaded files
        new(MigrationId.ClearLocalBundlesCacheMigration, "3.3.7", _ => { }),
        new(MigrationId.ReplacePremiumPassBooleanWithEnumSubscriptionStateMigration, "3.3.3", player =>
        {
            // Goes through the saved cycles of both passes, including past ones, and derives the
            // state from the old flag alone.
            foreach (var cycle in player.GetPassSaveData(PassType.BattlePass).perCycleData.Values.Concat(
                player.GetPassSaveData(PassType.DragonPass).perCycleData.Values))
                cycle.subscriptionState = cycle.isPremiumPassActive ? PassSubscriptionState.Premium : PassSubscriptionState.Free;
        }),
        new(MigrationId.MigrateLiveEventClientSubdivisionIds, "3.3.7", UniteClientCounters),
        new(MigrationId.MigrateGuildBossToPerCategory, "3.3.4", GuildBossCategoryMigration.Introduce),
        new(MigrationId.FixFaultyPromoCodeRewardCharacterMigration, "3.3.7", player =>
        {
            // Both limits must hold: a hero of rank 4 and level 100 is raised to 5 and 101, while
            // one that already has rank 5 or level 101 is left alone, so nobody is lowered. Only
            // the first match is changed.
            if (player.characters.Find(hero => hero is { baseId: FAULTY_HERO_BASE_ID, rank: < 5, level: < 101 }) is { } hero)
                (hero.rank, hero.level) = (5, 101);
        }),
        new(MigrationId.AttemptToHandleMissedGuildShopMessagesMigration, "3.4.0", player => player.msgCache.RemoveAll(
            message => message is { type: ArenaMessage.Types.SystemMessage, sysType: ArenaMessage.SystemMessageTypes.GuildShopMemberReward })),
        new(MigrationId.RemoveUnusedHalloween2025DragonEggs, "3.4.3", player =>
        {
            // An empty inventory ends the step without a report. Otherwise the report is sent even
            // if the amount is 0.
            if (player.consumableItems.Count == 0) return;
            var removed = 0;
            // Stacks are emptied, not removed, so the list can be changed inside the loop. The
            // tuple reads the old amount before zeroing it: stacks of 2 and 3 report 5.
            foreach (var item in player.consumableItems)
                if (item is { type: PurchaseableItemTypes.Collectible, itemID: ITEM_ID_DRAGON_HALLOWEEN_SUMMON_CURRENCY, itemAmount: > 0 })
                    (removed, item.itemAmount) = (removed + item.itemAmount, 0);
            MigrationExtensions.Report("RemoveUnusedHalloween2025DragonEggs", ("amount", removed));
        }),
        new(MigrationId.RenameEventPassBoosterOffersMigration, "3.4.6", player =>
        {
            if (player.purchasedOffersAndCount is not { } purchases) return;
            // Copied to a list because it is used twice, for finding purchases and for removing
            // the offers, and the removal changes the collection it was read from.
            var old = OffersOf(player, ".event.pass").Where(offer => offer.conditionType == OfferConditionType.TemplateOffer).ToList();
            // Only purchases of a listed offer are renamed. OffersOf returns no offers with a null
            // id, so a matching purchase id is not null either.
            foreach (var purchase in purchases.Where(purchase => old.Exists(offer => offer.id == purchase.id)))
                purchase.id = EventPassOffer().Replace(purchase.id!, "client.event.pass.$1.$2");
            player.allOffers.RemoveAll(old.Contains);
        }),
        new(MigrationId.ExploreTutorialsMigration, "3.4.7", player =>
            player.NormalCampaign.completedTutorialsId.AddRange([TutorialType.ExploreSummon, TutorialType.ExploreFirstStage])),
        new(MigrationId.BattleTutorialStage4Migration, "3.4.8", player => player.SkipLessonsAfterFirstVictory(TutorialType.BattleStage4)),
        new(MigrationId.LongExploreTutorialsMigration, "3.4.12", player => player.NormalCampaign.completedTutorialsId.Add(TutorialType.ExploreLongFirstStage)),
        new(MigrationId.ExploreZoneMapRenameMigration, "3.4.12", player =>
            player.ExploreSaveData.MigrationRenameMapId("CampaignExploreZone-E01(Clone)", "CampaignExploreZone-E01-A(Clone)")),
        new(MigrationId.RemoveMissingArtifactsFromCharactersMigration, "3.4.12", player =>
        {
            foreach (var hero in player.characters)
                hero.equippedArtifacts?.RemoveAll(id =>
                {
                    // Only ids that lead to no artifact in the player's inventory are dropped,
                    // each with a log entry. Heroes without an artifact list are skipped.
                    if (player.artifacts.ContainsKey(id)) return false;
                    VududuzLogger.LogError($"Removing missing artifact with serial ID {id} from character (BaseId: {hero.baseId}, SerialId: {hero.serialId}).");
                    return true;
                });
        }),
    ];

    /// Adds the new daily task of the dragon pass at the first position, already completed.
    static void InsertDragonPassLogin(PlayerData player)
    {
        var (progresses, slots) = (player.dragonPassDailyData.questsProgress, player.dragonPassDailyData.battlePassSlotToConfig);
        // If quests, progress or slots are still empty, there is no set of daily tasks to extend,
        // and a lone login entry would be a partial one.
        if (player.dragonPassDailyData.quests.Count == 0 || progresses.Count == 0 || slots.Count == 0) return;
        progresses.Insert(0, new() { sideQuestId = MissionType.CountDragonPassLogin, currProgress = 1, goal = 1, status = QuestStatus.Completed });
        // Moves the slots up from the top, because going upwards would copy slot 0 into all of
        // them. Slots 0, 1 and 2 with A, B and C become 1, 2 and 3, which frees slot 0; gaps are
        // skipped.
        for (var slot = 3; slot > 0; slot--)
            if (slots.TryGetValue(slot - 1, out var before)) slots[slot] = before;
        slots[0] = new() { missionIndex = 0, rotationOffset = 0 };
        // The counter is brought to 1 as well, to agree with the completed progress entry above.
        player.actionCounters.Find(counterData => counterData.type == SideQuestType.DragonPassDaily)?.counters.actionCounters
            .Add(new() { questId = MissionType.CountDragonPassLogin, count = 1 });
    }

    /// The id of the dragon that an offer is about: the rarest one whose shards it contains. If there are several, the one with the most shards, otherwise
    /// the last. Null if it contains no dragon's shards.
    static int? FeaturedDragon(OfferData offer) => (offer.rewards ?? [])
        .Where(reward => reward.rewardType == RewardType.Shard && DataLoader.GetCharactersBaseDataByID(reward.itemId).IsDragon)
        .OrderBy(reward => DataLoader.GetCharactersBaseDataByID(reward.itemId).charValue, ObjectRarityExtension.COMPARER).ThenBy(reward => reward.amount)
        .LastOrDefault()?.itemId;

    /// Initializes the counter for dragon eggs. Each egg was either hatched or is still in the inventory.
    static void CountDragonEggs(PlayerData player)
    {
        // Uses the first level in the static data that unlocks dragons, which may differ from the
        // old fixed one.
        var unlock = DataLoader.gamesStaticData.PlayerLevelProgressionObject.configs
            .FirstOrDefault(level => level.Benefits.UnlockedFeatures.Contains(UnlockItemType.Dragons));
        // Below the unlock level no counter is created or changed.
        if (player.level < (unlock?.Level ?? OLD_DRAGONS_UNLOCK_LEVEL)) return;
        foreach (var eggs in (SummonCurrency[])[SummonCurrency.DRAGON_COMMON, SummonCurrency.DRAGON_FEATURED])
        {
            var counter = player.summonCounters.CreateIfMissing(eggs);
            // Calculated from current values and assigned, not added, so this can run under
            // several ids without counting eggs twice. 12 summons and 3 eggs in the inventory give
            // 15.
            counter.lifetimeTokensCount = counter.lifetimeSummonsCount + player.GetSummonCurrencyTokenCount(eggs);
        }
    }

    /// Removes heroes whose serial id is already used by another one. For each of them, the player gets a summoning item and a message.
    static void RemoveDoubleHeroes(PlayerData player, string? version)
    {
        // Add returns false for a serial id seen before, so the first hero in list order stays: of
        // the ids 7, 8, 7 the third hero is removed. The predicate also hands out the item and
        // message, so it relies on being called once per hero.
        HashSet<int> known = [];
        player.characters.RemoveAll(hero =>
        {
            if (known.Add(hero.serialId)) return false;
            var name = DataLoader.GetCharactersBaseDataByID(hero.baseId).displayName;
            player.AddItem(PurchaseableItemTypes.Collectible, ITEM_ID_COMMON_SUMMON_CURRENCY, 1);
            player.Write($"migration.fusion_double_heroes_{name}_{version}",
                "Migrations.DoubleHero.Title".Translate(("heroName", name)), "Migrations.DoubleHero.Body".Translate(("heroName", name)));
            return true;
        });
    }

    static void FinalizeMiniEvents(PlayerData player)
    {
        // The flag is only ever set, not cleared, which makes repeated runs harmless. An event
        // counts as expired only with an end time above 0 that has passed; one without an end time
        // needs its completion reward claimed.
        foreach (var miniEvent in player.MiniEventSaveDatas.Values)
            miniEvent.didFinalize |= miniEvent.didClaimCompleteAllMissions || miniEvent.endtimeStamp > 0 && miniEvent.endtimeStamp.isInPast();
    }

    /// Merges the counters of the player's actions for events and tournaments, which older saves contain twice: as counted by the device and by the server.
    /// The higher number is kept.
    static void UniteClientCounters(PlayerData player)
    {
        foreach (var counterData in player.actionCounters.Where(counterData => counterData.type is SideQuestType.Tournament or SideQuestType.Event))
        {
            var counters = counterData.counters.actionCounters;
            // Runs backwards so that RemoveAt does not make the loop skip a counter.
            for (var i = counters.Count - 1; i >= 0; i--)
            {
                var own = counters[i];
                if (own.subdivisionId?.EndsWith(ClientSuffix, StringComparison.Ordinal) != true) continue;
                var subdivision = own.subdivisionId[..^ClientSuffix.Length];
                // A null subdivision is treated as empty, so a counter named just "-client" finds
                // the one without a subdivision.
                if (counters.Find(other => other.questId == own.questId && (other.subdivisionId ?? "") == subdivision) is { } other)
                {
                    // Both counters recorded the same actions, so adding them would count twice: 7
                    // under "cup-client" and 5 under "cup" leave 7 under "cup". If there is no
                    // partner, the counter only loses its suffix.
                    other.count = Math.Max(other.count, own.count);
                    counters.RemoveAt(i);
                }
                else own.subdivisionId = subdivision;
            }
        }
    }

    /// <summary>
    /// The first group is the name between the leading digits and the last number, the second the
    /// digits after the final dot: ".event.pass.1111-22-33-foo-4.10" becomes
    /// "client.event.pass.foo.10". Replace returns an id of another form unchanged.
    /// </summary>
    [GeneratedRegex(@"^\.event\.pass\.\d{4}-\d{2}-\d{2}-(.*?)-\d+\.(\d+)$")]
    private static partial Regex EventPassOffer();
}
