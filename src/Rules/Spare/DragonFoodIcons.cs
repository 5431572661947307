using Game.Rewards.Items;
using Game.StaticData.Icons;

namespace Game.Spare;

public static class DragonFoodIcons
{
    public static string Get(DragonFoodColor color, DragonFoodSize size) => $"{IconNameConverter.FromEnum(color)}-food-{IconNameConverter.FromEnum(size)}";

    /// The icon for dragon food of a random colour. Only the two largest sizes exist as random food.
    public static string GetForRandomColor(DragonFoodSize size) => size == DragonFoodSize.Huge ? "random-food-huge" : "random-food-large";

    /// The icon of a type of dragon food. Null for items that aren't dragon food.
    public static string? Get(int itemId) =>
        itemId is ConsumableItemSystem.ITEM_ID_RANDOM_LARGE_DRAGON_FOOD or ConsumableItemSystem.ITEM_ID_RANDOM_HUGE_DRAGON_FOOD
            ? GetForRandomColor(ConsumableItemSystem.ExtractSizeFromRandomDragonFoodItem(itemId))
            : ConsumableItemSystem.DragonFoodItemIdToColorAndSize(itemId) is { } food ? Get(food.color, food.size) : null;
}
