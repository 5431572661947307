using Game.Characters;
using MemoryPack;

namespace Game.Rewards;

/// A placeholder for a random hero or artifact of a certain rarity.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class RandomReward
{
    [MemoryPackOrder(0)] public ObjectRarity rarity;
    [MemoryPackOrder(1)] public RandomRewardType rewardType;
    [MemoryPackOrder(2)] public int amount;
}
