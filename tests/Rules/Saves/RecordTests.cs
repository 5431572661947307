/*
 * Guards the binary format of the saves in three ways: the number of members per record, a round
 * trip of random saves, and the exact bytes of some small values. The format identifies members by
 * place, not by name, so a moved, reused or retyped member would make existing saves unreadable
 * or, worse, readable with wrong values. A change that fails here is a change of the format, and
 * the expected values may only grow by new members at the end and by new records.
 */
using System.Runtime.CompilerServices;
using Game.Artifacts;
using Game.Campaign;
using Game.Characters;
using Game.Explore;
using Game.HexIsland;
using Game.Inbox;
using Game.Saves;
using Game.StaticData.Tables;
using MemoryPack;
using Xunit;

namespace Tests.Saves;

public sealed class RecordTests
{
    /// The number of members that were ever saved in each record, including removed ones. It can only increase, by new members at the end.
    const string MemberCounts = """
        AdPlacementData 3, ArenaMessage 27, ArtifactInstanceData 11, ArtifactSellingFilterData 5, ArtifactTypeFilterData 2,
        BattlePassLevelProgressData 4, BattlePassMissionSlotConfig 2, BattlePassRunningCycleData 12, BlitzStarCollectionData 1,
        BlockedRewardData 4, BlockedRewardsData 1, BoostedHeroProgressiveMultiplier 2, BotArenaDataSDO 8, CharacterData 29,
        CharacterIdWrapper 1, CharacterModifier 3, Cost 2, DailyCalendarState 3, DailyDiamondsData 4, DeckSaveData 4,
        DragonPitManagerData 2, DragonsShopSaveData 3, EmpireBuildersSaveData 6, EmpireConstructionSaveData 4,
        EmpireProducingStructureSaveData 4, EmpireSaveData 14, EmpireStructureSaveDataBase 3, EmpireTowerAttackSaveData 1,
        EndedCycleDataSDO 5, EnergyData 6, ExploreMapSaveData 3, ExploreMissionManagerData 1, ExploreObjectSaveData 1,
        ExploreSaveData 1, FactionBoostData 2, FeaturedHeroData 6, FeaturedSummonEventData 9, FeaturedSummonEventDto 12,
        ForgeManagerData 2, FusionEventInstance 6, GuildActivitiesData 6, GuildActivitiesUpdateData 3, GuildBannerData 3,
        GuildBossCycleData 7, GuildBossPendingBattleData 13, GuildBossReportRequestData 12, GuildBossSavedData 4,
        GuildEventConfig 2, GuildItemData 13, GuildShopArtifactSelectionData 3, GuildShopDailyData 5, GuildShopMessageData 3,
        HealthProvider 3, IntRange 2, KeyAndSagaParty 3, KingdomStructureUpgradeLevelData 2, KnownHeroData 6, KnownStatusData 1,
        LiveEventData 23, LiveEventProgress 16, Mark 2, MessageScoreData 5, MilestoneReward 3, MiniEventSaveData 7,
        MissionGoal 2, MultiBattleConfig 6, OfferCharacterSettings 3, OfferData 58, OfferExtraGiftData 3,
        OfferGiftsPlayerData 5, OfferLayoutDto 8, OfflineProductionCalculationResult 3, PackBuilderData 1,
        PackBuilderRewardsGroup 1, PaidTierData 2, PaidTierOfferInfo 1, PassQuestsSnapshotData 6, PassSaveData 8,
        PastLiveEventProgress 3, PendingForgeRewards 1, PendingIAP 10, PendingMultiBattleSummaryData 7, PendingSummonRewards 2,
        PersonalizedRewardsData 2, PillarsItemPlayerData 2, PillarsPlayerData 5, PlayerActionCounterData 3,
        PlayerActionCounters 1, PlayerActionCountersData 2, PlayerArmySizeCapData 2, PlayerAvatarData 3, PlayerBattleConfig 3,
        PlayerBattleConfigs 1, PlayerConsumableItem 3, PlayerDailyData 5, PlayerData 236, PlayerPeriodicData 4,
        PlayerProgressionQuestsData 6, PlayerReward 4, PlayerRewardsPackData 8, PlayerRewardsTier 3, PlayerSaveData 6,
        PlayerSummonCounterData 2, PlayerTavernData 2, PlayerVehicleData 2, PotentialBattleSDO 21, PotentialStatus 2,
        ProgressiveRewardsManagerData 3, PurchasedOfferAndCount 4, PurchasesCounter 3, QuestAvailability 10, QuestProgress 3,
        QuestVictoryCondition 5, RandomReward 3, RecruitCenterManagerData 2, ReverseRunnerLevelProgressData 3,
        ReverseRunnerProgressData 1, RewardBundle 2, RewardProbability 3, RewardTier 2, RovuvodeCycle 2,
        RovuvodeLevelProgressData 5, RovuvodeProgressData 7, RovuvodeSingleCycleDay 1, RuzOriCharacterSDO 5, RuzOriCycleSDO 10,
        RuzOriProgressData 4, RuzOriSaveData 8, SagaProgressData 12, ScoresSDO 2, SeasonalChallengesData 3,
        SelectionStrategyOutputCacheData 1, SelectionStrategyOutputCacheItem 4, SelectionStrategyOutputQueuesData 3,
        ShopItemConfig 15, ShopItemInstanceData 4, SideQuestData 12, SideQuestProgress 6, SingleRovuvodeProgressData 4,
        SoldArtifactData 3, StageProgress 8, StarsCollectionData 5, StatusFilter 1, StickerAlbumSaveData 13,
        SummonConfigData 50, SummonInstanceData 12, SupportFeatureCounterAdjustment 4, SupportSummonCountersAdjustments 3,
        SurvivorLevelProgressData 3, SurvivorMinigameProgressData 1, Timeframe 2, TowerAttackStateSaveData 16,
        TowersArenaCharacterSDO 1, TowersArenaCycleSDO 10, TowersArenaEndedCycleDataSDO 5, TowersArenaPotentialBattleSDO 23,
        TowersArenaSaveData 12, TowersArenaScoresSDO 2, TrainingGroundsData 1, TrainingGroundsSlotData 3, UI 2,
        UncollectedGuildShopMemberRewardsData 2, UncollectedRuzOriRewards 4, UnlockCondition 3, VazovidiManagerData 10,
        VazovidiMapTileProgress 4, ViewedPopupAnnouncementData 3
        """;

    /// <summary>
    /// Compares the list above with what the serializer writes for each record type of the game's
    /// assembly. A new record, a removed one and a changed count all fail until the list agrees.
    /// </summary>
    [Fact]
    public void Records_keep_their_places()
    {
        // An entry such as "Cost 2" becomes the key Cost with the value 2; Trim removes the line
        // breaks and indents between entries.
        var known = MemberCounts.Split(',').Select(entry => entry.Trim().Split(' ')).ToDictionary(words => words[0], words => int.Parse(words[1]));
        // The first byte of a serialized record is its number of members. MemoryPack reserves the
        // values from 250 on, so a record can have at most 249 places; PlayerData with 236 has 13
        // left. Open generic types can't be instantiated and are left out. The objects are created
        // without a constructor, since their contents don't affect the count and many records may
        // need arguments.
        var found = typeof(PlayerData).Assembly.GetTypes()
            .Where(type => type is { ContainsGenericParameters: false } && type.IsDefined(typeof(MemoryPackableAttribute), inherit: false)
                && type.GetInterfaces().Any(face => face.Name.StartsWith("IMemoryPackable")))
            .ToDictionary(type => type.Name, type => (int)MemoryPackSerializer.Serialize(type, RuntimeHelpers.GetUninitializedObject(type))[0]);
        // Both sides are sorted by name in the same way, because the order in which reflection
        // returns types means nothing here.
        Assert.Equal(known.OrderBy(record => record.Key, StringComparer.Ordinal), found.OrderBy(record => record.Key, StringComparer.Ordinal));
    }

    /// <summary>
    /// The seeds are fixed, so a failing case can be repeated. Bytes are compared instead of
    /// objects, because the records are classes that needn't define equality; a difference in any
    /// nested member shows in the second serialization.
    /// </summary>
    [Theory, InlineData(1), InlineData(2), InlineData(3)]
    public void A_save_comes_back_from_its_bytes(int seed)
    {
        // Fill starts at PlayerSaveData and reaches PlayerData and the records below it through
        // their members.
        var bytes = MemoryPackSerializer.Serialize(new RecordFiller(seed).Fill<PlayerSaveData>());
        Assert.Equal(bytes, MemoryPackSerializer.Serialize(MemoryPackSerializer.Deserialize<PlayerSaveData>(bytes)));
    }

    /// Files, the cloud and older versions of the game contain these bytes.
    [Fact]
    public void Values_keep_their_bytes()
    {
        // The values 1 to 5 follow the rarity index, so two rarities that swap places would change
        // the bytes.
        var rarities = new PerRarityData<int>();
        foreach (var rarity in ObjectRarityExtension.OBJECT_RARITY_ORDER) rarities.SettableInstance[rarity] = rarity.RarityIndex() + 1;
        (object Value, string Bytes)[] known =
        [
            (new ViewedPopupAnnouncementData { id = "abc", dateViewed = 5 }, "03 0B 04 08 FCFFFFFF 03000000 616263 00000000 0500000000000000"),
            (new ViewedPopupAnnouncementData(), "03 04 04 08 FFFFFFFF 00000000 0000000000000000"),
            (new StarsCollectionData { starsCollected = 3, starsRewardsCollectionState = [true] }, "05 04 04 00 05 04 00000000 03000000 01000000 01 00000000"),
            (new VazovidiMapTileProgress { topCompletionStats = new(2, 90) }, "04 01 01 10 04 00 00 02000000 00000000 5A00000000000000 00000000"),
            (new ExploreMapSaveData { playerPosition = new(1, 0, 0), playerPartyShouldLookRight = true }, "03 10 04 02 01000000 0000803F 00000000 00000000 FFFFFFFF 0101"),
            (rarities, "05 04 04 04 04 04 01000000 02000000 03000000 04000000 05000000"),
            (new Dictionary<ArtifactModifier, bool> { [ArtifactModifier.AddHealth] = true }, "01000000 02000000 01000000"),
        ];
        // How to read the first entry: 03 is the number of members, and 0B 04 08 are their
        // lengths, 11, 4 and 8 bytes. The text follows as the complement of its 3 UTF-8 bytes
        // (FCFFFFFF), its 3 characters and 616263 for "abc"; then come four zero bytes and the 8
        // bytes of dateViewed. In the second entry FFFFFFFF is a null text. A length of 00, as in
        // StarsCollectionData, is a place that holds no bytes. The dictionary has no such header:
        // it begins with its count, and true takes four bytes with its padding.
        Assert.All(known, one => Assert.Equal(one.Bytes.Replace(" ", ""), Convert.ToHexString(MemoryPackSerializer.Serialize(one.Value.GetType(), one.Value))));
    }
}
