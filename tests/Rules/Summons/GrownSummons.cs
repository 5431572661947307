/*
 * Puts summon currencies into the inventory in amounts that grow with the day: from day 7 and
 * again from day 30, more is added to what came before.
 */
using Game.Rewards.Items;
using Game.Summons;
using Tests.Players;

namespace Tests.Summons;

/// The brews and eggs that a player earns in two days.
sealed class GrownSummons : IGrownShare
{
    public void Grow(Household home, Pace pace)
    {
        Give(SummonCurrency.COMMON, 8);
        Give(SummonCurrency.UNCOMMON, 2);
        if (pace.Day < 7) return;
        Give(SummonCurrency.VALOR, 1);
        Give(SummonCurrency.HERO_POOL, 1);
        Give(SummonCurrency.DRAGON_COMMON, 2);
        if (pace.Day < 30) return;
        // Comes on top of the 2 above, so 12 in all.
        Give(SummonCurrency.UNCOMMON, 10);
        Give(SummonCurrency.PREMIUM, 1);
        Give(SummonCurrency.DRAGON_FEATURED, 1);

        void Give(SummonCurrency currency, int amount) => home.Player.AddItemToInventory(PurchaseableItemTypes.Collectible, currency.ToItemId(), amount);
    }
}
