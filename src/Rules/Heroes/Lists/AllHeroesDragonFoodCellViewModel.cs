/*
 * Adapts the altar's item cell to dragon food: colour and size select the item, canFeed decides
 * whether more is wanted, and the number used yields the XP.
 */
using Game.Players;
using Game.Rewards.Items;
using Game.StaticData;

namespace Game.Heroes.Lists;

/// The cell for dragon food of one colour and size.
public sealed class AllHeroesDragonFoodCellViewModel(IPlayer player, DragonFoodColor foodColor, DragonFoodSize foodSize, Func<bool> canFeed)
    : AltarItemCellViewModel(player, PurchaseableItemTypes.DragonFood,
        ConsumableItemSystem.ColorAndSizeToDragonFoodItemId(foodColor, foodSize), itemsUsed: 0)
{
    public event Action? OnXpGainedChanged;

    public override AllHeroesCellType CellType => AllHeroesCellType.DragonFood;
    public DragonFoodSize FoodSize { get; } = foodSize;
    public int XpValuePerItem => DataLoader.GameEconomyData.DragonFoodXpValues.Get(FoodSize);
    public int TotalXpGained => ItemsUsed * XpValuePerItem;

    protected override bool IsMoreWanted => canFeed();

    /// <summary>
    /// The event carries no amount; listeners can read TotalXpGained, which is recomputed from
    /// ItemsUsed.
    /// </summary>
    protected override void NotifyAltar() => OnXpGainedChanged?.Invoke();
}
