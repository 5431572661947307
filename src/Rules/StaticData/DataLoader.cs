using Game.Artifacts;
using Game.Characters.Definitions;
using Game.Rewards;
using Game.Rewards.Items;
using Game.StaticData.Economy;
using Infrastructure.Content;
using Infrastructure.Values;

namespace Game.StaticData;

/// The content, for records and rules that no container serves.
public static class DataLoader
{
    static readonly OverridableValue<IGameStaticDataContainer> content = new(new GameStaticDataContainer());

    public static IGameStaticDataContainer gamesStaticData => content.Current;
    public static GameEconomyDataObject GameEconomyData => gamesStaticData.GameEconomyDataObject;

    public static T Table<T>() where T : class => gamesStaticData.Table<T>();
    public static Rows<T> Rows<T>() => gamesStaticData.Rows<T>();

    public static void Open(IGameStaticDataContainer staticData) => content.Usual = staticData;

    /// Content of its own for a stretch of code, such as a test.
    public static OverridableValue<IGameStaticDataContainer>.Scope Replace(IGameStaticDataContainer staticData) => content.Replace(staticData);

    public static IReadOnlyList<ConsumableItemData> GetConsumbaleItems() => gamesStaticData.ConsumableItemsData.consumableItems;

    public static ConsumableItemData? GetAnyInventoryItemData(PurchaseableItemTypes type, int itemId) =>
        GetConsumbaleItems().FirstOrDefault(item => item.type == type && item.itemID == itemId);

    /// A number that nobody has gives a character that isn't supported.
    public static CharacterBaseData GetCharactersBaseDataByID(int id) => gamesStaticData.CharactersBaseData.GetCharacterBaseById(id);

    public static PlayerRewardsPackData? GetRewardsPackBySerialId(int serialId) => gamesStaticData.RewardsPacksData.GetPackBySerialId(serialId);
    public static ArtifactSetData? GetArtifactSetDataById(int id) => gamesStaticData.ArtifactSets.FirstOrDefault(set => set.Id == id);
}
