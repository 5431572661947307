/*
 * Holds the game's static content in two ways. Some tables are init properties with defaults, so a
 * container can be read before any content is set; the others live in Tables and are looked up
 * there by type whenever a property such as Offers is read. Table and Rows give the same lookup
 * for types without a property. To change a table in Tables, call With and use the container that
 * it returns.
 */
using Game.Artifacts;
using Game.Battles.Map;
using Game.Campaign;
using Game.Campaign.Episodes;
using Game.Characters.Definitions;
using Game.Characters.Growth;
using Game.Characters.Statuses;
using Game.GuildBosses;
using Game.Missions.Templates;
using Game.Offers;
using Game.Pillars;
using Game.Players.Levels;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Stages;
using Game.StaticData.Economy;
using Infrastructure.Content;

namespace Game.StaticData;

public sealed record GameStaticDataContainer : IGameStaticDataContainer
{
    public TableSet Tables { get; init; } = TableSet.Empty;

    public CharactersBaseData CharactersBaseData { get; init; } = new([]);
    public CharactersClassData CharactersClassData { get; init; } = new();
    public CharacterStatusesBaseData CharacterStatusesBaseData { get; init; } = new([]);
    /// <summary>
    /// The growth and level tables default to shared static tables instead of empty ones, so they
    /// have values even if no content sets them.
    /// </summary>
    public CharacterPerLevelProgressionObject CharacterPerLevelProgressionObject { get; init; } = CharacterGrowthTables.Levels;
    public CharacterPerRankProgressionObject CharacterPerRankProgressionObject { get; init; } = CharacterGrowthTables.Ranks;
    public CharacterPerAscensionProgressionObject CharacterPerAscensionProgressionObject { get; init; } = CharacterGrowthTables.Ascensions;
    public PlayerLevelProgressionObject PlayerLevelProgressionObject { get; init; } = new(PlayerLevelTable.Levels);
    public IReadOnlyList<ArtifactSetData> ArtifactSets { get; init; } = [];
    public IReadOnlyDictionary<string, BattleMapData> BattleMaps { get; init; } = new Dictionary<string, BattleMapData>();
    public IEpisodeIndices Campaign { get; init; } = new EpisodeIndices([], new Dictionary<string, CampaignStageData>());

    /// <summary>
    /// These look in Tables at each read, so a table replaced through With shows up here at once.
    /// Properties with their own init value, such as CharactersBaseData, don't follow Tables:
    /// replace them in a "with" expression.
    /// </summary>
    public GameEconomyDataObject GameEconomyDataObject => Table<GameEconomyDataObject>();
    public ConsumableItems ConsumableItemsData => Table<ConsumableItems>();
    public PlayerRewardsPacksData RewardsPacksData => Table<PlayerRewardsPacksData>();
    public GameProgressMilestonesDataObject Milestones => Table<GameProgressMilestonesDataObject>();
    public MissionConfigsContainer MissionConfigsContainer => Table<MissionConfigsContainer>();
    public PillarsOfPowerConfigObject PillarsOfPowerConfigObject => Table<PillarsOfPowerConfigObject>();
    public OfferDataListObject Offers => Table<OfferDataListObject>();
    public GuildBossesDataObject GuildBossesDataObject => Table<GuildBossesDataObject>();

    public T Table<T>() where T : class => Tables.Get<T>();
    /// <summary>
    /// The key is the type Rows&lt;T&gt;, not T, so this and Table&lt;T&gt;() find different
    /// entries.
    /// </summary>
    public Rows<T> Rows<T>() => Tables.Get<Rows<T>>();

    /// Returns a copy of the content with one table replaced.
    public GameStaticDataContainer With<T>(T table) where T : class => this with { Tables = Tables.With(table) };
}
