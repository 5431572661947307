using Game.Artifacts;
using Game.Characters.Definitions;
using Game.Rewards;
using Game.Rewards.Items;
using Game.StaticData.Economy;
using Infrastructure.Content;
using Infrastructure.Values;

namespace Game.StaticData;

/// Static access to the content, for classes that aren't created by a container.
public static class DataLoader
{
    static readonly OverridableValue<IGameStaticDataContainer> content = new(new GameStaticDataContainer());

    public static IGameStaticDataContainer gamesStaticData => content.Current;
    public static GameEconomyDataObject GameEconomyData => gamesStaticData.GameEconomyDataObject;

    public static T Table<T>() where T : class => gamesStaticData.Table<T>();
    public static Rows<T> Rows<T>() => gamesStaticData.Rows<T>();

    public static void Open(IGameStaticDataContainer staticData) => content.Default = staticData;

    /// Replaces the game's content, such as characters and items, until the returned scope is disposed. Used by tests, for example.
    public static OverridableValue<IGameStaticDataContainer>.Scope Replace(IGameStaticDataContainer staticData) => content.Replace(staticData);

    public static IReadOnlyList<ConsumableItemData> GetConsumbaleItems() => gamesStaticData.ConsumableItemsData.consumableItems;

    public static ConsumableItemData? GetAnyInventoryItemData(PurchaseableItemTypes type, int itemId) =>
        GetConsumbaleItems().FirstOrDefault(item => item.type == type && item.itemID == itemId);

    /// Finds a character by its id. For unknown ids, returns a character for which IsSupported is false.
    public static CharacterBaseData GetCharactersBaseDataByID(int id) => gamesStaticData.CharactersBaseData.GetCharacterBaseById(id);

    public static PlayerRewardsPackData? GetRewardsPackBySerialId(int serialId) => gamesStaticData.RewardsPacksData.GetPackBySerialId(serialId);
    public static ArtifactSetData? GetArtifactSetDataById(int id) => gamesStaticData.ArtifactSets.FirstOrDefault(set => set.Id == id);
}
