/*
 * Lists migrations for saves from early versions, each with an id, a version for information and a
 * function that changes PlayerData. MigrationRunner sorts them by id and gives each a copy of the
 * save, so their order in this list doesn't matter, but the order of the ids does: some functions
 * read data that others clear. Short changes are written inline, longer or shared ones are static
 * methods below. Compensation goes to the inbox through WriteAbout and isn't added to the
 * inventory here.
 */
using Game.Characters;
using Game.Players.Boosts;
using Game.Profiles;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Saves;
using Game.StaticData;
using Game.Summons;
using Game.Tutorials;
using Infrastructure.Clocks;
using static Game.Characters.CharacterModifier;
using static Game.Rewards.Items.ConsumableItemSystem;

namespace Game.Migrations;

public static partial class Migrations
{
    const int FAULTY_BREW_ID = 929, UNTAINTED_HERO_ID = 107, BARD_CHARACTER_ID = 25;

    /// A value that no artifact can have. It marks a stat whose value must be generated again.
    const float Unrolled = -1;

    /// The old names of the accessory dungeons. Each dungeon was renamed to the name of the next one.
    static readonly string[] accessoryDungeons =
        ["armsreach", "tainted", "pirates", "hive", "amazons", "cannibals", "goblins", "barbarians", "paladins", "miners", "demons", "skeletons"];

    static Migration[] FirstVersions =>
    [
        new(MigrationId.ReplaceFaultyArenaBrew, "1.0.1", player =>
        {
            // Both amounts follow the number of brews: 3 of them give 3 summon items and 3
            // diamonds. An entry with amount 0 gives no message.
            if (player.consumableItems.Find(item => item is { type: PurchaseableItemTypes.Collectible, itemID: FAULTY_BREW_ID }) is { itemAmount: > 0
                and var brews })
                player.WriteAbout("Migrations.ReplaceFaultyArenaBrew", "migration.replace_faulty_arena_brew",
                    new PlayerReward(RewardType.item, brews, ITEM_ID_UNCOMMON_SUMMON_CURRENCY), new(RewardType.diamond, brews));
        }),
        new(MigrationId.RemoveUntaintedHero, "1.0.2", player =>
        {
            // RemoveAll returns the number of removed heroes, which is also the amount of each
            // reward: 2 heroes give 2 items of either kind.
            if (player.characters.RemoveAll(hero => hero.baseId == UNTAINTED_HERO_ID) is > 0 and var removed)
                player.WriteAbout("Migrations.RemoveUntaintedHero", "migration.remove_untainted_hero",
                    new PlayerReward(RewardType.item, removed, ITEM_ID_COMMON_SUMMON_CURRENCY),
                    new(RewardType.item, removed, ITEM_ID_UNCOMMON_SUMMON_CURRENCY));
        }),
        new(MigrationId.CompensateXpBoostMigration, "1.0.2", player =>
        {
            // A boost that has already ended counts too, since its end time is compared with 0 and
            // not with the clock.
            if (player.xpBoostEndTime > 0)
                player.WriteAbout("Migrations.CompensateXpBoost", "migration.compensate_xp_boost_premature_purchase",
                    PlayerReward.PlayerXpBoostReward(XpBoostType.HOURS_72), new(RewardType.diamond, 10));
        }),
        new(MigrationId.Tutorials1And2Migration, "1.0.6", player => player.SkipLessonsAfterFirstVictory(TutorialType.Summon, TutorialType.FirstStage)),
        new(MigrationId.ClearAllOffers, "1.1.0", player => player.allOffers.Clear()),
        new(MigrationId.TutorialsBatch2Migration, "1.1.0", player => player.SkipLessonsAfterFirstVictory(
            TutorialType.StageRewardsArtifact, TutorialType.PlayerLevelUp, TutorialType.ArtifactEquip, TutorialType.ArtifactUpgrade,
            TutorialType.SecondStage, TutorialType.SecondStageRewards, TutorialType.ArtifactEquip2)),
        new(MigrationId.ClearArenaEnemies, "1.1.5", ClearAllArenaBattles),
        // no longer needed: on phones it asked for the permission to show notifications
        new(MigrationId.AndroidLevel33NotificationsMigration, "1.1.8", _ => { }),
        new(MigrationId.TutorialsBatch3Migration, "1.2.0", player => player.SkipLessonsAfterFirstVictory(TutorialType.ThirdStage, TutorialType.FinalTutorial)),
        new(MigrationId.BardMoveMigration, "1.2.0", player =>
        {
            // Only for players with exactly one won stage. The new serial id must be unique among
            // heroes and dragons together, so it is one above their highest: 41 gives 42. If there
            // are none, Max over int? returns null and the id becomes 1.
            if (player.WonStages == 1 && DataLoader.GetCharactersBaseDataByID(BARD_CHARACTER_ID).IsSupported)
                player.characters.Add(new(BARD_CHARACTER_ID, 11, 2,
                    0) { serialId = player.characters.Concat(player.Dragons).Max(one => (int?)one.serialId) + 1 ?? 1 });
        }),
        new(MigrationId.BattleTutorialsMigration, "1.2.0", player =>
            player.SkipLessonsAfterFirstVictory(TutorialType.BattleStage1, TutorialType.BattleStage2, TutorialType.BattleStage3)),
        new(MigrationId.SummonCountersMigration, "1.2.0", player =>
        {
            foreach (var (currency, held) in SummonTokens(player)) player.UpdateSummonCounter(currency, held, 0);
        }),
        new(MigrationId.ClearBattleConfigsMigration, "1.2.1", player => player.battleConfigs = new()),
        new(MigrationId.ClearArenaEnemiesAgain, "1.2.2", ClearAllArenaBattles),
        new(MigrationId.PlayerAvatarDataMigration, "1.2.3", player =>
        {
            var allowed = player.characters.Select(hero => hero.baseId).Distinct()
                .Where(id => Avatars.IsAllowed(DataLoader.GetCharactersBaseDataByID(id))).ToList();
            player.avatarData = new() { availableCharacterIds = allowed, newCharacterIds = [.. allowed.Except(Avatars.INITIAL_CHAR_IDS)] };
        }),
        new(MigrationId.BookOfHeroesKnownHeroesMigration, "1.4.3", player => player.knownHeroes.ForEach(hero => hero.wasRevealed = true)),
        new(MigrationId.BookOfHeroesKnownHeroesMigrationOwnedHeroes, "1.4.4", player =>
        {
            // Needs sacrificedCharsIds, which MigrationSacrificedToDict empties. If that ran
            // first, heroes who were sacrificed and are no longer owned would be forgotten here.
            var knownHeroIds = player.characters.Select(hero => hero.baseId).Concat(player.sacrificedCharsIds).ToHashSet();
            player.knownHeroes.RemoveAll(hero => !knownHeroIds.Contains(hero.id));
        }),
        new(MigrationId.PlayerAvatarPredefinedCharactersMigration, "1.4.5", player => player.avatarData.availableCharacterIds.AddRange(
            Avatars.PREDEFINED_CHAR_IDS.Except(player.avatarData.availableCharacterIds)
                .Where(id => player.characters.Exists(hero => hero.baseId == id)).ToList())),
        new(MigrationId.AccessoriesRovuvodeMigration, "1.4.10", player =>
        {
            // Each entry is renamed once, by a single lookup. Replacing the names one after
            // another would carry an entry on through the list. "armsreach" becomes "tainted", and
            // the modulo turns the last name, "skeletons", into "armsreach".
            foreach (var dungeon in player.rovuvodeProgressData.progressData)
                if (Array.FindIndex(accessoryDungeons, name => dungeon.rovuvodeId == $"accessories-{name}") is >= 0 and var index)
                    dungeon.rovuvodeId = $"accessories-{accessoryDungeons[(index + 1) % accessoryDungeons.Length]}";
        }),
        new(MigrationId.ResistanceRemovalArtifacts, "1.5.0", TurnResistanceIntoDefense),
        new(MigrationId.AlreadyAskedForReviewMigration, "1.5.0", player =>
            player.didShowAskForRatingPopup |= player.NormalCampaign.DidCompleteStage("CampaignStage-E03-S02")),
        new(MigrationId.SplitProgressionSectionsIntoTwoMigration, "1.5.0", SplitFirstProgressionSection),
        new(MigrationId.ClearArenaEnemiesForBalanceUpdates150, "1.5.0", ClearAllArenaBattles),
        new(MigrationId.MigratePlayDaysToMatchDailyCalendar, "1.5.1", player =>
        {
            var now = GameClock.Current.Now;
            if (player.sagaProgressDatas is [var campaign, ..])
            {
                var isGiftWaiting = now.toRoundedTimestamp() >= campaign.dailyCalendarNextUnlockTimestamp;
                // An index of 6 stands for 7 collected days. Two calendars at 27 and 3 give 28 + 4
                // = 32, and a waiting gift makes it 33.
                var days = campaign.DailyCalendarStates.Sum(calendar => calendar.LastCollectedIndex + 1) + (isGiftWaiting ? 1 : 0);
                player.numOfDaysPlaying = Math.Max(player.numOfDaysPlaying, days);
            }
            // The next day counts from the coming midnight on, also for saves without campaign
            // progress.
            player.nextTimeToIncrementPlayDays = now.Date.AddDays(1).toRoundedTimestamp();
        }),
        new(MigrationId.MigrationSacrificedToDict, "1.5.2", player =>
        {
            // The old collection holds only ids, so each one counts as a single sacrifice.
            // Assigning through the indexer accepts an id that is already present, where Add would
            // throw.
            foreach (var id in player.sacrificedCharsIds) player.baseIdToCountSacrificed[id] = 1;
            player.sacrificedCharsIds.Clear();
        }),
        new(MigrationId.MigrationIntroTutorials, "1.6.4", player =>
        {
            if (player.level >= 4) player.CompletedIntroTutorials.AddRange([IntroTutorialType.LevelUp, IntroTutorialType.RankUp]);
            if (player.level >= 5) player.CompletedIntroTutorials.Add(IntroTutorialType.Arena);
        }),
        new(MigrationId.MissingFreeDailySummonCounterMigration, "1.7.0", player => player.UpdateSummonCounter(SummonCurrency.COMMON, 1, 0)),
        new(MigrationId.SummonCountersMigration2, "1.7.5", player =>
        {
            foreach (var (currency, held) in SummonTokens(player))
            {
                // A missing counter starts with the tokens held now, an existing one keeps its
                // total.
                player.summonCounters.TryAdd(currency, new() { lifetimeTokensCount = held });
                var counter = player.summonCounters[currency];
                // Tokens that were received but are no longer held count as spent: 12 received and
                // 5 held give 7 summons. A counter created just above gives 0.
                counter.lifetimeSummonsCount = counter.lifetimeTokensCount - held;
            }
        }),
        new(MigrationId.GuildReadMessageTimestampMigration, "1.7.5", player => player.guildChatMessageLastReadTimestamp = GameClock.Current.Now.toTimestamp()),
        new(MigrationId.MultiBattleCurrencyStartingValueMigration, "1.7.7", player =>
            player.SetItem(PurchaseableItemTypes.MultiBattleCurrency, ITEM_ID_MULTI_BATTLE_CURRENCY, 30)),
    ];

    /// Deletes the saved arena opponents, together with the player's attacks on them. Scores and tiers are kept.
    static void ClearAllArenaBattles(PlayerData player)
    {
        foreach (var cycle in player.ruzOriSaveData.perCycleData.Values)
        {
            cycle.potentialBattles.Clear();
            cycle.battleIds.Clear();
        }
    }

    /// <summary>
    /// Yields one pair for each inventory entry that is a summon currency and skips other items.
    /// The query runs while the caller loops over it, so the loop must not add or remove consumable
    /// items.
    /// </summary>
    static IEnumerable<(SummonCurrency Currency, int Held)> SummonTokens(PlayerData player) =>
        from item in player.consumableItems
        let currency = SummonCurrencyHelper.ConvertToSummonCurrency(item.itemID)
        where currency != null
        select (currency.Value, item.itemAmount);

    /// Replaces the resistance sets of artifacts, which no longer exist, by defense. Their stats are generated again when all artifacts are checked.
    static void TurnResistanceIntoDefense(PlayerData player)
    {
        const int resistance = 4, resistanceRush = 29, defense = 3, defenseRush = 13;
        foreach (var artifact in player.artifacts.Values)
        {
            artifact.artifactSetId = artifact.artifactSetId switch { resistance => defense, resistanceRush => defenseRush, var other => other };
            if (artifact.primaryModifier != null) artifact.primaryModifier = Turn(artifact.primaryModifier);
            // If subModifiers is null, the comparison is false and the loop doesn't start.
            for (var i = 0; i < artifact.subModifiers?.Count; i++) artifact.subModifiers[i] = Turn(artifact.subModifiers[i]);
        }

        // Stats that were already defense get the marker as well, so they are generated again
        // together with the converted ones. Other stats and other operation types are returned
        // unchanged.
        static CharacterModifier Turn(CharacterModifier stat) =>
            stat is
            {
                ModifierType: ModifierType.ModifyResistance
                or ModifierType.ModifyDefense, OperationType: ModifyOperationType.Add or ModifyOperationType.Multiply
            }
                ? new(ModifierType.ModifyDefense, stat.OperationType, Unrolled) : stat;
    }

    /// Adapts old saves, in which the first section of the progression quests had 56 quests: the first 8 of them now form a section of their own.
    static void SplitFirstProgressionSection(PlayerData player)
    {
        const int first = 8, all = 56;
        var path = player.progressionData;
        // A single section with exactly 56 quests identifies the old format, so a save that is
        // already split is left alone.
        if (path.sectionToQuestProgress is not [{ Count: all } quests]) return;
        path.sectionToQuestProgress = [quests[..first], quests[first..]];
        // A player among the first 8 quests keeps the position. Section 1 means that the old
        // section was finished, whatever the quest index is.
        if (path.activeQuestIndex < first && path.activeSectionIndex != 1) return;
        // The state of the old section moves to index 1, and the new first section starts as not
        // collected: [true] becomes [false, true].
        if (path.sectionRewardCollectionState.Count < 2) path.sectionRewardCollectionState.Insert(0, false);
        // Quest 20 of section 0 becomes quest 12 of section 1. A player who was in section 1 moves
        // to section 2 with the same quest index.
        if (path.activeSectionIndex == 1) path.activeSectionIndex = 2;
        else (path.activeSectionIndex, path.activeQuestIndex) = (1, path.activeQuestIndex - first);
    }
}
