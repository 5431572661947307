namespace Game.Rewards.Items;

public sealed class ConsumableItems
{
    public IReadOnlyList<ConsumableItemData> consumableItems { get; init; } = [];
}
