/*
 * Maps a rewards booster to its factor, its title and the inventory item it uses up.
 */
using Game.Players;

namespace Game.Rewards.Items;

public static class RewardsBoosterTypeExtensionMethods
{
    /// <summary>
    /// None and undefined values give 1, so multiplying by the result changes nothing.
    /// </summary>
    public static int Multiplier(this RewardsBoosterType booster) => booster switch
    {
        RewardsBoosterType.Booster2X => 2,
        RewardsBoosterType.Booster5X => 5,
        _ => 1,
    };

    public static string Title(this RewardsBoosterType booster) => $"{booster.Multiplier()}x";

    /// <summary>
    /// None is handled first because Id returns 1 for it, which would count an item that isn't a
    /// booster.
    /// </summary>
    public static int GetBoosterCount(this IPlayer player, RewardsBoosterType booster) =>
        booster == RewardsBoosterType.None ? 0 : player.itemAmount(PurchaseableItemTypes.RewardsBooster, booster.Id());

    /// The id of the inventory item that this reward booster uses up.
    public static int Id(this RewardsBoosterType booster) => booster switch
    {
        RewardsBoosterType.Booster2X => ConsumableItemSystem.ITEM_ID_REWARDS_BOOSTER_2X,
        RewardsBoosterType.Booster5X => ConsumableItemSystem.ITEM_ID_REWARDS_BOOSTER_5X,
        _ => 1,
    };
}
