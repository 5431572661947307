/*
 * Gives features read access to the static content, through named properties or by type. Every
 * property has a getter alone, so code that holds this interface can't replace a table; that takes
 * the record that implements it, which returns changed copies.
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
using Game.StaticData.Economy;
using Infrastructure.Content;

namespace Game.StaticData;

/// The content used by most features. It is immutable. New tables don't need a property here, since services can depend on them directly.
public interface IGameStaticDataContainer
{
    /// <summary>
    /// The set behind Table and Rows, for code that handles tables without knowing their types in
    /// advance.
    /// </summary>
    TableSet Tables { get; }

    CharactersBaseData CharactersBaseData { get; }
    CharactersClassData CharactersClassData { get; }
    CharacterStatusesBaseData CharacterStatusesBaseData { get; }
    CharacterPerLevelProgressionObject CharacterPerLevelProgressionObject { get; }
    CharacterPerRankProgressionObject CharacterPerRankProgressionObject { get; }
    CharacterPerAscensionProgressionObject CharacterPerAscensionProgressionObject { get; }
    PlayerLevelProgressionObject PlayerLevelProgressionObject { get; }
    IReadOnlyList<ArtifactSetData> ArtifactSets { get; }
    IReadOnlyDictionary<string, BattleMapData> BattleMaps { get; }
    IEpisodeIndices Campaign { get; }

    /// <summary>
    /// In GameStaticDataContainer this property and those below are shortcuts for Table with the
    /// same type, unlike the ones above, which hold their own values.
    /// </summary>
    GameEconomyDataObject GameEconomyDataObject { get; }
    ConsumableItems ConsumableItemsData { get; }
    PlayerRewardsPacksData RewardsPacksData { get; }
    GameProgressMilestonesDataObject Milestones { get; }
    MissionConfigsContainer MissionConfigsContainer { get; }
    PillarsOfPowerConfigObject PillarsOfPowerConfigObject { get; }
    OfferDataListObject Offers { get; }
    GuildBossesDataObject GuildBossesDataObject { get; }

    /// <summary>
    /// The type argument is the whole key, so there is one table per type.
    /// </summary>
    T Table<T>() where T : class;
    /// <summary>
    /// Same as Table&lt;Rows&lt;T&gt;&gt;(), for content that is a plain list of rows.
    /// </summary>
    Rows<T> Rows<T>();
}
