/*
 * Checks the goods, the paid refresh, the countdown, the purchases and the daily coins of the
 * guild shop with the real content tables. Shop, Player, Coins and Ids go through the current home
 * on each access, so they stay usable when a test disposes the Household and builds another on the
 * same disk to imitate a restart. Time is moved by setting home.Clock, and PassADay also refreshes
 * the shop afterwards.
 */
using Game.Guilds.GuildShop;
using Game.Players;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Shop;
using Game.Wording;
using Tests.Players;
using Tests.Saves;
using Xunit;

namespace Tests.Society;

/// Tests for the guild's shop with the game's own goods.
public sealed class GuildShopTests : IDisposable
{
    readonly FakeDisk disk = new();
    Household home;

    public GuildShopTests() => home = new(disk, content: RealContent.Tables);

    IPlayer Player => home.Player;
    IGuildShopManager Shop => home.Get<IGuildShopManager>();
    int Coins => Player.GuildCoins;
    IEnumerable<string> Ids => Shop.ViewModelItems.Select(item => item.Purchasable.UniqueId);

    public void Dispose() => home.Dispose();

    [Fact]
    public void Goods_stay_for_a_day_and_change_once_for_diamonds()
    {
        // One refresh costs 25 diamonds, so 60 would pay for two. The second refusal therefore
        // comes from the daily limit and not from the balance, which stays at 35.
        Player.data.diamonds = 60;
        var morning = Ids.ToList();
        Assert.Equal(9, morning.Count);
        home.Flow.SetInitialParty(RealContent.IdOf("aldric"));
        home.Saves.Save();
        home.Dispose();
        home = new(disk, content: RealContent.Tables);
        Assert.Equal(morning, Ids);

        Assert.True(Shop.TryPayedRefresh());
        Assert.False(Shop.TryPayedRefresh());
        Assert.Equal(35, Player.diamonds);
        // Only the first three goods must all be new; the other six may appear again.
        Assert.Empty(Ids.Take(3).Intersect(morning));

        PassADay();
        Assert.True(Shop.IsPayerRefreshAllowed);

        var next = Ids.ToList();
        // A clock that is set back two days keeps the goods. The next day brings new ones although
        // it is still earlier than the day of the last change, so a clock that once stood ahead
        // does not block the shop.
        PassADay(-2);
        Assert.Equal(next, Ids);
        PassADay();
        Assert.Empty(Ids.Take(3).Intersect(next));
    }

    [Fact]
    public void The_countdown_ends_when_the_next_goods_are_due()
    {
        // The clock stands 0.3 seconds before midnight, and the countdown rounds this up to 1. One
        // second later it stops at 0 and does not go below, until Refresh starts the next day's
        // count.
        home.Clock.Now = home.Clock.Now.Date.AddDays(1).AddSeconds(-.3);
        Assert.Equal(1, Shop.SecondsToNextRefresh);
        home.Clock.Now = home.Clock.Now.AddSeconds(1);
        Assert.Equal(0, Shop.SecondsToNextRefresh);
        Shop.Refresh();
        Assert.InRange(Shop.SecondsToNextRefresh, 80_000, 86_400);
    }

    [Fact]
    public void Nothing_is_refreshed_for_too_few_diamonds()
    {
        // This is one diamond less than the price. A refused attempt must not use up the day's
        // refresh either.
        Player.data.diamonds = 24;
        var before = Ids.ToList();
        Assert.False(Shop.TryPayedRefresh());
        Assert.Equal((24, true), (Player.diamonds, Shop.IsPayerRefreshAllowed));
        Assert.Equal(before, Ids);
    }

    [Fact]
    public void What_is_bought_costs_guild_coins_and_sells_out_until_tomorrow()
    {
        Player.AddItemToInventory(PurchaseableItemTypes.GuildShopCurrency, ConsumableItemSystem.ITEM_ID_GUILD_SHOP_CURRENCY, 10_000);
        foreach (var tile in Shop.ViewModelItems.ToList())
        {
            var (before, price, stock) = (Coins, tile.Purchasable.price, tile.Purchasable.PurchaseLimit);
            Assert.InRange(price, 1, 2400);
            for (var turn = 0; turn < stock; turn++) Assert.Null(Buy(tile));
            // The stock is bought up first, so this further attempt must fail for lack of stock,
            // and the next line shows that it costs nothing.
            Assert.Equal(PurchaseFailureReason.ProductUnavailable, Buy(tile));
            Assert.Equal(before - price * stock, Coins);
        }
        Assert.Equal(3, Player.data.artifacts.Count);
        PassADay();
        Assert.All(Shop.ViewModelItems, tile => Assert.False(tile.Purchasable.HasReachedPurchaseLimit));
        // Saved entries of artifacts that are no longer on offer must be removed, or the save
        // would grow with each change of goods.
        Assert.DoesNotContain(Player.data.shopItemInstanceDatas, item => item.config!.uniqueId!.StartsWith("guild_shop_artifact") && !Ids.Contains(item.config.uniqueId));
    }

    [Fact]
    public void Mates_presents_come_first_and_their_packs_bring_coins_every_day()
    {
        Player.data.UncollectedGuildShopMemberRewardsData.Add(new() { type = GuildMemberRewardType.GuildPack, rewards = [new(RewardType.dailyPack, 1, 17)] });
        Player.data.UncollectedGuildShopMemberRewardsData.Add(new() { type = GuildMemberRewardType.GuildPack, rewards = [new(RewardType.dailyPack, 1, 17)] });
        Player.data.UncollectedGuildShopMemberRewardsData.Add(new() { type = GuildMemberRewardType.GuildCoins, rewards = [GuildShopDataConfig.GUILD_DIAMONDS_OFFER_MEMBERS_REWARD.GetCopy()] });
        Assert.Equal((2, 1), Shop.CountOfUnclaimedGuildMemberRewards);

        Shop.HandleClaim();
        // The first claim brings the 25 coins of the present and leaves 20 to collect, 10 from
        // each of the two equal packs. The next taps bring the sum to 45, with another 20 due
        // tomorrow.
        Assert.Equal((25, 20, 0), (Coins, Shop.CountOfGuildCoinsToCollect, Shop.CountOfGuildCoinsToCollectTomorrow));
        for (var tap = 0; tap < 2; tap++) Shop.HandleClaim();
        Assert.Equal((45, 0, 20), (Coins, Shop.CountOfGuildCoinsToCollect, Shop.CountOfGuildCoinsToCollectTomorrow));
        Assert.True(Shop.TryBuildGuildCoinsTooltipDescription(isForTomorrow: true, out var lines));
        Assert.Equal(2, lines.Count(character => character == '\n'));

        PassADay();
        Shop.HandleClaim();
        Assert.Equal(65, Coins);
        // A clock set back by a day must not make the coins already taken claimable again.
        home.Clock.Now = home.Clock.Now.AddDays(-1);
        Shop.HandleClaim();
        Assert.Equal(65, Coins);
    }

    [Fact]
    public void The_next_coins_of_a_pack_come_when_its_days_say_so()
    {
        // Tier days count from 1, the day on which the pack starts. The claim below takes the 10
        // coins of day 1, so the 30 coins of day 4 are announced on the third day and can be
        // collected on the fourth.
        PlayerRewardsPackData pack = new() { id = GameConsts.GuildShop.DAILY_PACK_ID, tiers = [Day(1, 10), Day(4, 30)] };
        Player.data.rewardPacks.Add(pack.CreatePack(home.Clock));
        Shop.HandleClaim();
        List<(int, int)> coming = [];
        for (var day = 0; day < 4; day++, PassADay()) coming.Add((Shop.CountOfGuildCoinsToCollect, Shop.CountOfGuildCoinsToCollectTomorrow));
        Assert.Equal([(0, 0), (0, 0), (0, 30), (30, 0)], coming);

        static PlayerRewardsTier Day(int day, int coins) => new()
        {
            days = day,
            rewards = [new(RewardType.item, coins, ConsumableItemSystem.ITEM_ID_GUILD_SHOP_CURRENCY, PurchaseableItemTypes.GuildShopCurrency)],
        };
    }

    [Fact]
    public void A_pack_of_coins_is_offered_again_when_its_last_day_is_taken()
    {
        Player.data.diamonds = 1600;
        var offer = Shop.OfferPanelViewModels.Single(offer => offer.Id == GameConsts.GuildShop.DAILY_PACK_ID);
        Assert.Null(home.Get<PurchaseService>().TryPurchase(home.Get<IAPBroker>().TryGetIAP(offer.Id)!));
        Assert.Equal(800, Player.diamonds);
        // Each of the 30 days brings 100 coins, 3000 in total. The offer must be absent before
        // each claim, even on the last day, and returns with the refresh after it.
        for (var day = 0; day < 30; day++)
        {
            Shop.Refresh();
            Assert.DoesNotContain(Shop.OfferPanelViewModels, offer => offer.Id == GameConsts.GuildShop.DAILY_PACK_ID);
            Shop.HandleClaim();
            PassADay();
        }
        Assert.Equal(3000, Coins);
        Assert.Contains(Shop.OfferPanelViewModels, offer => offer.Id == GameConsts.GuildShop.DAILY_PACK_ID);
    }

    /// <summary>
    /// Null means that the purchase succeeded.
    /// </summary>
    PurchaseFailureReason? Buy(ShopItemSingleViewModel tile) => home.Get<PurchaseService>().TryPurchase(tile.Purchasable);

    void PassADay(int step = 1)
    {
        home.Clock.Now = home.Clock.Now.AddDays(step);
        // The shop changes its goods only on a refresh, so moving the clock alone would leave the
        // old ones in place.
        Shop.Refresh();
    }
}
