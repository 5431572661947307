/*
 * Gives access to nullable fields of the save without null checks. Each property fills its field
 * with an empty object if it is null, and returns the object in the field, so changes made through
 * the property are kept. MemoryPackIgnore leaves the property itself out of the serialized data.
 * Since reading a property already changes a null field, code that must know whether data existed
 * has to look at the field.
 */
using Game.Arena;
using Game.Artifacts;
using Game.Campaign;
using Game.Characters;
using Game.DailyDiamonds;
using Game.Dragons;
using Game.Empire;
using Game.Explore;
using Game.Fusion;
using Game.GuildBosses;
using Game.Guilds.Activities;
using Game.Guilds.GuildShop;
using Game.HexIsland;
using Game.LiveEvents.DeckOfFate;
using Game.MiniEvents;
using Game.MiniEvents.Minigames;
using Game.Missions;
using Game.Offers;
using Game.PartySelection;
using Game.Players;
using Game.Players.Energy;
using Game.Rewards;
using Game.Stages;
using Game.StaticData.Tables;
using Game.Stickers;
using Game.Tutorials;
using Game.Workshops.DragonPit;
using Game.Workshops.Forge;
using Game.Workshops.RecruitCenter;
using Game.Workshops.TrainingGrounds;
using MemoryPack;

namespace Game.Saves;

/// The part with the data that older saves may lack. They are created on first access.
public partial class PlayerData
{
    /// <summary>
    /// If the field is null, the first read stores a new dictionary and the second returns the same
    /// one. An entry added through the property is therefore found again later.
    /// </summary>
    [MemoryPackIgnore] public Dictionary<int, ArtifactInstanceData> EnemyArtifacts => enemyArtifacts ??= [];
    /// <summary>
    /// Only the dictionary is guaranteed, not an entry for each character. The indexer throws for a
    /// missing id, so read with TryGetValue or GetValueOrDefault.
    /// </summary>
    [MemoryPackIgnore] public Dictionary<int, int> ShardsPerCharacterId => shardsPerCharacterId ??= [];
    /// <summary>
    /// Created without arguments, so no starting amount is set here. The other EnergyData
    /// properties work the same way, each with its own field.
    /// </summary>
    [MemoryPackIgnore] public EnergyData GuildEnergyData => guildEnergyData ??= new();
    /// <summary>
    /// InitializeIfNeeded runs on each access, not only after creation, so data loaded from a save
    /// pass through it too. Callers get what it returns.
    /// </summary>
    [MemoryPackIgnore] public TrainingGroundsData TrainingGroundsData => (trainingGroundsData ??= new()).InitializeIfNeeded();
    /// <summary>
    /// Two gaps are possible: the key may be missing, and the value for a difficulty may be null.
    /// Check both.
    /// </summary>
    [MemoryPackIgnore] public Dictionary<int, PerDifficultyData<BlitzStarCollectionData?>> BlitzStarsCollectionData => blitzStarsCollectionData ??= [];
    [MemoryPackIgnore] public EnergyData PhantomTokensData => phantomTokensData ??= new();
    /// <summary>
    /// A list accepts the same tutorial twice, so check with Contains before adding one.
    /// </summary>
    [MemoryPackIgnore] public List<IntroTutorialType> CompletedIntroTutorials => completedIntroTutorials ??= [];
    [MemoryPackIgnore] public GuildActivitiesData GuildActivitiesData => guildActivitiesData ??= new();
    [MemoryPackIgnore] public VazovidiManagerData VazovidiManagerData => vazovidiManagerData ??= new();
    [MemoryPackIgnore] public List<GuildBossReportRequestData> UnreportedGuildBossBattles => unreportedGuildBossBattles ??= [];
    [MemoryPackIgnore] public List<int> MultiBattleCharactersQueueSerialIds => multiBattleCharactersQueueSerialIds ??= [];
    /// <summary>
    /// A new object doesn't mean that there is data for a difficulty: the values are nullable and
    /// must be checked one by one.
    /// </summary>
    [MemoryPackIgnore] public PerDifficultyData<StarsCollectionData?> VazovidiProgressCollectionData => vazovidiProgressCollectionData ??= new();
    [MemoryPackIgnore] public ProgressiveRewardsManagerData ProgressiveRewardsManagerData => progressiveRewardsManagerData ??= new();
    [MemoryPackIgnore] public TTLSet<string> RecentlyNotifiedStageGuides => recentlyNotifiedStageGuides ??= new();
    [MemoryPackIgnore] public Dictionary<int, int> RatingsPerCharacter => ratingsPerCharacter ??= [];
    [MemoryPackIgnore] public List<CharacterData> Dragons => dragons ??= [];
    [MemoryPackIgnore] public Dictionary<string, DragonAssignment> DragonAssignmentPerKey => dragonAssignmentPerKey ??= [];
    [MemoryPackIgnore] public DragonsShopSaveData DragonsShopSaveData => dragonsShopSaveData ??= new();
    [MemoryPackIgnore] public List<string> ReportedUaAnalyticEvents => reportedUaAnalyticEvents ??= [];
    [MemoryPackIgnore] public List<FusionEventInstance> FusionEventInstances => fusionEventInstances ??= [];
    [MemoryPackIgnore] public Dictionary<SideQuestType, MiniEventSaveData> MiniEventSaveDatas => miniEventSaveDatas ??= [];
    [MemoryPackIgnore] public Dictionary<string, long> LoginMissionSubdivisionIdToLastLoginTimestamp => loginMissionSubdivisionIdToLastLoginTimestamp ??= [];
    [MemoryPackIgnore] public Dictionary<int, int> FusedAmountPerCharacterId => fusedAmountPerCharacterId ??= [];
    [MemoryPackIgnore] public ArtifactSellingFilterData ArtifactSellingFilterData => artifactSellingFilterData ??= new();
    [MemoryPackIgnore] public PerRarityData<int> HeroSummonsPerRarity => heroSummonsPerRarity ??= new();
    [MemoryPackIgnore] public DailyDiamondsData DailyDiamondsData => dailyDiamondsData ??= new();
    /// <summary>
    /// Has the same element type as FusionEventInstances but a separate field, so an event added to
    /// one list doesn't appear in the other.
    /// </summary>
    [MemoryPackIgnore] public List<FusionEventInstance> DragonFusionEventInstances => dragonFusionEventInstances ??= [];
    /// <summary>
    /// GetDeckSaveData adds the entry of a missing event. Code that uses this dictionary directly
    /// must do so itself.
    /// </summary>
    [MemoryPackIgnore] public Dictionary<string, DeckSaveData> DeckSaveDataPerEventId => deckSaveDataPerEventId ??= [];
    /// <summary>
    /// As a set, it ignores a repeated id, so no check is needed before adding one.
    /// </summary>
    [MemoryPackIgnore] public HashSet<int> FusionIgnoreWarningsCharacterIds => fusionIgnoreWarningsCharacterIds ??= [];
    /// <summary>
    /// Four keys lead to a boss: category, string, type and difficulty. Only the outermost
    /// dictionary is created here, and GetGuildBossesDataForCategory adds the one for a category.
    /// </summary>
    [MemoryPackIgnore]
    public Dictionary<GuildBossCategory,
        Dictionary<string, Dictionary<GuildBossType, Dictionary<GuildBossDifficulty, GuildBossSavedData>>>> GuildBossesData => guildBossesData ??= [];
    /// <summary>
    /// For a missing type GetValueOrDefault would return the enum's zero value, which looks like a
    /// real answer. TryGetValue tells the two apart.
    /// </summary>
    [MemoryPackIgnore]
    public Dictionary<GuildBossType, GuildBossDifficulty> GuildBossMaxUnlockedDifficultyPerType
        => guildBossMaxUnlockedDifficultyPerType ??= [];
    /// <summary>
    /// Holds one cycle per category; assigning another replaces it.
    /// </summary>
    [MemoryPackIgnore]
    public Dictionary<GuildBossCategory, GuildBossCycleData> CurrentGuildBossCycleDataPerCategory
        => currentGuildBossCycleDataPerCategory ??= [];
    /// <summary>
    /// A category can have several cycles waiting here. One without an entry has no list at all
    /// rather than an empty one, so create the list before adding to it.
    /// </summary>
    [MemoryPackIgnore] public Dictionary<GuildBossCategory, List<string>> GuildBossCyclesToRefreshPerCategory => guildBossCyclesToRefreshPerCategory ??= [];
    [MemoryPackIgnore] public EnergyData GuildWeeklyRaidEnergyData => guildWeeklyRaidEnergyData ??= new();
    [MemoryPackIgnore] public List<UncollectedGuildShopMemberRewardsData> UncollectedGuildShopMemberRewardsData => uncollectedGuildShopMemberRewardsData ??= [];
    [MemoryPackIgnore] public OfferGiftsPlayerData OfferGiftsData => offerGiftsData ??= new();
    [MemoryPackIgnore] public ExploreMissionManagerData ExploreMissionManagerData => exploreMissionManagerData ??= new();
    [MemoryPackIgnore] public ExploreSaveData ExploreSaveData => exploreSaveData ??= new();
    [MemoryPackIgnore] public BlockedRewardsData BlockedRewardsData => blockedRewardsData ??= new();
    /// <summary>
    /// The initial iron and wood aren't part of this object. AddEmpireInitialResources puts them
    /// into consumableItems.
    /// </summary>
    [MemoryPackIgnore] public EmpireSaveData EmpireData => empireData ??= new();
    [MemoryPackIgnore] public Dictionary<string, long> SkippableConfirmationTimestamps => skippableConfirmationTimestamps ??= [];
    [MemoryPackIgnore] public RecruitCenterManagerData RecruitCenterManagerData => recruitCenterManagerData ??= new();
    [MemoryPackIgnore] public ForgeManagerData ForgeManagerData => forgeManagerData ??= new();
    /// <summary>
    /// Counting takes two steps below this level: create the inner dictionary of the feature if it
    /// is missing, then raise the number under its string. A first count thus goes from 0 to 1.
    /// </summary>
    [MemoryPackIgnore] public Dictionary<FeatureCounterType, Dictionary<string, int>> FeatureCounters => featureCounters ??= [];
    [MemoryPackIgnore] public DragonPitManagerData DragonPitManagerData => dragonPitManagerData ??= new();
    [MemoryPackIgnore] public SurvivorMinigameProgressData SurvivorMinigameProgressData => survivorMinigameProgressData ??= new();
    [MemoryPackIgnore] public ReverseRunnerProgressData ReverseRunnerProgressData => reverseRunnerProgressData ??= new();
    [MemoryPackIgnore] public EnergyData TowersArenaEnergyData => towersArenaEnergyData ??= new();
    [MemoryPackIgnore] public TowersArenaSaveData TowersArenaSaveData => towersArenaSaveData ??= new();
    /// <summary>
    /// The arrays are handed out by reference, so writing to an element changes the save. An array
    /// can't grow, so a longer one must be assigned to the key again.
    /// </summary>
    [MemoryPackIgnore] public Dictionary<GlyphType, int[]> GlyphInventory => glyphInventory ??= [];
    [MemoryPackIgnore] public Dictionary<int, StickerAlbumSaveData> StickerAlbums => stickerAlbums ??= [];
}
