using Game.Rewards.Items;

namespace Game.StaticData;

/// The content that nearly every feature needs. It never changes while the game runs.
public interface IGameStaticDataContainer
{
    ConsumableItems ConsumableItemsData { get; }
}
