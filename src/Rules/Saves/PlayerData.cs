/*
 * Defines how the player's progress is laid out in the save, from currencies and heroes to guild,
 * event and minigame state. Members with a getter create an empty object on first read and keep
 * it, so callers can change the result directly. Nullable fields stay null until something is
 * assigned, so their readers must handle null. PlayerSaveData holds this object, migrates it and
 * validates its characters. In the version-tolerant format a number that a save lacks leaves its
 * member at the default, so zero, false and null must be acceptable values for players with older
 * saves.
 */
using Game.Ads;
using Game.Arena;
using Game.Artifacts;
using Game.Campaign;
using Game.Characters;
using Game.DailyDiamonds;
using Game.Dragons;
using Game.Dungeons;
using Game.Empire;
using Game.Explore;
using Game.Fusion;
using Game.GuildBosses;
using Game.Guilds;
using Game.Guilds.Activities;
using Game.Guilds.GuildShop;
using Game.HexIsland;
using Game.Inbox;
using Game.LiveEvents;
using Game.LiveEvents.DeckOfFate;
using Game.Migrations;
using Game.MiniEvents;
using Game.MiniEvents.Minigames;
using Game.Missions;
using Game.Offers;
using Game.PartySelection;
using Game.Passes;
using Game.Pillars;
using Game.Players;
using Game.Players.Energy;
using Game.Rewards;
using Game.Rewards.Personalized;
using Game.Shop;
using Game.Stages;
using Game.StaticData.Tables;
using Game.Stickers;
using Game.Summons;
using Game.Summons.Featured;
using Game.Tutorials;
using Game.Workshops.DragonPit;
using Game.Workshops.Forge;
using Game.Workshops.RecruitCenter;
using Game.Workshops.TrainingGrounds;
using MemoryPack;

namespace Game.Saves;

/// All saved data of the player. The order numbers identify the fields: never reuse the number of a removed field, and always add new ones at the end.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class PlayerData
{
    /// <summary>
    /// Stays null if the save has no name, because strings, unlike most lists here, aren't replaced
    /// by an empty value on reading.
    /// </summary>
    [MemoryPackOrder(0)] public string? name;
    [MemoryPackOrder(1)] public int level;
    [MemoryPackOrder(2)] public int experienceTowardsNextLevel;
    [MemoryPackOrder(3)] public long gold;
    [MemoryPackOrder(4)] public long goldSpent;
    [MemoryPackOrder(5)] public long diamonds;
    /// <summary>
    /// A plain total that isn't derived from diamonds or diamondsPurchased. Code that changes the
    /// balance must update the matching totals itself, or they drift apart.
    /// </summary>
    [MemoryPackOrder(6)] public long diamondsSpent;
    [MemoryPackOrder(7)] public long diamondsPurchased;
    [MemoryPackOrder(8)] public long actionsCounter;
    [MemoryPackOrder(9)] public int nameChanges;
    [MemoryPackOrder(10)] public long playingStartTime;
    [MemoryPackOrder(11)] public long lastSaveTime;
    [MemoryPackOrder(12)] public int numOfDaysPlaying;
    [MemoryPackOrder(13)] public long lastWelcomeBackRewardTime;
    [MemoryPackOrder(14)] public PlayerVehicleData? vehicleData; // unused, kept in saves
    /// <summary>
    /// The numbers jump from 14 to 18 here. Gaps are allowed, but filling one could read an older
    /// save's bytes as the wrong type. The getter stores the list it creates, so adding to the
    /// result changes the save, and after null has been assigned the next read gives a new empty
    /// list.
    /// </summary>
    [MemoryPackOrder(18)] public List<QuestProgress> playerQuestsProgress { get => field ??= []; set; }
    [MemoryPackOrder(19)] public List<SideQuestProgress> sideQuestsProgress { get => field ??= []; set; } // unused, kept in saves
    [MemoryPackOrder(20)] public int sessionsCount;
    /// <summary>
    /// IsSavedDataValid needs at least one entry, so a freshly created PlayerData isn't a valid
    /// save until a character is added. ValidateSavedDataForState refuses the whole save if one
    /// entry has level 0 or a baseId that isn't supported.
    /// </summary>
    [MemoryPackOrder(21)] public List<CharacterData> characters { get => field ??= []; set; }
    /// <summary>
    /// Null and an empty list are both possible here, since no getter replaces null.
    /// </summary>
    [MemoryPackOrder(22)] public List<int>? mostUsedBaseIds;
    [MemoryPackOrder(23)] public List<int> sacrificedCharsIds { get => field ??= []; set; } // only used by migrations
    /// <summary>
    /// GetSummonCurrencyTokenCount stops at the first entry with a matching itemID, so keep one
    /// entry per item. With two entries of 3 and 5 for the same id, it would return 3.
    /// </summary>
    [MemoryPackOrder(24)] public List<PlayerConsumableItem> consumableItems { get => field ??= []; set; }
    [MemoryPackOrder(26)] public PlayerStates playerState;
    [MemoryPackOrder(27)] public List<int>? completedTutorials; // unused, kept in saves
    [MemoryPackOrder(28)] public List<KnownStatusData> knownStatuses { get => field ??= []; set; }
    [MemoryPackOrder(29)] public List<KnownHeroData> knownHeroes { get => field ??= []; set; }
    [MemoryPackOrder(31)] public List<KingdomStructureUpgradeLevelData> kingdomStructureUpgradeLevelInfos { get => field ??= []; set; } // unused, kept in saves
    /// <summary>
    /// HasMigrationToRun compares this with the highest MigrationId, so a new migration needs a
    /// higher value than the existing ones. If the highest is 12, a save at 9 still has migrations
    /// to run and a save at 12 has none.
    /// </summary>
    [MemoryPackOrder(32)] public MigrationId latestMigration;
    [MemoryPackOrder(33)] public PlayerTavernData tavernData { get => field ??= new(); set; }
    /// <summary>
    /// Has the same type as dailySeasonalData below. Swapping their numbers would compile and load
    /// without an error, but exchange the contents of the two.
    /// </summary>
    [MemoryPackOrder(34)] public PlayerDailyData dailyData { get => field ??= new(); set; }
    [MemoryPackOrder(35)] public PlayerDailyData dailySeasonalData { get => field ??= new(); set; }
    [MemoryPackOrder(36)] public PlayerPeriodicData weeklyData { get => field ??= new(); set; }
    [MemoryPackOrder(37)] public PlayerPeriodicData monthlyData { get => field ??= new(); set; }
    [MemoryPackOrder(38)] public PlayerPeriodicData seasonalData { get => field ??= new(); set; }
    /// <summary>
    /// An array can't grow, so adding a reward means assigning a new array that includes the old
    /// entries. Null must be handled as well as an empty array.
    /// </summary>
    [MemoryPackOrder(40)] public PlayerReward[]? uncollectedRewards;
    [MemoryPackOrder(41)] public List<int>? lastBattleSurvivorsSerialIds;
    [MemoryPackOrder(42)] public List<OfferData> allOffers { get => field ??= []; set; }
    [MemoryPackOrder(43)] public List<LiveEventData> liveEventsData { get => field ??= []; set; }
    [MemoryPackOrder(44)] public List<LiveEventProgress> liveEventsProgress { get => field ??= []; set; }
    [MemoryPackOrder(45)] public List<PlayerRewardsPackData> rewardPacks { get => field ??= []; set; }
    [MemoryPackOrder(46)] public List<string> userIDsHistory { get => field ??= []; set; }
    [MemoryPackOrder(47)] public List<string> mutePlayers { get => field ??= []; set; }
    [MemoryPackOrder(48)] public List<AdPlacementData> adsData { get => field ??= []; set; }
    [MemoryPackOrder(49)] public List<string> claimedMsgKeys { get => field ??= []; set; } // unused, kept in saves
    [MemoryPackOrder(50)] public List<ArenaMessage> msgCache { get => field ??= []; set; }
    /// <summary>
    /// InitPlayerEnergy writes the starting amount into the object that this getter returns. That
    /// works on a new save because the getter keeps the object it creates; returning a new one on
    /// each read would lose the energy.
    /// </summary>
    [MemoryPackOrder(51)] public EnergyData pveEnergyData { get => field ??= new(); set; }
    [MemoryPackOrder(52)] public EnergyData ruzoriEnergyData { get => field ??= new(); set; }
    [MemoryPackOrder(53)] public EnergyData trainEnergyData { get => field ??= new(); set; }
    [MemoryPackOrder(56)] public List<SagaProgressData> sagaProgressDatas { get => field ??= []; set; }
    [MemoryPackOrder(57)] public RuzOriProgressData ruzOriProgressData { get => field ??= new(); set; }
    [MemoryPackOrder(58)] public RovuvodeProgressData rovuvodeProgressData { get => field ??= new(); set; }
    [MemoryPackOrder(59)] public List<SummonInstanceData> summonsData { get => field ??= []; set; }
    [MemoryPackOrder(60)] public List<FeaturedSummonEventDto> allFeaturedSummonEvents { get => field ??= []; set; }
    /// <summary>
    /// As with each new flag, false is also what a save without this number gives, so false has to
    /// mean that nothing has happened yet.
    /// </summary>
    [MemoryPackOrder(62)] public bool didPurchaseSummonTokens;
    [MemoryPackOrder(64)] public PlayerBattleConfigs battleConfigs { get => field ??= new(); set; }
    [MemoryPackOrder(65)] public List<PlayModeType> visitedPlayModes { get => field ??= []; set; }
    [MemoryPackOrder(66)] public List<PurchasedOfferAndCount>? purchasedOffersAndCount;
    [MemoryPackOrder(67)] public int offerTier;
    [MemoryPackOrder(68)] public bool didUseFiat;
    [MemoryPackOrder(69)] public List<PlayerActionCountersData> actionCounters { get => field ??= []; set; }
    [MemoryPackOrder(70)] public PlayerArmySizeCapData armySizeCapData { get => field ??= new(); set; }
    [MemoryPackOrder(71)] public List<ViewedPopupAnnouncementData> viewedPopupAnnouncementData { get => field ??= []; set; }
    [MemoryPackOrder(72)] public SeasonalChallengesData? seasonalChallengesData; // unused, kept in saves
    [MemoryPackOrder(75)] public List<string>? reportedOffers;
    [MemoryPackOrder(76)] public PillarsPlayerData pillarsData { get => field ??= new(); set; }
    [MemoryPackOrder(77)] public List<int>? visitedKingdomStructures; // unused, kept in saves
    [MemoryPackOrder(78)] public PersonalizedRewardsData personalizedRewardsData { get => field ??= new(); set; }
    [MemoryPackOrder(79)] public List<StarsCollectionData> starsCollectionDataList { get => field ??= []; set; }
    /// <summary>
    /// HasBegun treats the save as having progress if this isn't 0 or didFinishIntroStage is true.
    /// With 5 XP and an unfinished intro the game has begun; with 0 XP and an unfinished intro it
    /// hasn't.
    /// </summary>
    [MemoryPackOrder(80)] public long playerXp;
    [MemoryPackOrder(81)] public Dictionary<int, ArtifactInstanceData> artifacts { get => field ??= []; set; }
    /// <summary>
    /// Isn't computed from artifacts, so removing entries there doesn't lower it.
    /// </summary>
    [MemoryPackOrder(82)] public int nextArtifactSerialId;
    [MemoryPackOrder(83)] public RuzOriSaveData ruzOriSaveData { get => field ??= new(); set; }
    [MemoryPackOrder(84)] public List<ShopItemInstanceData> shopItemInstanceDatas { get => field ??= []; set; }
    /// <summary>
    /// Setting this makes HasBegun true even with 0 playerXp, so from then on the save counts as
    /// having progress that could be lost.
    /// </summary>
    [MemoryPackOrder(85)] public bool didFinishIntroStage;
    [MemoryPackOrder(86)] public int lastShownCutsceneEpisodeIndex;
    [MemoryPackOrder(87)] public long xpBoostEndTime;
    /// <summary>
    /// Has the same type as artifacts, but no getter that fills it, so check for null before
    /// looking up a key.
    /// </summary>
    [MemoryPackOrder(88)] public Dictionary<int, ArtifactInstanceData>? enemyArtifacts;
    [MemoryPackOrder(89)] public Dictionary<int, int>? shardsPerCharacterId;
    /// <summary>
    /// Uses its own enum and is tracked apart from latestMigration. HasMigrationToRun doesn't look
    /// at it.
    /// </summary>
    [MemoryPackOrder(90)] public PostInitMigrationId latestPostInitMigration;
    /// <summary>
    /// UpdateSummonCounter and ResetSummonCounter add the entry of a currency when they first need
    /// it, so other readers must expect missing keys. MemoryPack stores enum keys as their numeric
    /// values, so renumbering SummonCurrency would assign the counters to other currencies.
    /// </summary>
    [MemoryPackOrder(91)] public Dictionary<SummonCurrency, PlayerSummonCounterData> summonCounters { get => field ??= []; set; }
    [MemoryPackOrder(92)] public long guildJoinLockStartRoundedTimestamp;
    [MemoryPackOrder(93)] public int guildRank;
    [MemoryPackOrder(94)] public GuildItemData? guildItemData;
    [MemoryPackOrder(95)] public PlayerAvatarData avatarData { get => field ??= new(); set; }
    [MemoryPackOrder(96)] public string? shownWelcomeMessageForGuildId;
    /// <summary>
    /// Unlike pveEnergyData, this isn't created on reading and isn't filled by InitPlayerEnergy, so
    /// null has to be handled.
    /// </summary>
    [MemoryPackOrder(97)] public EnergyData? guildEnergyData;
    [MemoryPackOrder(98)] public bool didVisitGuildTab;
    // only used by migrations
    [MemoryPackOrder(99)] public Dictionary<string, Dictionary<GuildBossType, Dictionary<GuildBossDifficulty, GuildBossSavedData>>>? deprecatedGuildBossesData;
    /// <summary>
    /// Null means that no difficulty is stored, which a plain enum couldn't tell apart from its
    /// value 0.
    /// </summary>
    [MemoryPackOrder(100)] public GuildBossDifficulty? deprecatedGuildBossMaxUnlockedDifficulty; // only used by migrations
    [MemoryPackOrder(101)] public GuildBossCycleData? deprecatedCurrentGuildBossCycleData; // only used by migrations
    [MemoryPackOrder(102)] public PlayerProgressionQuestsData progressionData { get => field ??= new(); set; }
    [MemoryPackOrder(103)] public List<string>? deprecatedGuildBossCyclesToRefresh; // only used by migrations
    [MemoryPackOrder(104)] public long artifactRemovalBoostEndTime; // unused, kept in saves
    [MemoryPackOrder(105)] public TrainingGroundsData? trainingGroundsData;
    /// <summary>
    /// Holds ints just like mostUsedBaseIds, so the compiler won't notice if serial ids and base
    /// ids are mixed up.
    /// </summary>
    [MemoryPackOrder(106)] public List<int>? mostUsedSerialIds;
    [MemoryPackOrder(107)] public bool didShowAskForRatingPopup;
    [MemoryPackOrder(108)] public long nextTimeToIncrementPlayDays;
    [MemoryPackOrder(109)] public Dictionary<int, int> baseIdToCountSacrificed { get => field ??= []; set; }
    /// <summary>
    /// Data can be absent at three levels: the dictionary may be null, the key may be missing, and
    /// the entry of a single difficulty may be null.
    /// </summary>
    [MemoryPackOrder(110)] public Dictionary<int, PerDifficultyData<BlitzStarCollectionData?>>? blitzStarsCollectionData;
    [MemoryPackOrder(111)] public EnergyData? phantomTokensData;
    [MemoryPackOrder(112)] public List<IntroTutorialType>? completedIntroTutorials;
    [MemoryPackOrder(113)] public long guildChatMessageLastReadTimestamp;
    [MemoryPackOrder(114)] public Dictionary<MultiBattleConfigType, MultiBattleConfig>? multiBattleConfigs;
    [MemoryPackOrder(115)] public Dictionary<GuildBossDifficulty, int>? deprecatedMaxDamagePerGuildBossDifficulty; // only used by migrations
    [MemoryPackOrder(116)] public PurchasesCounter purchasesCounter { get => field ??= new(); set; }
    [MemoryPackOrder(117)] public PlayerDailyData guildActivityDailyData { get => field ??= new(); set; }
    [MemoryPackOrder(118)] public GuildActivitiesData? guildActivitiesData;
    [MemoryPackOrder(120)] public VazovidiManagerData? vazovidiManagerData;
    [MemoryPackOrder(121)] public List<GuildBossReportRequestData>? unreportedGuildBossBattles;
    [MemoryPackOrder(122)] public List<int>? multiBattleCharactersQueueSerialIds;
    [MemoryPackOrder(123)] public PerDifficultyData<StarsCollectionData?>? vazovidiProgressCollectionData;
    [MemoryPackOrder(124)] public ProgressiveRewardsManagerData? progressiveRewardsManagerData;
    [MemoryPackOrder(125)] public TTLSet<string>? recentlyNotifiedStageGuides;
    /// <summary>
    /// Holds one pass, while passesSaveData holds one per PassType. Its type and number must stay
    /// as they are, or the migrations can't read it from older saves.
    /// </summary>
    [MemoryPackOrder(126)] public PassSaveData? battlePassSaveData; // only used by migrations
    [MemoryPackOrder(127)] public PlayerPeriodicData battlePassDailyData { get => field ??= new(); set; }
    [MemoryPackOrder(128)] public PlayerPeriodicData battlePassWeeklyData { get => field ??= new(); set; }
    [MemoryPackOrder(129)] public PlayerPeriodicData battlePassCycleData { get => field ??= new(); set; }
    [MemoryPackOrder(130)] public string? coreSegment;
    [MemoryPackOrder(131)] public Dictionary<int, int>? ratingsPerCharacter;
    /// <summary>
    /// Uses the same type as characters, but the checks of PlayerSaveData don't look here. A save
    /// with dragons and no characters is still invalid, and a dragon with level 0 doesn't make
    /// ValidateSavedDataForState fail.
    /// </summary>
    [MemoryPackOrder(132)] public List<CharacterData>? dragons;
    [MemoryPackOrder(133)] public bool didConsentToTos;
    [MemoryPackOrder(134)] public Dictionary<string, DragonAssignment>? dragonAssignmentPerKey;
    [MemoryPackOrder(135)] public DragonsShopSaveData? dragonsShopSaveData;
    [MemoryPackOrder(136)] public List<string>? reportedUaAnalyticEvents;
    [MemoryPackOrder(137)] public int legendaryScrollsUsed; // unused, kept in saves
    [MemoryPackOrder(138)] public bool didShowDefeatUpgradeHeroTooltip;
    [MemoryPackOrder(139)] public Dictionary<PassType, PassSaveData>? passesSaveData;
    [MemoryPackOrder(140)] public PlayerPeriodicData dragonPassDailyData { get => field ??= new(); set; }
    [MemoryPackOrder(141)] public PlayerPeriodicData dragonPassCycleData { get => field ??= new(); set; }
    [MemoryPackOrder(142)] public List<FusionEventInstance>? fusionEventInstances;
    /// <summary>
    /// The dictionary is created on reading, but its entries aren't. Reading a quest type that has
    /// no entry through the indexer throws, so use a lookup that allows for missing keys.
    /// </summary>
    [MemoryPackOrder(143)] public Dictionary<SideQuestType, PlayerPeriodicData> sideQuestPeriodicData { get => field ??= []; set; }
    [MemoryPackOrder(144)] public Dictionary<SideQuestType, MiniEventSaveData>? miniEventSaveDatas;
    [MemoryPackOrder(145)] public Dictionary<string, long>? loginMissionSubdivisionIdToLastLoginTimestamp;
    [MemoryPackOrder(146)] public Dictionary<int, int>? fusedAmountPerCharacterId;
    [MemoryPackOrder(147)] public ArtifactSellingFilterData? artifactSellingFilterData;
    /// <summary>
    /// UpdateHeroSummonCountPerRarity doesn't use this field directly but goes through
    /// HeroSummonsPerRarity. Code that reads the field itself must handle null.
    /// </summary>
    [MemoryPackOrder(148)] public PerRarityData<int>? heroSummonsPerRarity;
    [MemoryPackOrder(149)] public DailyDiamondsData? dailyDiamondsData;
    [MemoryPackOrder(150)] public List<FusionEventInstance>? dragonFusionEventInstances;
    [MemoryPackOrder(151)] public long lastPopupTime;
    [MemoryPackOrder(153)] public Dictionary<string, DeckSaveData>? deckSaveDataPerEventId;
    [MemoryPackOrder(154)] public HashSet<int>? fusionIgnoreWarningsCharacterIds;
    /// <summary>
    /// Wraps the structure of deprecatedGuildBossesData in one more level, the category. The
    /// different shape needs its own number, because data saved under 99 can't be read as this
    /// type. A lookup has to allow for null here and for a missing key at each of the four levels.
    /// </summary>
    [MemoryPackOrder(155)]
    public Dictionary<GuildBossCategory,
        Dictionary<string, Dictionary<GuildBossType, Dictionary<GuildBossDifficulty, GuildBossSavedData>>>>? guildBossesData;
    [MemoryPackOrder(156)] public Dictionary<GuildBossType, GuildBossDifficulty>? guildBossMaxUnlockedDifficultyPerType;
    /// <summary>
    /// Holds one cycle per category, so assigning a new cycle to a category replaces the one
    /// before.
    /// </summary>
    [MemoryPackOrder(157)] public Dictionary<GuildBossCategory, GuildBossCycleData>? currentGuildBossCycleDataPerCategory;
    [MemoryPackOrder(158)] public Dictionary<GuildBossCategory, List<string>>? guildBossCyclesToRefreshPerCategory;
    /// <summary>
    /// Has no string level, unlike guildBossesData, so there is a single number for each
    /// combination of category, type and difficulty.
    /// </summary>
    [MemoryPackOrder(159)]
    public Dictionary<GuildBossCategory,
        Dictionary<GuildBossType, Dictionary<GuildBossDifficulty, int>>>? maxDamagePerGuildBossCategoryTypeAndDifficulty;
    [MemoryPackOrder(160)] public EnergyData? guildWeeklyRaidEnergyData;
    [MemoryPackOrder(161)] public List<UncollectedGuildShopMemberRewardsData>? uncollectedGuildShopMemberRewardsData;
    [MemoryPackOrder(163)] public OfferGiftsPlayerData? offerGiftsData;
    [MemoryPackOrder(164)] public PlayerProgressionQuestsData exploreProgressionData { get => field ??= new(); set; }
    [MemoryPackOrder(165)] public bool shouldLoadIntoExplore;
    [MemoryPackOrder(166)] public ExploreMissionManagerData? exploreMissionManagerData;
    [MemoryPackOrder(167)] public ExploreSaveData? exploreSaveData;
    [MemoryPackOrder(168)] public bool shouldRunExploreExperience;
    [MemoryPackOrder(169)] public BlockedRewardsData? blockedRewardsData;
    [MemoryPackOrder(170)] public bool shouldRunLongExploreExperience; // unused, kept in saves
    [MemoryPackOrder(171)] public EmpireSaveData? empireData;
    [MemoryPackOrder(172)] public Dictionary<string, long>? skippableConfirmationTimestamps;
    [MemoryPackOrder(173)] public RecruitCenterManagerData? recruitCenterManagerData;
    /// <summary>
    /// Older saves without this number load as false, so they count as not blocked.
    /// </summary>
    [MemoryPackOrder(174)] public bool isPermanentlyBlocked;
    [MemoryPackOrder(175)] public ForgeManagerData? forgeManagerData;
    [MemoryPackOrder(176)] public Dictionary<FeatureCounterType, Dictionary<string, int>>? featureCounters;
    [MemoryPackOrder(177)] public int explicitArtifactCap;
    [MemoryPackOrder(178)] public DragonPitManagerData? dragonPitManagerData;
    [MemoryPackOrder(179)] public PendingMultiBattleSummaryData? pendingMultiBattleSummaryData;
    [MemoryPackOrder(180)] public SurvivorMinigameProgressData? survivorMinigameProgressData;
    [MemoryPackOrder(181)] public string? minigameExperiment;
    [MemoryPackOrder(182)] public bool startWithMinigame;
    [MemoryPackOrder(183)] public bool introMinigameCompleted;
    [MemoryPackOrder(184)] public ReverseRunnerProgressData? reverseRunnerProgressData;
    [MemoryPackOrder(185)] public long lastInactiveGuildLeaderWarningTimestamp;
    [MemoryPackOrder(186)] public long globalChatMessageLastReadTimestamp;
    [MemoryPackOrder(187)] public int lastSelectedChatChannel;
    [MemoryPackOrder(188)] public bool didShowGlobalChatRules;
    /// <summary>
    /// InitPlayerEnergy fills this type of energy through TowersArenaEnergyData, not through this
    /// field, which can be null.
    /// </summary>
    [MemoryPackOrder(189)] public EnergyData? towersArenaEnergyData;
    [MemoryPackOrder(190)] public TowersArenaSaveData? towersArenaSaveData;
    /// <summary>
    /// The arrays are shared with whoever reads them: changing an element changes the save, and a
    /// different length needs a new array.
    /// </summary>
    [MemoryPackOrder(191)] public Dictionary<GlyphType, int[]>? glyphInventory;
    /// <summary>
    /// A missing entry is different from a stored false, so a reader can tell that no preference
    /// was saved.
    /// </summary>
    [MemoryPackOrder(192)]
    public Dictionary<GuildBossCategory,
        Dictionary<GuildBossType, Dictionary<GuildBossDifficulty, bool>>>? quickBattlePreferredPerGuildBossCategoryTypeAndDifficulty;
    [MemoryPackOrder(193)] public List<SoldArtifactData>? soldArtifacts;
    [MemoryPackOrder(195)] public List<string>? unackedClaimedMsgKeys;
    [MemoryPackOrder(196)] public Dictionary<int, BoostedHeroProgressiveMultiplier>? boostedHeroMultipliers;
    [MemoryPackOrder(197)] public int prestige;
    [MemoryPackOrder(198)] public int prestigeLevel;
    [MemoryPackOrder(199)] public int prestigeExperienceTowardsNextLevel;
    [MemoryPackOrder(200)] public Dictionary<int, StickerAlbumSaveData>? stickerAlbums;
    [MemoryPackOrder(202)] public List<PendingIAP>? pendingIAPs;
    [MemoryPackOrder(210)] public List<string>? unreportedGuildPacks;
    [MemoryPackOrder(225)] public List<PastLiveEventProgress>? pastLiveEvents;
    [MemoryPackOrder(232)] public List<PassQuestsSnapshotData> leftQuests { get => field ??= []; set; }
    [MemoryPackOrder(234)] public List<string> redeemedPromoCodes { get => field ??= []; set; }
    /// <summary>
    /// Use this one for claimed messages: claimedMsgKeys, with almost the same name and the same
    /// type, is unused. This is the highest number in the list, so the next new member goes below
    /// it with a higher one.
    /// </summary>
    [MemoryPackOrder(235)] public List<string> claimedMessageKeys { get => field ??= []; set; }
}
