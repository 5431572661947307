/*
 * Tests the dragon shop through its view model, the purchase service and the save data behind
 * both. Shop.Init builds the sections from save and clock, so the tests call it before they read
 * an offer, and again once the clock or the number sold has changed. The fake disk is kept in a
 * field so that a second household can be opened from a copy of it.
 */
using Game.Characters;
using Game.Dragons;
using Game.Players;
using Game.Rewards.Items;
using Game.Shop;
using Game.StaticData;
using Tests.Players;
using Tests.Saves;
using Xunit;

namespace Tests.Dragons;

public sealed class DragonsShopTests : IDisposable
{
    readonly FakeDisk disk = new();
    readonly Household home;

    public DragonsShopTests()
    {
        home = new(disk, content: RealContent.Tables);
        Player.playerState = PlayerStates.Barracks;
        home.Recruit(RealContent.IdOf("pip"));                   // a save without heroes would be replaced by a new game
    }

    IPlayer Player => home.Player;
    DragonsShopSaveData Day => Player.data.DragonsShopSaveData;
    DragonsShopViewModel Shop => home.Get<DragonsShopViewModel>();
    IPlayerShardsManager Shards => home.Get<IPlayerShardsManager>();
    static int Stock => DataLoader.GameEconomyData.LegendaryDragonShardsStock;

    public void Dispose() => home.Dispose();

    [Fact]
    public void The_legend_stands_first_then_all_others_by_name_and_whoever_needs_no_more_shards_is_gone()
    {
        Shards.AddShards(RealContent.IdOf("rime"), 100_000);
        Shop.Init();
        var (shards, others) = (Shop.Sections[0].Items, Shop.Sections[0].Items.Skip(1).Select(tile => tile.TitleText).ToList());
        Assert.Equal(ObjectRarity.Legendary, DataLoader.GetCharactersBaseDataByID(shards[0].Purchasable.Rewards[0].itemId).Rarity);
        Assert.Equal(others.Order(StringComparer.InvariantCultureIgnoreCase), others);
        Assert.DoesNotContain("Rime", others);
        // The size of the first section is left open by a null on both sides; the other two must
        // hold 12 and 3 items.
        Assert.Equal([null, 12, 3], Shop.Sections.Select((section, index) => index == 0 ? null : (int?)section.Items.Count));
    }

    /// The shop has ten shards and the player 3000 coins. A shard costs 250, and the dragon needs only some more.
    [Theory]
    [InlineData(0, 3000, 10)]
    [InlineData(7, 3000, 3)]
    [InlineData(0, 999, 3)]
    [InlineData(0, 100, 1)]
    public void A_legend_is_sold_in_one_go_as_far_as_stock_and_coins_reach(int sold, int coins, int most)
    {
        Give(coins);
        Shop.Init();
        // The first Init has settled the offer of the day, and a new day starts its count at 0.
        // The number sold is therefore set only now, and the second Init takes it up.
        Day.selectedLegendaryShardPurchaseCount = sold;
        Shop.Init();
        // The smaller of stock and purse decides: 3000 coins would pay for 12, but only 10 are
        // there, or 3 once 7 are sold; 999 coins pay for 3. With 100 coins the answer is still 1,
        // not 0.
        Assert.Equal(most, home.Get<PurchaseService>().GetMostAtOnce(Legend));
    }

    [Fact]
    public void What_is_bought_of_the_legend_is_counted_with_the_purchase_and_holds_until_midnight()
    {
        Give(100_000);
        Shop.Init();
        var (legend, dragon) = (Legend, Legend.Rewards[0].itemId);
        Assert.Null(home.Get<PurchaseService>().TryPurchase(legend, 4));
        Assert.Equal((100_000 - 4 * 250, 4), (Player.DragonCoins, Shards.GetShardCount(dragon)));      // shards that were bought don't give coins

        // Nothing is saved explicitly before the copy, so the count must have reached the disk
        // with the purchase itself.
        using (var later = new Household(disk.Copy(), home.Clock.Now, RealContent.Tables))
        {
            later.Get<DragonsShopViewModel>().Init();
            Assert.Equal((legend.UniqueId, 4), (later.Player.data.DragonsShopSaveData.selectedLegendaryShardBundleId, later.Player.data.DragonsShopSaveData.selectedLegendaryShardPurchaseCount));
        }

        // Four are sold, so Stock - 3 is one more than is left: 7 of the remaining 6 if the stock
        // is 10.
        Assert.Equal(PurchaseFailureReason.ProductUnavailable, home.Get<PurchaseService>().TryPurchase(Refreshed, Stock - 3));
        home.Clock.Now = home.Clock.Today.AddDays(1).AddSeconds(-.4);      // the countdown shows 0
        Assert.Null(home.Get<PurchaseService>().TryPurchase(Refreshed, Stock));
    }

    [Fact]
    public void A_clock_that_once_stood_ahead_keeps_the_same_legend_no_longer_than_to_the_next_midnight()
    {
        var today = home.Clock.Now;
        home.Clock.Now = today.AddYears(1);
        Shop.Init();
        Day.selectedLegendaryShardPurchaseCount = 2;
        var legend = Day.selectedLegendaryShardBundleId;
        home.Clock.Now = today;
        // The saved offer now belongs to a day in the future. It must survive the return of the
        // clock, or setting the clock would renew the stock.
        Shop.Init();
        Assert.Equal((legend, 2), (Day.selectedLegendaryShardBundleId, Day.selectedLegendaryShardPurchaseCount));
        home.Clock.Now = today.Date.AddDays(1);
        Shop.Init();
        Assert.Equal(0, Day.selectedLegendaryShardPurchaseCount);
    }

    ShopItemInstance Legend => Shop.Sections[0].Items[0].Purchasable;

    /// <summary>
    /// Rebuilds the shop for the present clock on every read, whereas Legend gives what the last
    /// Init has left.
    /// </summary>
    ShopItemInstance Refreshed
    {
        get
        {
            Shop.Init();
            return Legend;
        }
    }

    void Give(int coins) => Player.AddItemToInventory(PurchaseableItemTypes.DragonShopCurrency, ConsumableItemSystem.ITEM_ID_DRAGON_SHOP_CURRENCY, coins);
}
