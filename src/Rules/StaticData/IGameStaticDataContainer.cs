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

/// The content that nearly every feature needs. It never changes while the game runs.
public interface IGameStaticDataContainer
{
    CharactersBaseData CharactersBaseData { get; }
    CharactersClassData CharactersClassData { get; }
    CharacterStatusesBaseData CharacterStatusesBaseData { get; }

    CharacterPerLevelProgressionObject CharacterPerLevelProgressionObject { get; }
    CharacterPerRankProgressionObject CharacterPerRankProgressionObject { get; }
    CharacterPerAscensionProgressionObject CharacterPerAscensionProgressionObject { get; }

    BattleContent BattleContent { get; }
    TalentTreesDataObject TalentTrees { get; }

    GameEconomyDataObject GameEconomyDataObject { get; }
    IRewardTypeToDiamondsConverter RewardsInDiamonds { get; }
    ConsumableItems ConsumableItemsData { get; }
    RewardBundlesContainer RewardBundles { get; }
    ChanceRewardsContainer ChanceRewards { get; }
    ProgressiveRewardDefinitionsObject ProgressiveRewards { get; }
    PlayerLevelProgressionObject PlayerLevelProgressionObject { get; }
    SeasonConfigsContainer Seasons { get; }
    ForgeDefinition ForgeDefinition { get; }

    /// By their names.
    IReadOnlyDictionary<string, BattleMapData> BattleMaps { get; }
    IEpisodeIndices Campaign { get; }
    SagaDifficultiesConfigObject Difficulties { get; }
    StarsProgressRewardsConfig CampaignStars { get; }
    PlayerRewardsPacksData RewardsPacksData { get; }
    GameProgressMilestonesDataObject Milestones { get; }
    FtueRewardsDataObject FirstRewards { get; }
    InboxMessagesDataObject InboxMessages { get; }

    MissionConfigsContainer MissionConfigsContainer { get; }
    PillarsOfPowerConfigObject PillarsOfPowerConfigObject { get; }
    ScriptedBattlesDataObject ScriptedBattles { get; }
    ArtifactRecommendationData ArtifactRecommendations { get; }
    EnemiesArtifactCreationData EnemyArtifacts { get; }

    OfferDataListObject Offers { get; }
    AllOfferLayoutConfigs OfferLayouts { get; }
    PassConfigurationsHolder Passes { get; }
    GuildBossesDataObject GuildBossesDataObject { get; }
    SceneryBattleStatusMapping SceneryStatuses { get; }
    IReadOnlyList<ArtifactSetData> ArtifactSets { get; }
    IColorsLibrary Colors { get; }
    RewardBackgroundColorsObject RewardBackgroundColors { get; }
}
