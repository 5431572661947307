/*
 * Plays through purchases in the shop: free goods, offers, gold for diamonds and rewards for
 * advertisements, and also what lies on the screen stack when the shop or its question is opened
 * again. Each story runs inside Play, which starts a game from a grown save, opens the kingdom and
 * checks for errors at the end. Most stories note an amount first and compare it after the taps.
 */
using Engine.Input;
using Game.Ads;
using Game.Passes;
using Game.Players;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Shop;
using Infrastructure.Clocks;
using Tests.Ads;
using Tests.Players;
using Tests.Screens;
using Xunit;

namespace Tests.Shop;

public sealed class ShopJourneyTests
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_player_takes_the_free_brew_and_its_badge_goes(bool isByKey) => Play((game, player) =>
    {
        var brews = Brews(player);
        game.Tap("Shop").See("Daily deals").Settled().SavePicture("Shop-Arrival");
        Assert.True(SceneSheet.IsOnStage(game.Shown<ShopScreenView>()!.title, game.Host.Stage), "A longer word for the shop fills its place, and would be cut off.");

        // Enter has to do the same as a tap on FREE, so both ways share all the steps and checks
        // that follow.
        if (isByKey) game.Press(Key.Enter);
        else game.Tap("FREE");
        game.Tap("Collect").See("Daily deals").Settled();

        Assert.Equal(brews + 1, Brews(player));
        // One brew uses up the limit, which is what takes the offer of a free one away.
        Assert.True(game.Kingdom.Get<NonFiatIAPBroker>().TryGetIAP("shop.free-daily-brew")!.HasReachedPurchaseLimit);
    });

    [Fact]
    public void The_shop_shows_no_way_back_below_a_dialog_if_it_had_none_before() => Play((game, player) =>
    {
        // The price opens the question above the shop. The shop below must not gain a back button
        // from no longer being the only screen.
        game.Tap("Shop").See("Daily deals").Settled().Tap("5,000").See("Buy now").Settled();
        Assert.False(game.Shown<ShopScreenView>()!.backButton.Object.ActiveSelf);
    });

    [Fact]
    public void The_shelf_is_filled_again_while_the_machine_sleeps() => Play((game, player) =>
    {
        var brews = Brews(player);
        game.Tap("Shop").See("Daily deals").Settled().Tap("FREE").Tap("Collect").See("Daily deals").Settled();

        // The shop stays open while two days pass, so FREE has to return without a new visit. One
        // brew before and one after make the 2 that are expected.
        game.Pass(TimeSpan.FromDays(2));
        game.Settled().Tap("FREE").Tap("Collect");

        Assert.Equal(brews + 2, Brews(player));
    });

    [Fact]
    public void An_offer_that_ends_while_the_trader_asks_costs_nothing() => Play((game, player) =>
    {
        var diamonds = player.diamonds;
        game.Tap("Shop").Tap("Offers").See("A Warm Welcome").Settled().Tap("80").See("Buy now").Settled();

        // The time passes while the question is open, so the offer was valid when it was tapped
        // and has ended when it is confirmed. The refusal must also take the question away, or it
        // could be confirmed again.
        game.Pass(TimeSpan.FromDays(9));
        game.Tap("Buy now").See("This is no longer on sale.").Settled().Tap("OK").Settled().Miss("Buy now");

        Assert.Equal(diamonds, player.diamonds);
    });

    /// <summary>
    /// Ten at 20 diamonds cost 200, so 219 leave 19, and ten times 10,000 gold make 100,000. The 19
    /// that are left are one short of the next single purchase, so the same question then leads on
    /// to the diamonds instead of selling.
    /// </summary>
    [Fact]
    public void Ten_of_a_thing_are_typed_and_a_diamond_short_leads_to_the_diamonds() => Play((game, player) =>
    {
        (player.data.diamonds, player.data.diamondsSpent) = (219, 0);
        var gold = player.gold;
        game.Open(() => game.Kingdom.Get<ShopScreenUIController>().Open(new ShopRequestedSignal(new(ShopSectionLinkType.Gold))));
        game.See("Gold").Settled().Tap("20").See("Buy now").Settled().Tap("Amount").Type("10").Settled().SavePicture("Shop-Ten");

        game.Tap("Buy now").See("Collect").Settled().Tap("Collect").Settled().See("Gold");

        Assert.Equal((19, gold + 100_000), (player.diamonds, player.gold));
        game.Settled().Tap("20").See("Buy now").Settled().Tap("Buy now").Tap("Get now").Miss("Buy now").See("50,000").Settled().SavePicture("Shop-Short");
    });

    /// <summary>
    /// Three packs at 2,000 diamonds each cost 6,000. The 6,500 in the purse cover that, so the
    /// second question comes from the size of the purchase and not from a lack of diamonds.
    /// </summary>
    [Fact]
    public void Whoever_spends_much_is_asked_again_with_all_that_he_gets() => Play((game, player) =>
    {
        (player.data.diamonds, player.data.diamondsSpent) = (6500, 0);
        game.Show(new ShopPurchaseConfirmationDialogViewModel(game.Kingdom.Get<NonFiatIAPBroker>().TryGetIAP("shop.gold-4")!, "Gold"));
        game.See("Buy now").Settled().Tap("Amount").Type("3").Settled().Tap("Buy now").See("Buy 3M Gold for 6,000 diamonds?");
    });

    [Theory]
    [InlineData(AdsResult.RewardPlayer, 200)]
    [InlineData(AdsResult.VideoStopped, 0)]
    public void Only_an_advertisement_that_was_watched_pays(AdsResult result, int gain) => Play((game, player) =>
    {
        var (clock, gold) = (GameClock.Current, player.gold);
        // The item costs nothing but an advertisement, so the result that WatchedAds is given
        // alone decides whether its 100 gold are paid.
        var item = game.Kingdom.Get<NonFiatIAPBroker>().RegisterOrUpdateInstance(new(
            new() { uniqueId = "ad", currency = PurchaseCurrency.RewardedAd, rewardedAdPlacement = "rewardedoffer", rewards = [new(RewardType.gold, 100)] }, clock));
        game.Open(() =>
        {
            var checkout = game.Kingdom.Create<Checkout>(new WatchedAds(result));
            // The same item is chosen twice in a row. A watched advertisement pays 100 each time,
            // which makes 200, and a stopped one pays nothing either time.
            for (var time = 0; time < 2; time++) checkout.Choose(new(item, new(), clock));
            return Task.CompletedTask;
        });
        Assert.Equal(gain, player.gold - gold);
    });

    [Fact]
    public void A_question_that_is_asked_again_from_above_comes_to_the_front() => Play((game, _) =>
    {
        var (shop, nonFiatBroker) = (game.Kingdom.Get<ShopScreenUIController>(), game.Kingdom.Get<NonFiatIAPBroker>());
        game.Show(new ShopPurchaseConfirmationDialogViewModel(nonFiatBroker.TryGetIAP("shop.gold-1")!, "Gold"));
        game.Open(() => shop.Open(new ShopRequestedSignal(new())));
        game.Show(new ShopPurchaseConfirmationDialogViewModel(nonFiatBroker.TryGetIAP("shop.wood-1")!, "Wood"));

        // Two presses of Escape must be enough for one question and one shop. If the second
        // request had put another question on top, or left the question below the shop, something
        // of the two would remain on the stack.
        game.See("Buy now").Press(Key.Escape).Settled().Press(Key.Escape).Settled();
        Assert.DoesNotContain(Enumerable.Range(0, game.Stack.ScreenCount).Select(game.Stack.GetScreenAt), screen => screen is ShopScreenView or ShopPurchaseConfirmationDialogView);
    });

    [Fact]
    public void Whoever_comes_to_the_shop_again_from_above_it_was_led_there_last() => Play((game, _) =>
    {
        var (shop, nonFiatBroker, sources) = (game.Kingdom.Get<ShopScreenUIController>(), game.Kingdom.Get<NonFiatIAPBroker>(), game.Kingdom.Get<BattlePassPurchasePremiumSourceTracker>());
        game.Open(() => shop.Open(new ShopRequestedSignal(new())));
        game.Show(new ShopPurchaseConfirmationDialogViewModel(nonFiatBroker.TryGetIAP("shop.gold-1")!, "Gold"));
        // The marker replaces what the first visit wrote. Only if the second opening writes the
        // source again, although the shop is already on the stack below a question, can it read
        // "Shop" at the end.
        sources[PassType.BattlePass] = "Elsewhere";

        game.Open(() => shop.Open(new ShopRequestedSignal(new())));

        Assert.Equal("Shop", sources[PassType.BattlePass]);
    });

    static int Brews(IPlayer player) => player.itemAmount(PurchaseableItemTypes.Collectible, ConsumableItemSystem.ITEM_ID_COMMON_SUMMON_CURRENCY);

    /// <summary>
    /// Each story gets its own game, so purchases in one can't change the amounts in another.
    /// Errors are checked after the story, so one that disturbed none of its steps still fails the
    /// test.
    /// </summary>
    static void Play(Action<PlayedGame, IPlayer> story)
    {
        using var started = new StartedGame(disk: GrownPlayer.Disk(7));
        var game = started.Game;
        Sample.OpenKingdom(game);
        story(game, started.Player);
        Assert.Empty(game.Host.Errors);
    }
}
