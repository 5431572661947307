using Game.Characters;
using Game.Summons;

namespace Game.Rewards.Items;

/// The part with the sort orders for items of the same kind, such as brews or dragon eggs. In each order, all other rewards come last.
public static partial class ConsumableItemSystem
{
    public static readonly IReadOnlyList<int> BREW_SORT_ORDER =
        [.. SummonCurrencyInfo.All.Where(one => !one.IsDragon && one.LoginName != null).Select(one => one.ItemId)];

    public static readonly IReadOnlyList<int> DRAGON_EGG_SORT_ORDER = [.. SummonCurrencyInfo.All.Where(one => one.IsDragon).Select(one => one.ItemId)];

    public static int GetBrewSort(PlayerReward reward) => PlaceIn(BREW_SORT_ORDER, reward);
    public static int GetDragonEggSort(PlayerReward reward) => PlaceIn(DRAGON_EGG_SORT_ORDER, reward);

    public static int GetDragonFoodSort(PlayerReward reward) =>
        reward.IsDragonFood && DragonFoodItemIdToColorAndSize(reward.itemId) is var (color, size)
            ? (int)color * 10 + (DragonFoodSize.Huge - size) : int.MaxValue;

    public static int GetHeroSoulSort(PlayerReward reward) =>
        reward.IsItemOf(PurchaseableItemTypes.HeroSoul) ? RankForHeroSoulItemId(reward.itemId) : int.MaxValue;

    public static int GetDragonSoulSort(PlayerReward reward) =>
        reward.IsItemOf(PurchaseableItemTypes.DragonSoul) ? RankForDragonSoulItemId(reward.itemId) : int.MaxValue;

    /// Sorts dragon teeth from the highest to the lowest rarity, in contrast to the other sort orders.
    public static int GetDragonToothSortDesc(PlayerReward reward) =>
        reward.IsItem && IsDragonSkillItem(reward.itemId) ? DragonSkillItemIdToRarity(reward.itemId).RarityIndex() : int.MaxValue;

    static int PlaceIn(IReadOnlyList<int> order, PlayerReward reward)
    {
        for (var i = 0; reward.IsItem && i < order.Count; i++)
            if (order[i] == reward.itemId)
                return i;
        return int.MaxValue;
    }
}
