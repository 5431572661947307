using Game.Rewards.Items;

namespace Game.StaticData.Economy;

public sealed class DragonFoodXpValues
{
    /// By size, the smallest first.
    public IReadOnlyList<int> values { get; init; } = [];

    public int Get(DragonFoodSize size) => values[(int)size];

    /// 0 for what no dragon eats.
    public int Get(int itemId) => ConsumableItemSystem.DragonFoodItemIdToColorAndSize(itemId) is { } food ? Get(food.size) : 0;
}
