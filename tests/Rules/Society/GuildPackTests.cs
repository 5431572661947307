/*
 * Checks two packs of the guild shop: one that is paid only after the server's answer, and one of
 * coins that can be bought offline and is reported later. InAGuild prepares a device with 500
 * diamonds, and Pack fetches the first of the two offers. Unfinished work waits in pendingIAPs or
 * unreportedGuildPacks, so the tests look at these lists as well as at the balances.
 */
using Game.Guilds;
using Game.Guilds.GuildShop;
using Game.Offers;
using Game.Players;
using Game.Shop;
using Game.Wording;
using Infrastructure.Wiring;
using Tests.Cloud;
using Xunit;

namespace Tests.Society;

/// Tests for packs that contain a reward for each guild member. They are paid once the server has confirmed them, and only once.
public sealed class GuildPackTests
{
    [Theory]
    [InlineData(true, 200, 300, 500)]
    [InlineData(false, 0, 500, 0)]
    public void The_pack_for_diamonds_is_paid_when_there_are_mates(bool hasGuild, int price, int diamondsLeft, int coins)
    {
        using var sky = new Sky();
        var device = InAGuild(sky, hasGuild);
        Assert.Equal((hasGuild, false), device.Run(() => device.Get<IGuildShopDiamondPurchaseController>().PurchaseAsync(Pack(device), CancellationToken.None)));
        device.Pass();
        Assert.Equal((diamondsLeft, coins), (device.Player!.diamonds, device.Player.GuildCoins));
        Assert.Equal(500 - price, device.Player.diamonds);
        Assert.Empty(device.Data.pendingIAPs ?? []);
        // All is true when the pack is missing from the panel: a pack that was bought disappears,
        // while a refused one is still offered.
        Assert.Equal(hasGuild, device.Get<IGuildShopManager>().OfferPanelViewModels.All(offer => offer.Id != GameConsts.GuildShop.DIAMOND_PACK_OFFER_ID));
    }

    [Fact]
    public void Whoever_is_refused_a_pack_is_told()
    {
        using var sky = new Sky();
        var (device, told) = (InAGuild(sky, hasGuild: false), new Told());
        // The controller is created with the test's own dialogs, so that the calls to them can be
        // counted.
        var buying = device.Get<Container>().Create<GuildShopDiamondPurchaseController>(told);
        device.Run(() => buying.PurchaseAsync(Pack(device), CancellationToken.None));
        Assert.Equal((0, 1), (told.Delayed, told.Declined));
    }

    [Fact]
    public void A_game_that_was_killed_on_the_way_finishes_at_its_next_start_by_letter()
    {
        using var sky = new Sky();
        var device = InAGuild(sky, hasGuild: true);
        device.Line.IsSilent = true;
        // The purchase is begun without waiting for its end, because the silent line gives no
        // answer. One frame later it is pending and the 500 diamonds are untouched.
        _ = device.Begin(() => device.Get<IGuildShopDiamondPurchaseController>().PurchaseAsync(Pack(device), CancellationToken.None));
        device.Frames(1);
        Assert.Equal((500, 1), (device.Player!.diamonds, device.Data.pendingIAPs!.Count));
        device.Kill();
        device.Start().Pass(30);
        Assert.Equal((300, 0), (device.Player!.diamonds, device.Player.GuildCoins));
        Assert.Single(device.Data.msgCache, message => message.key!.StartsWith("guildshop.diamond_pack"));
        // The second restart shows that the purchase is finished only once: a repeated payment
        // would leave 100 diamonds instead of 300.
        device.Kill();
        device.Start().Pass(30);
        Assert.Equal(300, device.Player!.diamonds);
    }

    [Fact]
    public void Mates_hear_of_a_pack_of_coins_as_soon_as_the_server_is_back()
    {
        using var sky = new Sky();
        var device = InAGuild(sky, hasGuild: true);
        device.GoOnline(false).Do(() =>
        {
            // The pack of coins costs 800 diamonds, more than the 500 that InAGuild gives.
            device.Data.diamonds = 800;
            Assert.Null(device.Get<PurchaseService>().TryPurchase(device.Get<IAPBroker>().TryGetIAP(GameConsts.GuildShop.DAILY_PACK_ID)!));
        }).Pass();
        Assert.Single(device.Data.unreportedGuildPacks!);
        device.GoOnline(true).Pass();
        Assert.Empty(device.Data.unreportedGuildPacks!);
    }

    sealed class Told : IGuildShopPurchaseDialogs
    {
        public int Delayed { get; private set; }
        public int Declined { get; private set; }

        public void ReportDelayed() => Delayed++;
        public void ReportDeclined() => Declined++;
    }

    static Offer Pack(Device device) => (Offer)device.Get<IAPBroker>().TryGetIAP(GameConsts.GuildShop.DIAMOND_PACK_OFFER_ID)!;

    static Device InAGuild(Sky sky, bool hasGuild)
    {
        var device = sky.Playing(isWhole: true);
        var guilds = device.Get<IGuildBackendServices>();
        if (hasGuild) Assert.True(device.Run(() => guilds.JoinGuild(device.Run(() => guilds.GetGuildsForUser(GuildJoinType.Open)).Value[0].guildId!)).IsOk);
        // The balance is overwritten and not increased, so prices can be checked against exactly
        // 500.
        device.Do(() => device.Data.diamonds = 500).Play().Pass();
        return device;
    }
}
