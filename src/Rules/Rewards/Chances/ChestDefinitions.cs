using Game.Rewards.Items;
using Infrastructure.Content;

namespace Game.Rewards.Chances;

/// All chest definitions, from chests.json.
[Table("rewards/chests.json")]
public sealed class ChestDefinitions
{
    public IReadOnlyList<ChanceRewardBaseData> chests { get; init; } = [];

    public ChanceRewardBaseData? Find(ChanceRewardType type, int level) => chests.FirstOrDefault(chest => chest.type == type && chest.var1Match == level);

    /// Finds the chest that a reward gives. Null if the reward isn't a chest, or a chest that this version of the game doesn't know.
    public ChanceRewardBaseData? Find(PlayerReward reward) => reward.IsChanceReward
        ? chests.FirstOrDefault(chest => ConsumableItemSystem.ChanceRewardTypeToItemId(chest.type) == reward.itemId && chest.var1Match == reward.var1)
        : null;
}
