using Game.Rewards.Items;
using Game.StaticData.Tables;

namespace Game.StaticData.Economy;

public sealed class DragonFoodXpValues
{
    public PerDragonFoodSizeData<int> values { get; init; } = new();

    public int Get(DragonFoodSize size) => values[size];

    /// The experience that a dragon gains from this food. 0 for items that aren't dragon food.
    public int Get(int itemId) => ConsumableItemSystem.DragonFoodItemIdToColorAndSize(itemId) is { } food ? Get(food.size) : 0;
}
