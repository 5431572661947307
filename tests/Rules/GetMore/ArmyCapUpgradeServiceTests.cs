/*
 * Buys room for heroes in one currency until the service refuses, then checks that five places
 * came with each sale and that the purse lost just the prices quoted.
 */
using Game.GetMore;
using Game.Players;
using Game.Rewards;
using Game.Shop;
using Tests.Players;
using Xunit;

namespace Tests.GetMore;

public sealed class ArmyCapUpgradeServiceTests
{
    [Theory]
    [InlineData(PurchaseCurrency.Diamonds, 59, 1)]
    [InlineData(PurchaseCurrency.Diamonds, 60, 2)]
    [InlineData(PurchaseCurrency.Gold, 9_999, 0)]
    [InlineData(PurchaseCurrency.Gold, 35_000, 2)]
    public void Room_for_heroes_is_sold_as_long_as_the_purse_lasts(PurchaseCurrency currency, int owned, int sold)
    {
        using var home = new Household();
        var (upgrade, army, player) = (home.Create<ArmyCapUpgradeService>(), home.Get<IArmyCapSizeManager>(), home.Player);
        // Empties the purse, so that the reward below leaves exactly `owned` in it.
        player.TrySpend(currency, (int)Purse(), "test");
        player.CollectReward(new(currency == PurchaseCurrency.Gold ? RewardType.gold : RewardType.diamond, owned), new("test"));
        var (before, paid) = (army.CurrentArmyCap, 0);
        // The price is read before each purchase, since the next one may cost more. It is added
        // only after TryBuy succeeds, so the refused quote isn't counted.
        for (var price = upgrade.CostIn(currency); upgrade.TryBuy(currency); price = upgrade.CostIn(currency)) paid += price;

        Assert.Equal((before + 5 * sold, owned - paid), (army.CurrentArmyCap, Purse()));

        long Purse() => currency == PurchaseCurrency.Gold ? player.gold : player.diamonds;
    }
}
