/*
 * Holds the item definitions from the items table, empty by default.
 */
using Infrastructure.Content;

namespace Game.Rewards.Items;

[Table("rewards/items.json")]
public sealed class ConsumableItems
{
    public IReadOnlyList<ConsumableItemData> consumableItems { get; init; } = [];
}
