using Game.Artifacts;
using Game.Battles;
using Game.Battles.Control.Scripts;
using Game.Battles.Map;
using Game.Campaign;
using Game.Campaign.Episodes;
using Game.Characters.Definitions;
using Game.Characters.Growth;
using Game.Characters.Statuses;
using Game.Characters.Talents;
using Game.Empire;
using Game.GuildBosses;
using Game.Inbox;
using Game.Missions.Templates;
using Game.Offers;
using Game.Passes;
using Game.Pillars;
using Game.Players.Levels;
using Game.Players.Seasons;
using Game.Rewards;
using Game.Rewards.Chances;
using Game.Rewards.Items;
using Game.Rewards.Progressive;
using Game.Stages;
using Game.StaticData.Colors;
using Game.StaticData.Economy;

namespace Game.StaticData;

public sealed record GameStaticDataContainer : IGameStaticDataContainer
{
    public CharactersBaseData CharactersBaseData { get; init; } = new([]);
    public CharactersClassData CharactersClassData { get; init; } = new();
    public CharacterStatusesBaseData CharacterStatusesBaseData { get; init; } = new([]);

    public CharacterPerLevelProgressionObject CharacterPerLevelProgressionObject { get; init; } = GrowthLadders.Levels;
    public CharacterPerRankProgressionObject CharacterPerRankProgressionObject { get; init; } = GrowthLadders.Ranks;
    public CharacterPerAscensionProgressionObject CharacterPerAscensionProgressionObject { get; init; } = GrowthLadders.Ascensions;

    public BattleContent BattleContent { get; init; } = new();
    public TalentTreesDataObject TalentTrees { get; init; } = new();

    public GameEconomyDataObject GameEconomyDataObject { get; init; } = new();
    public IRewardTypeToDiamondsConverter RewardsInDiamonds { get; init; } = new RewardTypeToDiamondsConversionDataObject();
    public ConsumableItems ConsumableItemsData { get; init; } = new();
    public RewardBundlesContainer RewardBundles { get; init; } = new();
    public ChanceRewardsContainer ChanceRewards { get; init; } = new();
    public ProgressiveRewardDefinitionsObject ProgressiveRewards { get; init; } = new();
    public PlayerLevelProgressionObject PlayerLevelProgressionObject { get; init; } = new(PlayerLadder.Levels);
    public SeasonConfigsContainer Seasons { get; init; } = new();
    public ForgeDefinition ForgeDefinition { get; init; } = new();

    public IReadOnlyDictionary<string, BattleMapData> BattleMaps { get; init; } = new Dictionary<string, BattleMapData>();
    public IEpisodeIndices Campaign { get; init; } = new EpisodeIndices([], new Dictionary<string, CampaignStageData>());
    public SagaDifficultiesConfigObject Difficulties { get; init; } = new();
    public StarsProgressRewardsConfig CampaignStars { get; init; } = new();
    public PlayerRewardsPacksData RewardsPacksData { get; init; } = new();

    public GameProgressMilestonesDataObject Milestones { get; init; } = new();
    public FtueRewardsDataObject FirstRewards { get; init; } = new();
    public InboxMessagesDataObject InboxMessages { get; init; } = new();

    public MissionConfigsContainer MissionConfigsContainer { get; init; } = new();
    public PillarsOfPowerConfigObject PillarsOfPowerConfigObject { get; init; } = new();
    public ScriptedBattlesDataObject ScriptedBattles { get; init; } = new();
    public ArtifactRecommendationData ArtifactRecommendations { get; init; } = new();
    public EnemiesArtifactCreationData EnemyArtifacts { get; init; } = new();

    public OfferDataListObject Offers { get; init; } = new();
    public AllOfferLayoutConfigs OfferLayouts { get; init; } = new();
    public PassConfigurationsHolder Passes { get; init; } = new();
    public GuildBossesDataObject GuildBossesDataObject { get; init; } = new();
    public SceneryBattleStatusMapping SceneryStatuses { get; init; } = new();
    public IReadOnlyList<ArtifactSetData> ArtifactSets { get; init; } = [];
    public IColorsLibrary Colors { get; init; } = new ColorsLibrary();
    public RewardBackgroundColorsObject RewardBackgroundColors { get; init; } = new();
}
