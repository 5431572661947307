/*
 * Runs one migration at a time on a fresh save and compares the outcome, written as a short text,
 * with the text expected. The rows table pairs a migration's id with a step that prepares the
 * player and a step that reads the result; the theory looks a row up by its name and goes through
 * prepare, apply and read in that order. The helpers at the end either put state into a PlayerData
 * or turn a part of it into text, and the expected texts depend on their exact spacing and order.
 * Real tables and a fixed clock are in force during each test. A last test compares the list of
 * migrations with the MigrationId enum.
 */
using Game.Artifacts;
using Game.Campaign;
using Game.Characters;
using Game.Dungeons;
using Game.Empire;
using Game.GuildBosses;
using Game.Inbox;
using Game.Migrations;
using Game.Missions;
using Game.Offers;
using Game.Passes;
using Game.Players;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Saves;
using Game.StaticData;
using Game.Summons;
using Infrastructure.Clocks;
using Tests.Infrastructure;
using Xunit;
using static Game.Migrations.MigrationId;

namespace Tests.Migrations;

/// Tests each migration with a record before and after it.
public sealed class MigrationListTests : IDisposable
{
    /// <summary>
    /// Rows that depend on time are reckoned from this noon. A player who began 10 days before it
    /// is expected at attack number 6, one who began 4 days before it at 1. Moving the clock also
    /// moves the expected midnight in the row about days played.
    /// </summary>
    static readonly FixedClock clock = new() { Now = new(2026, 5, 4, 12, 0, 0) };
    /// <summary>
    /// Timestamps are in milliseconds, as the row of the four-day event shows by turning a
    /// difference into 96 hours. So now - 1000 is one second past, and now + 1000 is one second
    /// ahead. This field must stay below clock, because static fields are initialized in the order
    /// of the text.
    /// </summary>
    static readonly long now = clock.Now.toTimestamp();

    /// <summary>
    /// xUnit creates a new instance for every test case, so both replacements are made anew before
    /// each row and given back after it. Tests that need tables or time can rely on them without
    /// any setup of their own.
    /// </summary>
    readonly IDisposable[] own = [DataLoader.Replace(RealContent.Tables), GameClock.Replace(clock)];

    /// <summary>
    /// xUnit calls this after each test case, which keeps the replacements from reaching into the
    /// next one.
    /// </summary>
    public void Dispose() => Array.ForEach(own, scope => scope.Dispose());

    /// <summary>
    /// Before runs first although it comes last here. Seen may return any object, since the theory
    /// formats it: a bool becomes True or False, and null becomes an empty text.
    /// </summary>
    sealed record Row(MigrationId Id, string After, Func<PlayerData, object?> Seen, Action<PlayerData> Before);

    /// <summary>
    /// The key is the name under which a row runs. It must be unique: this form of initializer
    /// assigns through the indexer, so a second row with the same key would silently take the place
    /// of the first. The steps run only in their test, but the expected texts are built once, when
    /// the class is initialized. One of them reads Last, which works that early because Last goes
    /// straight to RealContent and needs no replaced tables.
    /// </summary>
    static readonly Dictionary<string, Row> rows = new()
    {
        ["a faulty brew is replaced, the first entry alone"] = new(ReplaceFaultyArenaBrew, "migration.replace_faulty_arena_brew: item 928 x 3, diamond 0 x 3",
            Letters, player => Hold(player, (929, 3), (929, 8))),
        ["no brew, no letter"] = new(ReplaceFaultyArenaBrew, "", Letters, player => Hold(player, (929, 0))),
        ["a hero who came too early is paid for"] = new(RemoveUntaintedHero, "18 | migration.remove_untainted_hero: item 927 x 2, item 928 x 2",
            player => $"{Heroes(player)} | {Letters(player)}", player => Recruit(player, 107, 18, 107)),
        ["a boost that was sold too early"] = new(CompensateXpBoostMigration, "migration.compensate_xp_boost_premature_purchase: XpBoost 3 x 1, diamond 0 x 10",
            Letters, player => player.xpBoostEndTime = 1),
        ["lessons are skipped, also twice"] = new(Tutorials1And2Migration, "Summon, Summon, FirstStage",
            Lessons, player => { Win(player, "E01-S01"); player.GetSagaProgressData(0).completedTutorialsId.Add(0); }),
        ["beginners keep their lessons"] = new(TutorialsBatch2Migration, "",
            Lessons, player => player.GetSagaProgressData(0).GetStageProgress("CampaignStage-E01-S01")),
        ["opponents go, trophies stay"] = new(ClearArenaEnemies, "0, 0, 70",
            player => player.ruzOriSaveData.perCycleData[1] is var cycle ? $"{cycle.potentialBattles.Count}, {cycle.battleIds.Count}, {cycle.trophies}" : "",
            player => player.ruzOriSaveData.perCycleData[1] = new() { trophies = 70, potentialBattles = new() { [5] = new() }, battleIds = [5] }),
        ["one stage won: the bard comes along, with a number of his own"] = new(BardMoveMigration, "18:1, 25:2",
            player => List(player.characters.Select(hero => $"{hero.baseId}:{hero.serialId}")), player => { Recruit(player, 18); Win(player, "E01-S01"); }),
        ["two stages won: he is here already"] = new(BardMoveMigration, "18", Heroes, player => { Recruit(player, 18); Win(player, "E01-S01", "E01-S02"); }),
        ["tokens that are held were received once"] = new(SummonCountersMigration, "UNCOMMON 9 0",
            Counters, player => { Hold(player, (928, 7), (5, 1)); player.UpdateSummonCounter(SummonCurrency.UNCOMMON, 2, 0); }),
        ["tokens that are gone were spent"] = new(SummonCountersMigration2, "UNCOMMON 20 13, COMMON 5 0",
            Counters, player => { Hold(player, (928, 7), (927, 5)); player.UpdateSummonCounter(SummonCurrency.UNCOMMON, 20, 0); }),
        ["rare faces may be chosen, and are new"] = new(PlayerAvatarDataMigration, "256 | 18, 25 | 25",
            player => $"{player.avatarData.characterId} | {List(player.avatarData.availableCharacterIds)} | {List(player.avatarData.newCharacterIds)}",
            player => Recruit(player, 18, 25, 25)),
        ["the book forgets whom nobody has met"] = new(BookOfHeroesKnownHeroesMigrationOwnedHeroes, "18, 5",
            player => List(player.knownHeroes.Select(hero => hero.id)),
            player => { Recruit(player, 18); player.sacrificedCharsIds = [5]; player.knownHeroes = [new() { id = 18 }, new() { id = 5 }, new() { id = 6 }]; }),
        ["dungeons are renamed once, not on and on"] = new(AccessoriesRovuvodeMigration, "accessories-armsreach, accessories-tainted, wisdom",
            player => List(player.rovuvodeProgressData.progressData.Select(dungeon => dungeon.rovuvodeId)),
            player => player.rovuvodeProgressData.progressData = [Dungeon("accessories-skeletons", 1), Dungeon("accessories-armsreach", 1), Dungeon("wisdom", 1)]),
        ["resistance becomes defense that is to be rolled"] = new(ResistanceRemovalArtifacts,
            "3: ModifyDefense Add -1, ModifyDefense Multiply -1, ModifyAttack Add 5",
            player => string.Join("; ",
                player.artifacts.Values.Select(piece =>
                    $"{piece.artifactSetId}: {List(piece.subModifiers!.Prepend(piece.primaryModifier!).Select(stat => $"{stat.ModifierType} {stat.OperationType} {stat.Value}"))}")),
            player => player.artifacts[1] = new()
            {
                artifactSetId = 4,
                primaryModifier = Stat("ModifyDefense + 7"),
                subModifiers = [Stat("ModifyResistance * 2"), Stat("ModifyAttack + 5")]
            }),
        ["who has come so far was asked for a rating"] = new(AlreadyAskedForReviewMigration, "True",
            player => player.didShowAskForRatingPopup, player => Win(player, "E03-S02")),
        ["a section becomes two, and the open quest goes along"] = new(SplitProgressionSectionsIntoTwoMigration, "8, 48 | 1, 2 | False, True",
            Path, player => Walk(player, sections: [56], section: 0, quest: 10, true)),
        ["who is still in the first stays there"] = new(SplitProgressionSectionsIntoTwoMigration, "8, 48 | 0, 5 | ", Path, player => Walk(player, [56], 0, 5)),
        ["who had finished it has finished both"] = new(SplitProgressionSectionsIntoTwoMigration, "8, 48 | 2, 0 | False",
            Path, player => Walk(player, [56], 1, 0)),
        ["another section is left alone"] = new(SplitProgressionSectionsIntoTwoMigration, "57 | 0, 10 | ", Path, player => Walk(player, [57], 0, 10)),
        ["days played are those of the calendar"] = new(MigratePlayDaysToMatchDailyCalendar, "13, 05/05/2026 00:00:00",
            player => FormattableString.Invariant($"{player.numOfDaysPlaying}, {player.nextTimeToIncrementPlayDays.localTimeFromTimestamp()}"),
            player =>
            {
                // The stored 2 has to give way to a count drawn from both calendars: the expected
                // 13 is more than either index and more than their sum of 10. The other part of
                // the expected text is the midnight that follows the fixed noon. The next row
                // starts at 100 with a single calendar at 39 and must keep its 100.
                player.numOfDaysPlaying = 2; player.GetSagaProgressData(0).DailyCalendarStates = [new() { LastCollectedIndex = 6 },
                new() { LastCollectedIndex = 4 }];
            }),
        ["and never fewer"] = new(MigratePlayDaysToMatchDailyCalendar, "100",
            player => player.numOfDaysPlaying,
            player => { player.numOfDaysPlaying = 100; player.GetSagaProgressData(0).DailyCalendarStates = [new() { LastCollectedIndex = 39 }]; }),
        ["whoever was offered counts once"] = new(MigrationSacrificedToDict, "[5, 1], [9, 1] | ",
            player => $"{List(player.baseIdToCountSacrificed)} | {List(player.sacrificedCharsIds)}", player => player.sacrificedCharsIds = [5, 5, 9]),
        ["introductions at level 4"] = new(MigrationIntroTutorials, "LevelUp, RankUp",
            player => List(player.CompletedIntroTutorials), player => player.level = 4),
        ["a stack is set to its first amount"] = new(MultiBattleCurrencyStartingValueMigration, "1010 x 30",
            Items, player => player.consumableItems = [new(PurchaseableItemTypes.MultiBattleCurrency, 1010, 100)]),

        ["the highest alchemist is paid for"] = new(AlchemistNerfCompensationMigration, "migration.alchemist_nerf_compensation: item 937 x 4",
            Letters, player => player.characters = [new(342, 1, 3, 0), new(342, 1, 5, 0)]),
        ["a low one is not"] = new(AlchemistNerfCompensationMigration, "", Letters, player => player.characters = [new(342, 1, 3, 0)]),
        ["the game's own offers are sold once"] = new(LocalOfferDataMaxPurchasesSetToOneMigration, "1, 9",
            player => List(player.allOffers.Select(offer => offer.maxPurchaseAmount)),
            player => player.allOffers = [new() { id = "client.x", maxPurchaseAmount = 9 }, new() { id = "server.bundle.5", maxPurchaseAmount = 9 }]),
        ["what was bought is counted"] = new(PurchasesCounterInitializationMigration, "5", player => player.purchasesCounter.fiat,
            player => player.purchasedOffersAndCount = [new() { count = 2 }, new() { count = 3 }]),
        ["tournaments keep their counters under another name, too"] = new(MigrationTournamentClientPoints,
            "FightInArena a 1, RecruitHeroesTournament  7, RecruitHeroesTournament -client 7",
            Deeds, player => Count(player, SideQuestType.Tournament, (MissionType.FightInArena, "a", 1), (MissionType.RecruitHeroesTournament, null, 7))),
        ["the arena's party is the first of several"] = new(RuzOriTeamsIntroducePresets, "mwtw.0, mwtw_dfnc, mwtw.1 | [mwtw, 0]",
            Parties, player => Party(player, "mwtw", "mwtw_dfnc", "mwtw.1")),
        ["and then all others"] = new(AllPlayModesTeamsIntroducePresetsMigration, "mwtw.0, mwtw_dfnc, cmpgn|1.0 | [cmpgn|1, 0]",
            Parties, player => Party(player, "mwtw.0", "mwtw_dfnc", "cmpgn|1")),
        ["all variants of a boss share a party, the last one"] = new(UnifyVazovidiBossPersistedTeamsMigration,
            "hxplr|boss-99999999999|a (0), x (2), hxplr|boss-71|a (3)",
            player => List(player.GetSagaProgressData(0).keyToSagaMapPartySerialIdsList.Select(party => $"{party.Key} ({party.Assignments[0].serialId})")),
            player => Party(player, "hxplr|boss-99999999999|a", "hxplr|boss-71|a", "x", "hxplr|boss-100710|a")),
        ["scrolls and keys begin at 10"] = new(VazovidiCurrenciesStartingValueMigration, "1012 x 10, 1013 x 10",
            Items, player => player.consumableItems = [new(PurchaseableItemTypes.VazovidiCurrency, 1012, 55)]),
        ["artifacts that don't exist yet are taken back"] = new(VazovidiRemoveUnavailableArtifactSets,
            "2 | 2 | migration.vazovidi_remove_unavailable_artifact_sets: gold 0 x 100000",
            player => $"{List(player.artifacts.Keys)} | {List(player.characters[0].equippedArtifacts!)} | {Letters(player)}",
            player => { Recruit(player, 18); Wear(player, (1, ArtifactType.Boots), (2, ArtifactType.Ring)); player.artifacts[1].artifactSetId = 48; }),
        ["prizes are counted, and who was beyond the last tier gets a letter"] = new(BattlePassConvertProgressFromBoolsToInts,
            "1 1, 0 0 | migration.battle_pass_repeating_tier_compensation: diamond 0 x 100",
            player => All(
                List(player.battlePassSaveData!.perCycleData[1].perLevelData.Values.Select(level => $"{level.eligibilityCountPerType[0]} {level.collectionCountPerType[0]}")),
                Letters(player)),
            player => player.battlePassSaveData = new()
            {
                perCycleData = new()
                {
                    [1] = new()
                    {
                        cycleDefinitionId = Ladder.Id,
                        totalPointsGained = Last.MinScore,
                        perLevelData = new() { [1] = new() { collectionData = new() { [0] = true } }, [Last.Level] = new() }
                    },
                    [2] = new() { cycleDefinitionId = Ladder.Id, totalPointsGained = Last.MinScore },
                },
            }),
        ["only the last tier counts more than once, and pays what it owes"] = new(BattlePassBoolToIntsRemainingFixes,
            $"1 1 | 1 | {Last.FreeTierReward!.rewardType} {Last.FreeTierReward.itemId} x {Last.FreeTierReward.amount * 2}",
            player =>
        {
            // The lookup by Last.Level below works only because the row's first step filled the
            // same cycle 1 with that level as a key.
            var levels = player.battlePassSaveData!.perCycleData[1].perLevelData;
            // Level 1 starts with 3 earned and 2 collected and must come down to 1 and 1. The last
            // level has 3 earned in the free tier and none collected: the letter carries twice the
            // free reward, and one collection is still open. Both calls of Single also demand that
            // there is exactly one letter with exactly one reward, so the premium tier's single
            // count may not add another.
            return All(
                $"{levels[1].eligibilityCountPerType[0]} {levels[1].collectionCountPerType[0]}",
                levels[Last.Level].GetRemainingCollections(0),
                player.msgCache.Single().rewards!.Single());
        },
            player => player.battlePassSaveData = new()
            {
                perCycleData = new()
                {
                    [1] = new()
                    {
                        cycleDefinitionId = Ladder.Id,
                        totalPointsGained = Last.MinScore,
                        perLevelData = new()
                        {
                            [1] = new() { eligibilityCountPerType = new() { [0] = 3 }, collectionCountPerType = new() { [0] = 2 } },
                            [Last.Level] = new() { eligibilityCountPerType = new() { [BattlePassTierRewardType.FreeTier] = 3, [BattlePassTierRewardType.PremiumTier] = 1 } },
                        }
                    }
                },
            }),
        ["dungeons have difficulties, and their parties other names"] = new(RovuvodeMultiDifficultiesMigration,
            "4, 0 | zbtl_purplephantom, zbtl_valor, zbtl_artifacts1",
            player => All(
                $"{player.rovuvodeProgressData.GetRovuvodeProgressData(RovuvodeType.PurplePhantom, SagaDifficulty.Normal).maxUnlockedLevel}, {player.rovuvodeProgressData.GetRovuvodeProgressData(RovuvodeType.PurplePhantom, SagaDifficulty.Hard).maxUnlockedLevel}",
                Parties(player).Split(" |")[0]),
            player =>
        {
            // The hard difficulty is given level 9 first, yet the row expects 0 for it at the end.
            // Only the normal one may show the 4 from the old entry.
            player.rovuvodeProgressData.GetRovuvodeProgressData(RovuvodeType.PurplePhantom, SagaDifficulty.Hard).maxUnlockedLevel = 9;
            // The old entries carry a text id and no difficulty. The 4 of the first must be found
            // again through RovuvodeType.PurplePhantom; the second is never read back, so Apply
            // merely has to get past it without throwing.
            player.rovuvodeProgressData.progressData = [Dungeon("purple-phantom", 4), Dungeon("nowhere", 5)];
            // Three keys for three cases: purple-phantom loses its hyphen, valor stays as it is,
            // and artifacts-fire becomes artifacts1. Seen cuts the text of Parties at its bar, so
            // that the presets picked last don't matter here.
            Party(player, "zbtl_purple-phantom", "zbtl_valor", "zbtl_artifacts-fire");
        }),
        ["offers for a level bear the name of their bundle"] = new(MigratePlayerLevelOffersBundleId,
            "server.bundle.40 client.player.lvl100.40, server.bundle.15 client.player.lvl17.low.15, client.player.lvl1.40 ",
            player => List(player.allOffers.Select(offer => $"{offer.id} {offer.uniqueId}")),
            player => player.allOffers = [new() { id = "client.player.lvl100.40" }, new() { id = "client.player.lvl17.low.15" },
                new() { id = "client.player.lvl1.40" }]),

        ["three eggs, whatever there were"] = new(FreeDragonEggsMigration, "927 x 2, 1014 x 3",
            Items, player => { player.level = 30; Hold(player, (1014, 5), (927, 2)); }),
        ["none below level 25"] = new(FreeDragonEggsMigration, "", Items, player => { player.level = 24; Hold(player, (1014, 5)); }),
        ["the only pass is the battle pass"] = new(AddSupportForMultiplePasses, "7 BattlePass",
            player => $"{player.passesSaveData![0].currentCycleNumber} {player.passesSaveData[0].passType}",
            player => player.battlePassSaveData = new() { currentCycleNumber = 7, passType = PassType.DragonPass }),
        ["the dragon pass begins with the login"] = new(InsertDragonPassLoginMissionSlot,
            "CountDragonPassLogin Completed, UseEnergy NotStarted | [0, 0], [1, 5], [2, 6], [3, 7] | CountDragonPassLogin  1",
            player =>
            All(
                List(player.dragonPassDailyData.questsProgress.Select(quest => $"{quest.sideQuestId} {quest.status}")),
                List(player.dragonPassDailyData.battlePassSlotToConfig.OrderBy(slot => slot.Key).Select(slot => $"[{slot.Key}, {slot.Value.missionIndex}]")),
                Deeds(player)),
            player =>
            {
                // The slots 0, 1 and 2 point to the missions 5, 6 and 7. Afterwards each has moved
                // up by one and kept its mission, so slot 1 points to 5, while the login takes
                // slot 0 with index 0. Seen sorts by slot, because a dictionary promises no order.
                player.dragonPassDailyData = new()
                {
                    quests = [new()],
                    questsProgress = [new() { sideQuestId = MissionType.UseEnergy }],
                    battlePassSlotToConfig = new() { [0] = new() { missionIndex = 5 }, [1] = new() { missionIndex = 6 }, [2] = new() { missionIndex = 7 } }
                };
                // The entry has the right type but no counters, so the one expected count of 1
                // must come from the migration. Its subdivision is null, hence the two spaces in
                // the expected text.
                Count(player, SideQuestType.DragonPassDaily);
            }),
        ["an old season ends when the present one begins"] = new(BattlePassFixFourthCycleNoCooldownMigration, "True",
            player => player.GetPassSaveData(0).currentCycleEnd == Passes.CalculateCurrentCycleData(clock.Now).Start.toTimestamp(),
            player => player.GetPassSaveData(0).currentCycleNumber = -5),
        ["dragons come with an event of four days"] = new(UnlockDragonsMiniEventMigration, "96",
            player => TimeSpan.FromMilliseconds(player.MiniEventSaveDatas[SideQuestType.MiniEventDragons].endtimeStamp - now).TotalHours,
            player => player.level = 25),
        ["an offer shows the rarest of its dragons"] = new(SetDragonIdToDragonUpgradeOffers, "TemplateOffer True",
            player => $"{player.allOffers[0].conditionType} {player.allOffers[0].layout![0].characterId == Dragon(ObjectRarity.Legendary)}",
            player => player.allOffers =
            [new() { id = "client.dragon.upgrade.1", layout = [new()],
                rewards = [PlayerReward.PlayerShardReward(Dragon(ObjectRarity.Legendary), 10), PlayerReward.PlayerShardReward(Dragon(ObjectRarity.Epic), 50)] }]),
        ["every egg was hatched or is there"] = new(UpdateDragonSummonCountersMigration, "DRAGON_COMMON 10 6, DRAGON_FEATURED 0 0",
            Counters, player => { player.level = 30; Hold(player, (1014, 4)); player.UpdateSummonCounter(SummonCurrency.DRAGON_COMMON, 99, 6); }),
        ["a fusion is done for those who are past it"] = new(MarkFuseHeroMissionCompletedForSection4Completers, "1, 1, 1, 2 | QueryFuseHero 592 1",
            player => $"{Path(player).Split(" |")[0]} | {Deeds(player)}",
            player => { Walk(player, [1, 1, 1, 1], 4, 0); Count(player, SideQuestType.ProgressionTemplate); }),
        ["more than one summoned hero is remembered"] = new(MigrateSummonLastSummonedToAList, "5, 7",
            player => List(player.summonsData[0].SafeGetLastSummonedHeroesPerRarity(ObjectRarity.Legendary)),
            player =>
        {
            // The old form remembers a single hero per rarity, here 7.
            player.summonsData = [new() { lastSummonedHeroPerRarityMap = new() { { ObjectRarity.Legendary, 7 } } }];
            // The list already holds 5 before the migration runs. The expected "5, 7" shows that
            // the old value is added behind it and doesn't replace it.
            player.summonsData[0].SafeAddLastSummonedHeroPerRarity(ObjectRarity.Legendary, 5);
        }),
        ["two guests go, and leave a brew each"] = new(RemoveEarlyAccessElderShaman, "18 | 927 x 1, 927 x 1 | migration.remove_early_access_elder_shaman: ",
            player => $"{Heroes(player)} | {Items(player)} | {Letters(player)}", player => Recruit(player, 600, 18, 600)),
        ["eggs for those between the old level and the new"] = new(MigrationPlayerLevelsUpdate, "1014 x 3", Items, player => player.level = 24),
        ["nobody has another's number"] = new(MigrationFusionDoubleHeroes, "18 | 927 x 1, 927 x 1 | 2",
            player => $"{Heroes(player)} | {Items(player)} | {player.msgCache.Count(message => message.key!.EndsWith("_3.1.0"))}",
            player => { Recruit(player, 18, 25, 25); player.characters.ForEach(hero => hero.serialId = 1); }),
        ["a fusion without its parts wasn't one"] = new(MigrationFixMissionFusion, "2, 0",
            player => List(player.DragonFusionEventInstances.Select(fusion => fusion.timesCompleted)),
            player => player.dragonFusionEventInstances = [new() { timesSubFusionsCompleted = 5, timesCompleted = 2 },
                new() { timesSubFusionsCompleted = 4, timesCompleted = 2 }]),
        ["mini events that are over, or all of whose missions are paid"] = new(MarkExpiredMiniEventsAsFinalizedMigration, "True, False, True, False",
            player => List(player.MiniEventSaveDatas.Values.Select(one => one.didFinalize)),
            player => player.miniEventSaveDatas = new()
            {
                [SideQuestType.MiniEventStarter] = new() { endtimeStamp = now - 1000 },
                [SideQuestType.MiniEventDragons] = new() { endtimeStamp = now + 1000 },
                [SideQuestType.MiniEventGuilds] = new() { endtimeStamp = now + 1000, didClaimCompleteAllMissions = true },
                [SideQuestType.MiniEventSummon] = new(),
            }),
        ["a reward that is no more becomes tomes while it can be won"] = new(ReplaceGearRemovalRewardInQuests, "item 985 x 2, 21 0 x 1, 21 0 x 1",
            player => List(player.weeklyData.quests.Select(quest => quest.goals![0].rewards![0])),
            player => player.weeklyData = new()
            {
                quests = [WeeklyQuest(MissionType.Login), WeeklyQuest(MissionType.UseEnergy), WeeklyQuest(MissionType.FightInArena)],
                questsProgress = [new() { sideQuestId = MissionType.Login, status = QuestStatus.InProgress },
                new() { sideQuestId = MissionType.UseEnergy, status = QuestStatus.Claimed }],
            }),
        ["a counter becomes several"] = new(MigrateDuplicateSubdivisionCounters, "8 x 12",
            player => All(
                $"{player.actionCounters[0].counters.actionCounters.Count} x {player.actionCounters[0].counters.actionCounters.Select(counter => counter.count).Distinct().Single()}"),
            player => Count(player, SideQuestType.BattlePassDaily, (MissionType.CountDefeatEnemies, "83de789508163452798825a5baf8e417", 12),
                (MissionType.CountDefeatEnemies, "f417219d8f33a4c83870575834062f22", 3))),
        ["a paid pass is a premium pass"] = new(ReplacePremiumPassBooleanWithEnumSubscriptionStateMigration, "Premium, Free",
            player => List(player.GetPassSaveData(PassType.DragonPass).perCycleData.Values.Select(cycle => cycle.subscriptionState)),
            player => player.GetPassSaveData(PassType.DragonPass).perCycleData = new()
            {
                [1] = new() { isPremiumPassActive = true },
                [2] = new() { subscriptionState = PassSubscriptionState.Elite }
            }),
        ["both counts of an event become the larger one"] = new(MigrateLiveEventClientSubdivisionIds, "Login x 9, Login y 5",
            Deeds,
            player => Count(player, SideQuestType.Event, (MissionType.Login, "x-client", 9), (MissionType.Login, "x", 7), (MissionType.Login, "y-client", 5))),
        ["the guild's boss is the spider"] = new(MigrateGuildBossToPerCategory, "guild: Spider | Hard | day | a, b | 50, 9 | ",
            player =>
            All(
                List(player.GuildBossesData[0].Select(guild => $"{guild.Key}: {List(guild.Value.Keys)}")),
                player.GuildBossMaxUnlockedDifficultyPerType[GuildBossType.Spider],
                player.CurrentGuildBossCycleDataPerCategory[0].id,
                List(player.GuildBossCyclesToRefreshPerCategory[0]),
                $"{player.GetMaxDamageForGuildDifficulty(0, GuildBossType.Spider, GuildBossDifficulty.Easy)}, {player.GetMaxDamageForGuildDifficulty(0, GuildBossType.Spider, GuildBossDifficulty.Hard)}",
                player.deprecatedGuildBossesData),
            player =>
            {
                // One guild with a spider entry, beside a boss type without difficulties and a
                // guild without types. Only the first may be found in the new form. The old
                // dictionary must be null afterwards, which is why the expected text ends with a
                // bar and nothing behind it.
                player.deprecatedGuildBossesData = new()
                {
                    ["guild"] = new()
                    {
                        [GuildBossType.Spider] = new() { [GuildBossDifficulty.Hard] = new() },
                        [(GuildBossType)1] = []
                    },
                    [""] = []
                };
                (player.deprecatedGuildBossMaxUnlockedDifficulty, player.deprecatedCurrentGuildBossCycleData,
                    player.deprecatedGuildBossCyclesToRefresh) = (GuildBossDifficulty.Hard, new() { id = "day" }, ["a", "b"]);
                // Hard has a value only in this old form, so its 9 has to be carried over.
                player.deprecatedMaxDamagePerGuildBossDifficulty = new() { [GuildBossDifficulty.Easy] = 5, [GuildBossDifficulty.Hard] = 9 };
                // Easy already has 50 in the new form, and the old 5 may not overwrite it.
                // Together with the 9 above this gives the expected "50, 9".
                player.SetMaxDamageForGuildDifficulty(0, GuildBossType.Spider, GuildBossDifficulty.Easy, 50);
            }),
        ["one hero from a code was too small"] = new(FixFaultyPromoCodeRewardCharacterMigration, "5 101, 1 1",
            player => List(player.characters.Select(hero => $"{hero.rank} {hero.level}")), player => Recruit(player, 594, 594)),
        ["eggs that nobody hatches are gone"] = new(RemoveUnusedHalloween2025DragonEggs, "1065 x 0, 1014 x 2",
            Items, player => Hold(player, (1065, 4), (1014, 2))),
        ["what was bought of a pass offer stays known"] = new(RenameEventPassBoosterOffersMigration, "client.event.pass.dragon-hunt.20, other | .event.pass.own",
            player => $"{List(player.purchasedOffersAndCount!.Select(offer => offer.id))} | {List(player.allOffers.Select(offer => offer.id))}",
            player =>
        {
            // The template offer is to vanish from the list, while the second one, which shares
            // the beginning of its id but isn't given that condition, stays.
            player.allOffers = [new() { id = ".event.pass.2025-10-01-dragon-hunt-3.20", conditionType = OfferConditionType.TemplateOffer },
                new() { id = ".event.pass.own" }];
            // The purchase of the vanished offer must remain under a shorter id that keeps the
            // event's name and the final 20. The entry called other shows that foreign ids are
            // left unchanged.
            player.purchasedOffersAndCount = [new() { id = ".event.pass.2025-10-01-dragon-hunt-3.20" }, new() { id = "other" }];
        }),
        ["nobody wears what is gone"] = new(RemoveMissingArtifactsFromCharactersMigration, "1",
            player => List(player.characters[0].equippedArtifacts!),
            player => { Recruit(player, 18); Wear(player, (1, ArtifactType.Boots)); player.characters[0].equippedArtifacts = [8, 1, 9]; }),

        ["the army shrinks by 30, also below 0"] = new(EmpireArmyCapMigration, "-20",
            player => player.armySizeCapData.cap, player => player.armySizeCapData.cap = 10),
        ["materials for the first buildings, in entries of their own"] = new(EmpireInitialResourcesMigration, "1073 x 7, 1074 x 500, 1073 x 2000",
            Items, player => player.consumableItems = [new(PurchaseableItemTypes.ConstructionMaterial, 1073, 7)]),
        ["a prestige run pays more than it did"] = new(PrestigeRewardsUpdateCompensation, "migration.prestige_rewards_update_compensation: diamond 0 x 80",
            Letters, player => (player.prestige, player.prestigeLevel) = (1, 5)),
        ["the first errands are done"] = new(ExploreMissionsMigration, "6 Claimed, 4 Claimed", Errands, _ => { }),
        ["but not for those who are still on the road"] = new(ExploreMissionsMigration, "", Errands, player => player.shouldRunExploreExperience = true),
        ["raiders are as strong as after so many days"] = new(DefenseTowerInitialAttackNumberMigration, "6",
            player => player.EmpireData.TowerAttacks.State.lastAttackNumber, player => player.playingStartTime = clock.Now.AddDays(-10).toTimestamp()),
        ["and weak in the first days"] = new(DefenseTowerInitialAttackNumberMigration, "1",
            player => player.EmpireData.TowerAttacks.State.lastAttackNumber, player => player.playingStartTime = clock.Now.AddDays(-4).toTimestamp()),
        ["a castle on its way to level 16"] = new(CastleUpgradeSpeedupCompensation,
            "migration.castle_upgrade_speedup_compensation: item 1079 x 1, item 1078 x 7, item 1076 x 1, item 1075 x 3",
            Letters, player => Build(player, EmpireStructureType.Castle, 15).construction = new() { targetLevel = 16 }),
        ["one of level 15 that rests"] = new(CastleUpgradeSpeedupCompensation, "", Letters, player => Build(player, EmpireStructureType.Castle, 15)),
        ["the open quest has a name, and its counter too"] = new(MigrateQuestIndexToSubdivisionId, "errand-1-4 | errand-1-4 3",
            player => All(
                player.exploreProgressionData.activeQuestSubdivisionId,
                List(player.actionCounters[0].counters.actionCounters.Select(counter => $"{counter.subdivisionId} {counter.count}"))),
            player =>
            {
                (player.exploreProgressionData.activeSectionIndex, player.exploreProgressionData.activeQuestIndex) = (1, 1); Count(player,
                SideQuestType.ExploreTemplate, (MissionType.QueryUpgradeStructureToLevel, null, 3));
            }),
        ["beyond the end of a section it is the last"] = new(MigrateQuestIndexToSubdivisionId, "path-1-15",
            player => player.progressionData.activeQuestSubdivisionId, player => player.progressionData.activeQuestIndex = 50),
        ["accessories leave places that are locked"] = new(RemoveAccessoriesFromLockedSlots, "1, 4 | 1, 0, 0, 1 | migration.remove_accessories_from_locked_slots: ",
            player => $"{List(player.characters[0].equippedArtifacts!)} | {List(player.artifacts.Values.Select(piece => piece.characterSerialId))} | {Letters(player)}",
            player =>
            {
                // The hero is built by hand, because Recruit gives everyone the same low values,
                // and he must exist before Wear, which reads the first hero. Amulet and banner
                // come off: they leave the list of worn pieces and their characterSerialId becomes
                // 0, but they remain among the player's artifacts. Ring and boots keep hero 1. The
                // letter brings no rewards.
                player.characters = [new(18, 1, 4, 4) { serialId = 1 }]; Wear(player, (1, ArtifactType.Ring), (2, ArtifactType.Amulet),
                (3, ArtifactType.Banner), (4, ArtifactType.Boots));
            }),
        ["joker shards that were held back come by letter"] = new(DragonPassEliteJokerShardCompensation,
            "40 | migration.dragon_pass_elite_joker_shard_compensation: item 1080 x 160, diamond 0 x 20",
            player => $"{List(player.BlockedRewardsData.blockedRewards.Select(one => one.reward!.amount))} | {Letters(player)}",
            player => Block(player, (1080, 150), (1081, 40))),
        ["the others with a tenth more"] = new(AllBlockedJokerShardCompensation,
            "migration.dragon_pass_blocked_joker_shard_compensation: item 1081 x 52, item 1080 x 165, diamond 0 x 20",
            Letters, player => Block(player, (1081, 7), (1080, 150), (1081, 40))),
        ["letters of raids can be claimed"] = new(MigrateTowerInboxMessageTypes, "ClaimableAnnouncement, Announcement",
            player => List(player.msgCache.Select(message => message.type)),
            player => player.msgCache = [new("empire.tower.victory.3"), new("x empire.tower.victory.") { type = ArenaMessage.Types.Announcement }]),
        ["whoever had a guild has a hall for it"] = new(BuildGuildHallForExistingGuildPlayers, "1 ",
            player => Hall(player), player => { player.level = 10; Build(player, EmpireStructureType.GuildHall, 0).construction = new(); }),
        ["a hall that stands goes on growing"] = new(BuildGuildHallForExistingGuildPlayers, "2 Game.Empire.EmpireConstructionSaveData",
            player => Hall(player), player => { player.level = 10; Build(player, EmpireStructureType.GuildHall, 2).construction = new(); }),
        ["all towers' defenders are sent again"] = new(MarkTowersArenaDefensePartiesForResync, "0, 1, 2, 3",
            player => List(player.TowersArenaSaveData.pendingDefensePartyUploads.Order()), _ => { }),
        ["the ladder of one summon begins again"] = new(ResetHeroPoolMilestoneCounter, "0 0, 5 1",
            player => List(player.summonsData.Select(summon => $"{summon.milestoneRewardWins} {summon.currentMilestoneIndex}")),
            player => player.summonsData =
            [.. from id in (int[])[7, 1] select new SummonInstanceData { config = new() { fixedId = id }, milestoneRewardWins = 5, currentMilestoneIndex = 1 }]),
        ["who has beaten the abbot goes on at home"] = new(MakeRoomForTheAbbey, "6, 8, 9, 7 | 3, 1 errand-1-7 | 3",
            AtHome, player => { RunErrands(player, [6, 15], 1, 9, "errand-1-7"); Win(player, "E01-S12"); }),
        ["who hasn't walks to him first"] = new(MakeRoomForTheAbbey, "6, 8, 0, 7 | 2, 0  | 2", AtHome, player => RunErrands(player, [6, 15], 1, 9, "errand-1-7")),
        ["who isn't there yet keeps the errand"] = new(MakeRoomForTheAbbey, "6, 8, 0, 7 | 1, 4 errand-1-stage-5 | 1",
            AtHome, player => { RunErrands(player, [6, 15], 1, 4, "errand-1-stage-5"); Win(player, "E01-S12"); }),
        ["who is in a later land stays there"] = new(MakeRoomForTheAbbey, "6, 8, 9, 7, 7 | 4, 3 kings-4 | 4", AtHome, player => RunErrands(player, [6, 15, 7], 2, 3, "kings-4")),
        ["who never walked has no abbey before him"] = new(MakeRoomForTheAbbey, "8, 7, 11 | 2, 3 errand-2-3 | 2",
            AtHome, player => { RunErrands(player, [15, 11], 1, 3, "errand-2-3"); player.shouldRunExploreExperience = false; }),
        ["who has yet to win the fifth stage walks there"] = new(MakeRoomForThePostman, "6, 4, 0, 2, 0 | 2, 0  | 2 | ",
            AtTheGraves, player => RunErrands(player, [6, 8, 0], 1, 4, "errand-1-stage-5")),
        ["who builds the mine goes on with it afterwards"] = new(MakeRoomForThePostman, "6, 4, 0, 2, 0 | 2, 0  | 2 | ",
            AtTheGraves, player => { RunErrands(player, [6, 8, 0], 1, 5, "errand-1-3"); Win(player, "E01-S05"); }),
        ["who has won the eighth needn't walk, and has his tomes"] = new(MakeRoomForThePostman, "6, 4, 9, 2, 0 | 3, 0 errand-1-altar | 3 | 981 x 5",
            AtTheGraves, player => { RunErrands(player, [6, 8, 0], 1, 6, "errand-1-stage-8"); Win(player, "E01-S08"); }),
        ["who has the altar before him keeps it"] = new(MakeRoomForThePostman, "6, 4, 9, 2, 0 | 3, 0 errand-1-altar | 3 | ",
            AtTheGraves, player => RunErrands(player, [6, 8, 0], 1, 7, "errand-1-altar")),
        ["who looks for pillows goes on looking"] = new(MakeRoomForThePostman, "6, 4, 9, 2, 9 | 4, 2 abbey-3 | 4 | ",
            AtTheGraves, player => RunErrands(player, [6, 8, 9], 2, 2, "abbey-3")),
        ["who is still busy at home stays there"] = new(MakeRoomForThePostman, "6, 4, 0, 0, 0 | 1, 3 errand-1-weapon | 1 | ",
            AtTheGraves, player => RunErrands(player, [6, 8, 0], 1, 3, "errand-1-weapon")),
        ["who has read all his tomes gets one for the altar"] = new(BringATomeToTheAltar, "981 x 1",
            Items, player => { RunErrands(player, [6, 4, 9, 2], 3, 0, "errand-1-altar"); Own(player, tomes: 0); }),
        ["who still has one reads it"] = new(BringATomeToTheAltar, "981 x 2",
            Items, player => { RunErrands(player, [6, 4, 9, 2], 3, 0, "errand-1-altar"); Own(player, tomes: 2); }),
    };

    /// <summary>
    /// xUnit gets only the names, since a string can be passed on and shown by a test runner while
    /// the delegates in a Row can't be serialized. MemberData needs this member to be public and
    /// static.
    /// </summary>
    public static TheoryData<string> Rows => [.. rows.Keys];

    /// <summary>
    /// A new entry in rows becomes a test of its own, with nothing to change here.
    /// </summary>
    [Theory, MemberData(nameof(Rows))]
    public void A_save_comes_to_its_new_form(string name)
    {
        var row = rows[name];
        // Each row gets its own save, so whatever a row doesn't set has the defaults of a new
        // player.
        var save = new PlayerSaveData { version = "3.1.0" };
        // Must come before Apply, as the steps fill in the old form of the data that the migration
        // is to find.
        row.Before(save.playerData);
        // The one migration of the row is applied directly, without those that come before it in
        // the list, so Before has to provide whatever state it relies on. Single throws if the id
        // is missing from the list or occurs twice.
        Game.Migrations.Migrations.GetAllMigrations().Single(migration => migration.Id == row.Id).Apply(save);
        // The invariant culture covers only the value that Seen returns. Text that a row has put
        // together itself is already finished by then, which is why the row with a date formats it
        // invariantly on its own.
        Assert.Equal(row.After, FormattableString.Invariant($"{row.Seen(save.playerData)}"));
    }

    /// <summary>
    /// A new member of MigrationId without a migration fails here, and so does an id that two
    /// migrations share, because the second would lengthen the sorted list.
    /// </summary>
    [Fact]
    public void Each_number_is_given_once_and_the_highest_has_a_migration()
    {
        var ids = Game.Migrations.Migrations.GetAllMigrations().Select(migration => migration.Id).ToList();
        // The three ids taken out are expected to have no migration. If one of them gets one, it
        // must be removed from this exception too. Enum.GetValues returns the members sorted by
        // value, so only the actual ids need sorting.
        Assert.Equal(Enum.GetValues<MigrationId>().Except([None, AccessoriesGracePeriod, DeprecatedNoOpVazovidiResetAndInitialInboxMessage]), ids.Order());
    }

    /// <summary>
    /// Read from the tables on each use, so rows that build on it follow changes of the content by
    /// themselves.
    /// </summary>
    static PassPrimaryConfigObject Passes => RealContent.Tables.Table<PassConfigurationsHolder>().GetPassConfiguration(PassType.BattlePass);
    /// <summary>
    /// Saves in the rows name this cycle by its Id, so that a migration can find the levels that
    /// belong to it.
    /// </summary>
    static BattlePassCycleDefinition Ladder => Passes.CycleDefinitions[0];
    /// <summary>
    /// The level that can be reached again and again. A cycle whose points equal its MinScore has
    /// just got there, and its Level serves as the key in perLevelData.
    /// </summary>
    static BattlePassLevelDefinition Last => Ladder.ProgressionConfig.RepeatingFinalLevel;

    /// <summary>
    /// A null part becomes an empty text but keeps its bar, so "a | " means that the second part is
    /// missing.
    /// </summary>
    static string All(params object?[] parts) => string.Join(" | ", parts);
    /// <summary>
    /// Takes each thing's own ToString. Entries of a dictionary therefore appear as "[5, 1]", key
    /// first, and an empty list gives an empty text.
    /// </summary>
    static string List<T>(IEnumerable<T> things) => string.Join(", ", things);
    /// <summary>
    /// Shows every entry in its stored order, without adding up equal ids or hiding empty ones.
    /// That is how "1065 x 0" can prove that an entry stays with nothing in it, and how 1073 can
    /// appear twice, once with 7 and once with 2000.
    /// </summary>
    static string Items(PlayerData player) => List(player.consumableItems.Select(item => $"{item.itemID} x {item.itemAmount}"));
    /// <summary>
    /// Lists a hero once per copy, so duplicates that a migration should remove would be seen.
    /// </summary>
    static string Heroes(PlayerData player) => List(player.characters.Select(hero => hero.baseId));
    /// <summary>
    /// Repeats are kept: a player who had one lesson done before its migration is expected to show
    /// Summon twice.
    /// </summary>
    static string Lessons(PlayerData player) => List(player.GetSagaProgressData(0).completedTutorialsId);
    /// <summary>
    /// Each letter is its key, a colon and its rewards. One without rewards, whether null or empty,
    /// ends in the colon and a space, and a player without letters gives an empty text, which is
    /// what the rows without compensation expect.
    /// </summary>
    static string Letters(PlayerData player) => string.Join("; ", player.msgCache.Select(message => $"{message.key}: {List(message.rewards ?? [])}"));
    /// <summary>
    /// Prints the tokens ever received, then the summons ever made. With 20 received and 7 still
    /// held, 13 must have been spent, hence "UNCOMMON 20 13". For dragons it goes the other way: 4
    /// eggs held and 6 summons make 10 received, whatever the 99 said before.
    /// </summary>
    static string Counters(PlayerData player) =>
        List(player.summonCounters.Select(one => $"{one.Key} {one.Value.lifetimeTokensCount} {one.Value.lifetimeSummonsCount}"));
    /// <summary>
    /// Looks only at the first entry, the one that Count creates. A null subdivision leaves two
    /// spaces in a row. When the counters "x-client" with 9 and "x" with 7 are merged, one "x" with
    /// 9 must remain, not their sum.
    /// </summary>
    static string Deeds(PlayerData player) =>
        List(player.actionCounters[0].counters.actionCounters.Select(counter => $"{counter.questId} {counter.subdivisionId} {counter.count}"));
    /// <summary>
    /// The part behind the bar shows which preset was picked last for a feature. A plain key such
    /// as "mwtw" is expected to become "mwtw.0" together with the entry "[mwtw, 0]", while
    /// "mwtw_dfnc" gets no number.
    /// </summary>
    static string Parties(PlayerData player) =>
        $"{List(player.GetSagaProgressData(0).keyToSagaMapPartySerialIdsList.Select(party => party.Key))} | {List(player.GetSagaProgressData(0).lastPickedPartyPresetPerFeature)}";
    /// <summary>
    /// Single demands that all quests of a section share one status; a mixed or an empty section
    /// would throw instead of giving a misleading text.
    /// </summary>
    static string Errands(PlayerData player) =>
        List(player.exploreProgressionData.sectionToQuestProgress.Select(section => $"{section.Count} {section.Select(quest => quest.status).Distinct().Single()}"));
    /// <summary>
    /// Prints the quests per section, the active section and quest with its name, and how many
    /// sections have a reward state. The pattern with var matches anything and only gives the data
    /// a short name, so the empty text is never returned. For the abbey, 15 quests are split into 8
    /// and 7 with a new section between them: old quest 9 of section 1 becomes quest 9 - 8 = 1 of
    /// section 3.
    /// </summary>
    static string AtHome(PlayerData player) => player.exploreProgressionData is var line
        ? $"{List(line.sectionToQuestProgress.Select(section => section.Count))} | {line.activeSectionIndex}, {line.activeQuestIndex} {line.activeQuestSubdivisionId} | {line.sectionRewardCollectionState.Count}" : "";
    /// <summary>
    /// Adds the items, since one of these rows also expects 5 tomes. In the rows that get past the
    /// graves, the old section of 8 leaves 4 quests before the new section and 2 behind it, so a
    /// later section moves up by two: "abbey-3" goes from section 2 to section 4.
    /// </summary>
    static string AtTheGraves(PlayerData player) => $"{AtHome(player)} | {Items(player)}";
    /// <summary>
    /// GetOrCreate makes sure there is a hall to print. A finished one ends in a space because its
    /// construction is null; one still growing prints the full name of its type, so renaming that
    /// class or its namespace breaks a row.
    /// </summary>
    static string Hall(PlayerData player) =>
        player.EmpireData.GetOrCreate(EmpireStructureType.GuildHall, "GuildHall") is var hall ? $"{hall.level} {hall.construction}" : "";

    /// <summary>
    /// Differs from AtHome in reading the other quest line and in printing the reward states
    /// themselves. When 56 quests become 8 and 48, open quest 10 turns into quest 10 - 8 = 2 of
    /// section 1, whereas quest 5 stays in section 0.
    /// </summary>
    static string Path(PlayerData player) => player.progressionData is var path
        ? $"{List(path.sectionToQuestProgress.Select(section => section.Count))} | {path.activeSectionIndex}, {path.activeQuestIndex} | {List(path.sectionRewardCollectionState)}" : "";

    /// <summary>
    /// Replaces the whole quest line. The rewards may be left out, which gives an empty list of
    /// states.
    /// </summary>
    static void Walk(PlayerData player, int[] sections, int section, int quest, params bool[] rewards) => player.progressionData = Line(sections, section, quest, rewards);

    /// <summary>
    /// Every section before the active one counts as rewarded, so section 2 brings two states with
    /// it. The flag is set as well; a row that needs it off has to clear it after this call.
    /// </summary>
    static void RunErrands(PlayerData player, int[] sections, int section, int quest, string name)
    {
        (player.shouldRunExploreExperience, player.exploreProgressionData) = (true, Line(sections, section, quest, [.. Enumerable.Repeat(true, section)]));
        // Has to follow the assignment above, which puts a new object in place.
        player.exploreProgressionData.activeQuestSubdivisionId = name;
    }

    /// <summary>
    /// The lists hold quests with default values, for only their number matters to the readers. A
    /// count of 0 gives an empty section. The active section isn't checked against the list: one
    /// that equals the number of sections, as in the row with 56 quests and section 1, describes a
    /// player who has finished them all.
    /// </summary>
    static PlayerProgressionQuestsData Line(int[] sections, int section, int quest, bool[] rewards) => new()
    {
        sectionToQuestProgress = [.. sections.Select(count => Enumerable.Range(0, count).Select(_ => new SideQuestProgress()).ToList())],
        activeSectionIndex = section,
        activeQuestIndex = quest,
        sectionRewardCollectionState = [.. rewards],
    };

    /// <summary>
    /// Replaces all items, so a second call would drop those of the first. Every entry is of the
    /// kind Collectible; a row that needs another kind sets the list itself. An amount of 0 still
    /// creates an entry.
    /// </summary>
    static void Hold(PlayerData player, params (int Id, int Amount)[] items) =>
        player.consumableItems = [.. items.Select(item => new PlayerConsumableItem(PurchaseableItemTypes.Collectible, item.Id, item.Amount))];
    /// <summary>
    /// Keeps the entry even with 0 tomes. The two rows expect 0 to become 1 and 2 to remain 2.
    /// </summary>
    static void Own(PlayerData player, int tomes) => player.consumableItems = [new(PurchaseableItemTypes.XpTome, 981, tomes)];
    /// <summary>
    /// Numbers the heroes from 1 in the given order, and the same base id may come twice for two
    /// separate heroes. The row with the bard counts on this: the only hero has number 1, so the
    /// newcomer gets 2.
    /// </summary>
    static void Recruit(PlayerData player, params int[] heroes) =>
        player.characters = [.. heroes.Select((id, index) => new CharacterData(id, 1, 1, 0) { serialId = index + 1 })];
    /// <summary>
    /// Each party's only member bears the position of its key as serialId, so a row can tell whose
    /// party survived. Of the four given to the boss migration, number 3 ends up under the key of
    /// number 1, while 0 and 2 keep theirs.
    /// </summary>
    static void Party(PlayerData player, params string[] keys) =>
        player.GetSagaProgressData(0).keyToSagaMapPartySerialIdsList = [.. keys.Select((key, index) =>
            new KeyAndSagaParty { Key = key, Assignments = [new(index, 0)] })];
    /// <summary>
    /// The tuple names the id first, but the reward takes the amount first. With a tenth more, 150
    /// shards become 165, and 7 + 40 = 47 of the other kind make 51.7, for which the row expects
    /// 52.
    /// </summary>
    static void Block(PlayerData player, params (int Id, int Amount)[] shards) =>
        player.BlockedRewardsData.blockedRewards = [.. shards.Select(one =>
            new BlockedRewardData { maxAmount = 100, reward = new(RewardType.item, one.Amount, one.Id, PurchaseableItemTypes.JokerShard) })];

    /// <summary>
    /// Takes the short form, such as "E01-S01", and completes the stage in saga 0. Asking for a
    /// stage's progress isn't enough to win it: the row about beginners does just that, and its
    /// player must not skip any lessons.
    /// </summary>
    static void Win(PlayerData player, params string[] stages)
    {
        foreach (var stage in stages) player.GetSagaProgressData(0).GetStageProgress($"CampaignStage-{stage}").MarkAsCompleted(default);
    }

    /// <summary>
    /// Leaves exactly one entry, of the given type, which is where Deeds looks. Without counters
    /// the entry is still there, with an empty list.
    /// </summary>
    static void Count(PlayerData player, SideQuestType type, params (MissionType Mission, string? Subdivision, int Count)[] counters) => player.actionCounters =
        [new() { type = type,
            counters = new() { actionCounters = [.. counters.Select(one =>
                new PlayerActionCounterData { questId = one.Mission, subdivisionId = one.Subdivision, count = one.Count })] } }];

    /// Gives artifacts to the first hero.
    static void Wear(PlayerData player, params (int Id, ArtifactType Type)[] artifacts)
    {
        // The id serves as both key and serialId, and the piece points back to its wearer. The
        // player must therefore have a hero already, or the index fails.
        foreach (var (id, type) in artifacts) player.artifacts[id] = new() { serialId = id, artifactType = type, characterSerialId = player.characters[0].serialId };
        // The hero's own list is the other side of the same link. It is replaced, not extended;
        // one row then overwrites it with the ids 8 and 9, for which no artifact exists, and
        // expects only 1 to remain.
        player.characters[0].equippedArtifacts = [.. artifacts.Select(piece => piece.Id)];
    }

    /// <summary>
    /// Returns the building so that a row can add a construction to it.
    /// </summary>
    static EmpireStructureSaveDataBase Build(PlayerData player, EmpireStructureType type, int level)
    {
        // The structure's name is the text of its type. Hall asks for "GuildHall" in the same way
        // and so reaches the building made here.
        var building = player.EmpireData.GetOrCreate(type, $"{type}");
        building.level = level;
        return building;
    }

    /// <summary>
    /// Picks the first dragon of that rarity in the tables, and the same one on every call, so a
    /// row can prepare and expect it without a fixed id. It throws if there is none.
    /// </summary>
    static int Dragon(ObjectRarity rarity) =>
        RealContent.Tables.CharactersBaseData.InitializedCharactersBaseDatas.First(one => one.IsDragon && one.charValue == rarity).id;
    /// <summary>
    /// Parses the written form of a modifier: a plus sign is read as Add and a star as Multiply, so
    /// "ModifyResistance * 2" has to come back as "ModifyDefense Multiply -1".
    /// </summary>
    static CharacterModifier Stat(string text) => CharacterModifier.Parse(text, null);
    /// <summary>
    /// Sets the text id alone and no difficulty.
    /// </summary>
    static SingleRovuvodeProgressData Dungeon(string id, int level) => new() { rovuvodeId = id, maxUnlockedLevel = level };
    /// <summary>
    /// The cast reward type has no name and so prints as 21. It may be replaced only where the
    /// quest is in progress; the claimed quest and the one without any progress keep it.
    /// </summary>
    static SideQuestData WeeklyQuest(MissionType mission) => new() { questID = mission, goals = [new() { rewards = [new((RewardType)21, 1)] }] };
}
