/*
 * Runs purchases through the real PurchaseService and the real content tables, in a Household that
 * builds a whole game on a fake disk. A test usually sets the balance with Give, looks an item up
 * with Item, buys it with Buy and compares the balance, counters and goods. Prices and amounts are
 * those of the tables, so a change of content can fail these tests. The crash test opens a second
 * household on a copy of the same disk to see what survives.
 */
using Game.Ads;
using Game.Artifacts;
using Game.Offers;
using Game.Players;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Shop;
using Infrastructure.Clocks;
using Tests.Ads;
using Tests.Players;
using Tests.Saves;
using Xunit;
using static Game.Shop.PurchaseFailureReason;

namespace Tests.Shop;

/// Tests for buying and selling the game's own goods.
public sealed class PurchaseTests : IDisposable
{
    /// <summary>
    /// Kept outside the household so that the crash test can copy what has been written and start
    /// another game from it.
    /// </summary>
    readonly FakeDisk disk = new();
    readonly Household home;

    public PurchaseTests() => home = new(disk, content: RealContent.Tables);

    IPlayer Player => home.Player;

    public void Dispose() => home.Dispose();

    [Theory]
    [InlineData("shop.free-daily-brew", 1, 0, 0, "free 1, paid 0")]
    [InlineData("shop.gold-1", 1, 20, 0, "free 0, paid 1")]
    [InlineData("shop.gold-1", 10, 200, 0, "free 0, paid 1")]
    [InlineData("shop.daily-brew", 3, 0, 15_000, "free 0, paid 1")]
    public void What_is_bought_is_paid_counted_and_given_once(string id, int quantity, int diamonds, int gold, string counted)
    {
        Give(diamonds, gold);
        // The brews are counted beforehand, and only the difference is compared, so those the
        // player already owns don't matter.
        var (item, brews) = (Item(id), Brews);

        Assert.Null(Buy(item, quantity));

        // One purchase raises one counter by one, whatever the quantity: ten packs for 200
        // diamonds still give paid 1. Payment in gold counts as paid too.
        var (counter, isGold) = (Player.data.purchasesCounter, item.Rewards[0].rewardType == RewardType.gold);
        // The player was given exactly the price, so both balances must come out at 0, apart from
        // the gold that was bought: 10,000 for each pack.
        Assert.Equal((0, isGold ? 10_000 * quantity : 0), (Player.diamonds, Player.gold));
        Assert.Equal(isGold ? 0 : quantity, Brews - brews);
        Assert.Equal(counted, $"free {counter.free}, paid {counter.inapp}");
    }

    /// One coin too few, sold out, locked, more than the stock, and an amount of 0.
    [Theory]
    [InlineData("shop.gold-1", 1, 19, PaymentDeclined)]
    [InlineData("shop.gold-1", 3, 59, PaymentDeclined)]
    [InlineData("client.diamonds.daily.10", 1, 399, PaymentDeclined)]
    [InlineData("shop.free-kings-brew", 1, 0, ProductUnavailable)]
    [InlineData("shop.kings-brew", 6, 1000, ProductUnavailable)]
    [InlineData("shop.gold-1", 0, 1000, ProductUnavailable)]
    public void Whoever_can_not_buy_keeps_all(string id, int quantity, int diamonds, PurchaseFailureReason expected)
    {
        Give(diamonds, gold: 0);
        // The price is multiplied before it is compared: 3 packs at 20 cost 60, so 59 diamonds are
        // declined and not partly used.
        var before = Read();

        Assert.Equal(expected, Buy(Item(id), quantity));

        Assert.Equal(before, Read());
    }

    [Fact]
    public void What_is_paid_comes_also_when_somebody_who_hears_of_it_fails()
    {
        Give(diamonds: 20, gold: 0);
        var item = Item("shop.gold-1");
        ((ShopItemInstance)item).instanceData.Purchased += _ => throw new InvalidOperationException("Broken on purpose");
        Player.OnCollectedRewards += () => throw new InvalidOperationException("Broken on purpose");
        // Both listeners throw, one on the item and one on the player. The purchase must still
        // report success and the gold must arrive, since the 20 diamonds are gone.
        Assert.Null(Buy(item));
        Assert.Equal((0, 10_000), (Player.diamonds, Player.gold));
    }

    [Fact]
    public void A_double_tap_on_the_last_one_buys_it_once()
    {
        var item = Item("shop.free-daily-brew");
        Assert.Null(Buy(item));
        Assert.Equal(ProductUnavailable, Buy(item));

        // The window runs for a day from the purchase. One second before its end the item is still
        // sold out, and the second after that opens it. The refused attempts in between must not
        // prolong it.
        home.Clock.Now = home.Clock.Now.AddDays(1).AddSeconds(-1);
        Assert.Equal(ProductUnavailable, Buy(item));
        home.Clock.Now = home.Clock.Now.AddSeconds(1);
        Assert.Null(Buy(item));
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 2)]
    public void What_an_advertisement_pays_costs_nothing_and_may_come_twice(bool canSkip, int times)
    {
        // The item is made here and registered with the broker, so this test depends on no
        // advertisement offer in the tables.
        var item = home.Get<NonFiatIAPBroker>().RegisterOrUpdateInstance(new(new()
        {
            uniqueId = "ad",
            currency = PurchaseCurrency.RewardedAd,
            doubleRewardAdPlacement = DoubleRewardAdPlacement.FreePack,
            rewards = [new(RewardType.gold, 100)],
        }, home.Clock));
        Give(diamonds: 7, gold: 0);
        // The service is created anew with advertisements that always give the reward. With
        // canSkip the 100 gold come twice, yet the counter shows one free purchase, and the 7
        // diamonds stay.
        Assert.Null(home.Create<PurchaseService>(new WatchedAds(AdsResult.RewardPlayer, canSkip)).TryPurchase(item));
        Assert.Equal((7, 100 * times, 1), (Player.diamonds, Player.gold, Player.data.purchasesCounter.free));
    }

    [Fact]
    public void What_was_watched_for_is_given_though_its_time_has_ended()
    {
        var item = home.Get<NonFiatIAPBroker>().RegisterOrUpdateInstance(new(new()
        {
            uniqueId = "ad",
            currency = PurchaseCurrency.RewardedAd,
            hasInitialLock = true,
            initialLockTimeMs = 60_000,
            rewards = [new(RewardType.gold, 100)],
        }, home.Clock));
        Give(diamonds: 0, gold: 0);
        // The lock of 60 seconds has just begun and the clock doesn't move, so an ordinary
        // purchase is refused. With wasWatched the same item is handed out, because the player has
        // already done his part.
        Assert.Equal(ProductUnavailable, Buy(item));
        Assert.Null(home.Get<PurchaseService>().TryPurchase(item, wasWatched: true));
        Assert.Equal(100, Player.gold);
    }

    [Fact]
    public void Orders_are_kept_for_a_month_and_cancelled_ones_for_a_week()
    {
        var orders = home.Get<PersistedPendingIAPsCollection>();
        // The ages lie on both sides of the limits: 29 and 31 days for open orders, 6 and 8 for
        // cancelled ones. The order with the default state counts as pending.
        foreach (var (id, days, state) in new[] { ("old", 31, PendingIAP.State.Pending), ("open", 29, default), ("gone", 8, PendingIAP.State.Cancelled), ("cancelled", 6, PendingIAP.State.Cancelled) })
            orders.Add(new() { iapId = id, bundleId = id, state = state, creationTimestamp = home.Clock.Now.AddDays(-days).toRoundedTimestamp() });
        // The cancelled order is not pending, though the next line shows that it is still kept.
        Assert.Equal((true, false, false), (orders.HasPendingWithBundleId("open"), orders.HasPendingWithBundleId("old"), orders.HasPendingWithBundleId("cancelled")));
        Assert.Equal("open, cancelled", string.Join(", ", Player.data.pendingIAPs!.Select(order => order.iapId)));
        Assert.Equal("open", orders.Remove("open", "open")!.iapId);
    }

    [Fact]
    public void The_store_takes_diamonds_and_delivers()
    {
        Give(diamonds: 200, gold: 0);
        var heard = 0;
        home.Get<DiamondPaymentProcessor>().OnIapActivated += () => heard++;

        Assert.Null(Buy(Item("shop.builder")));

        Assert.Equal((0, 1, 1), (Player.diamonds, heard, Player.data.purchasesCounter.fiat));
        // A lower bound, since the player may have owned wood before.
        Assert.True(Wood > 15_000 - 1);
        // An order that stayed here after delivery would be delivered again at the next start.
        Assert.Empty(Player.data.pendingIAPs!);
        // The player has no diamonds left, yet the answer is ProductUnavailable and not
        // PaymentDeclined: whether the item can be had is checked before the price.
        Assert.Equal(ProductUnavailable, Buy(Item("shop.builder")));
    }

    /// New products are known after the next request for the list. Known ones remain.
    [Fact]
    public void What_the_store_learns_of_late_can_be_bought_from_then_on()
    {
        var broker = home.Get<IAPBroker>();
        // The catalogue knows tier 10 from the start but not tier 12, so the first offer has no
        // product yet.
        var (early, known) = (broker.RegisterOfferIAP(Sack(tier: 12)), broker.RegisterOfferIAP(Sack(tier: 10)));
        var price = home.Get<ShopProductCatalogue>().Find(known.BundleId)!;
        Give(diamonds: 480, gold: 0);
        Assert.Equal((false, PurchasingUnavailable), (early.HasProduct, Buy(early)));

        broker.UpdatePlatformProducts([new(early.BundleId), new(known.BundleId)]);

        // The update lists the known product too, but must leave the instance that the offer
        // already holds.
        Assert.Same(price, known.Product);
        Assert.Null(Buy(early));
        // The earlier refusal took nothing: all 480 diamonds were still there to pay with.
        Assert.Equal((0, 100), (Player.diamonds, Player.gold));

        static OfferData Sack(int tier) => new()
        {
            id = $"server.bundle.{tier}",
            tier = tier,
            currency = PurchaseCurrency.Fiat,
            isIndefinite = true,
            rewards = [new(RewardType.gold, 100)],
        };
    }

    [Fact]
    public void Diamonds_that_come_day_by_day_are_sold_one_pack_at_a_time()
    {
        Give(diamonds: 2000, gold: 0);
        Assert.Null(Buy(Item("client.diamonds.daily.10")));
        // 1600 diamonds are left, so it is the running pack that prevents the second purchase, not
        // the price.
        Assert.Equal(ProductUnavailable, Buy(Item("client.diamonds.daily.30")));
        Assert.Equal((1600, 520), (Player.diamonds, Player.GetDiamondsRewardPack()!.tiers!.Sum(day => day.rewards![0].amount)));
    }

    /// The game was killed between payment and delivery. If the player returns soon he gets the goods, otherwise a letter, but never both.
    [Theory]
    [InlineData(19.9, false)]
    [InlineData(20, true)]
    public void What_was_paid_comes_after_a_crash(double seconds, bool comesByLetter)
    {
        home.Recruit(RealContent.IdOf("kaya"));                     // a save without heroes would be replaced by a new game
        // An order that is stored but never delivered is the state in which a crash after payment
        // leaves the game.
        var order = new PendingIAP(Item("shop.builder"), home.Clock.Now.toRoundedTimestamp());
        var wood = Wood;
        home.Get<PersistedPendingIAPsCollection>().Add(order);

        // The copy is taken right after Add, with no save in between, so Add itself must have
        // brought the order to the disk.
        using var next = new Household(disk.Copy(), home.Clock.Now.AddSeconds(seconds), RealContent.Tables);

        var letters = next.Player.data.msgCache.Count(message => message.key!.StartsWith("iap.shop.builder."));
        var delivered = next.Player.itemAmount(PurchaseableItemTypes.ConstructionMaterial, ConsumableItemSystem.WOOD_ITEM_ID) - wood;
        // Either one letter and no wood, or the wood and no letter. Exactly 20 seconds already
        // count as late.
        Assert.Equal(comesByLetter ? (1, 0) : (0, 15_000), (letters, delivered));
        // The order is used up both ways, so a further start can't give the goods again.
        Assert.Empty(next.Player.data.pendingIAPs!);
    }

    [Fact]
    public void What_was_bought_finds_room_in_a_full_bag()
    {
        var bag = home.Get<IPlayerArtifactsManager>();
        // The bag is filled with copies of the shop's own reward, a new artifact for each, until
        // it reports that it is full.
        var ring = Item("shop.artifact").Rewards[0];
        while (!bag.IsArtifactInventoryFull) Player.CollectReward(ring.CopyWithNewArtifact(), new("Test"));
        Give(diamonds: 0, gold: 2000);

        Assert.Null(Buy(Item("shop.artifact")));

        // What was paid for goes one above the maximum instead of being lost or refused.
        Assert.Equal((0, bag.MaxUnequippedArtifactsCount + 1), (Player.gold, bag.UnequippedArtifactsCount));
    }

    int Brews => Player.itemAmount(PurchaseableItemTypes.Collectible, ConsumableItemSystem.ITEM_ID_COMMON_SUMMON_CURRENCY);
    int Wood => Player.itemAmount(PurchaseableItemTypes.ConstructionMaterial, ConsumableItemSystem.WOOD_ITEM_ID);

    /// <summary>
    /// Null means that the purchase succeeded; otherwise the reason is returned.
    /// </summary>
    PurchaseFailureReason? Buy(IAPBase item, int quantity = 1) => home.Get<PurchaseService>().TryPurchase(item, quantity);

    /// <summary>
    /// Looks among the goods sold for the game's own currency first, then among those of the store.
    /// An unknown id gives null in spite of the exclamation mark.
    /// </summary>
    IAPBase Item(string id) => (IAPBase?)home.Get<NonFiatIAPBroker>().TryGetIAP(id) ?? home.Get<IAPBroker>().TryGetIAP(id)!;

    /// <summary>
    /// The amounts spent are reset as well, so that the balances are exactly what is passed in and
    /// tests can compare them with plain numbers.
    /// </summary>
    void Give(int diamonds, int gold) =>
        (Player.data.diamonds, Player.data.diamondsSpent, Player.data.gold, Player.data.goldSpent) = (diamonds, 0, gold, 0);

    /// <summary>
    /// Put into a string, because the lists belong to the live player: a reference kept from before
    /// would show the later state on both sides.
    /// </summary>
    string Read() => $"{Player.diamonds} {Player.gold} {Player.data.purchasesCounter.inapp} {Player.data.purchasesCounter.fiat} "
        + string.Join(',', Player.data.shopItemInstanceDatas.Select(item => item.limitPurchaseCount)) + string.Join(',', Player.data.consumableItems.Select(item => item.itemAmount));
}
