using Game.Battles.Map;
using Game.Campaign.Episodes;
using Game.Characters.Definitions;
using Game.Characters.Growth;
using Game.Characters.Statuses;
using Game.Rewards;
using Game.Rewards.Items;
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

    GameEconomyDataObject GameEconomyDataObject { get; }
    ConsumableItems ConsumableItemsData { get; }

    /// By their names.
    IReadOnlyDictionary<string, BattleMapData> BattleMaps { get; }
    IEpisodeIndices Campaign { get; }
    PlayerRewardsPacksData RewardsPacksData { get; }
}
