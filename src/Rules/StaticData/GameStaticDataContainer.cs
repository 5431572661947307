using Game.Rewards.Items;

namespace Game.StaticData;

public sealed record GameStaticDataContainer : IGameStaticDataContainer
{
    public ConsumableItems ConsumableItemsData { get; init; } = new();
}
