/*
 * Tests the card deck event: turning cards for coins, the prizes and their hidden order, and the
 * shop that sells the coins. The deck is built by hand with 24 prizes, and the tests pass it to
 * the manager directly. The shop instead looks for a deck in the player's data, so tests that buy
 * coins successfully call LetDeckEnd first to put it there. The household holds player, clock and
 * services, and is created anew for each test.
 */
using Game.LiveEvents;
using Game.LiveEvents.DeckOfFate;
using Game.Missions;
using Game.Players;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Shop;
using Infrastructure.Clocks;
using Tests.Players;
using Xunit;

namespace Tests.LiveEvents;

public sealed class DeckOfFateTests : IDisposable
{
    const int Cards = 24, Cost = 100;

    readonly Household home = GrownPlayer.AtHome(30);
    readonly LiveEventData deck;

    /// <summary>
    /// Tier n holds n diamonds, so the amount of a prize tells which tier it came from. The deck
    /// began yesterday and runs for three more days.
    /// </summary>
    public DeckOfFateTests() => deck = new()
    {
        id = "deck",
        missionType = MissionType.TrainAndSummonDeck,
        type = SideQuestType.Event,
        startTime = home.Clock.Now.AddDays(-1).toRoundedTimestamp(),
        endTime = home.Clock.Now.AddDays(3).toRoundedTimestamp(),
        personalTiers = [.. Enumerable.Range(1, Cards).Select(card => new MissionGoal { rewards = [new(RewardType.diamond, card)] })],
    };

    IDeckCardRewardManager Manager => home.Get<IDeckCardRewardManager>();

    public void Dispose() => home.Dispose();

    /// <summary>
    /// Buys the first offer of the deck shop; null means that the purchase succeeded.
    /// </summary>
    PurchaseFailureReason? BuyCoins() => home.Get<PurchaseService>().TryPurchase(
        home.Get<NonFiatIAPBroker>().RegisterOrUpdateInstance(home.Player.GetOrCreateShopItemInstanceData(home.Get<DeckShopDataObject>().items[0], home.Clock)));

    /// Ends the deck. Its cards can still be turned for a day.
    void LetDeckEnd()
    {
        deck.endTime = home.Clock.Now.AddHours(-1).toRoundedTimestamp();
        // Both the event and its progress are stored, as the player would have them after taking
        // part.
        home.Player.data.liveEventsData.Add(deck);
        home.Player.data.liveEventsProgress.Add(new(deck));
    }

    [Fact]
    public void Each_prize_lies_on_one_card_and_four_barrels_come_on_top()
    {
        // Exactly enough for the whole deck: 24 cards at 100 coins are 2400.
        home.Player.SetDeckCurrency("deck", Cards * Cost);
        var (diamonds, barrels) = (home.Player.data.diamonds, new List<int>());
        List<int> drawn = [];
        // Cards are turned from the last to the first, so a prize can't depend on starting at card
        // 0.
        for (var card = Cards - 1; card >= 0; card--)
        {
            var flip = Manager.TryFlipCard(deck, card)!;
            drawn.Add(flip.Reward.amount);
            if (flip.HasMore) barrels.Add(drawn.Count);
            // The card must remember the prize it gave, so that it can be shown again later.
            Assert.Equal(flip.Reward.amount, Manager.GetCollectedRewardAtCardIndex(deck, card)!.amount);
        }
        Assert.Equal(Enumerable.Range(1, Cards), drawn.Order());
        // The line before ignores the order. This one fails if the prizes simply come in the order
        // of their tiers.
        Assert.NotEqual(drawn.Order(), drawn);
        // HasMore marks each sixth turn, counted by turns and not by the index of the card.
        Assert.Equal([6, 12, 18, 24], barrels);
        // The prizes 1 to 24 add up to 300 diamonds, and the extras must not change that sum.
        Assert.Equal(diamonds + drawn.Sum(), home.Player.data.diamonds);
        Assert.Equal(0, home.Player.GetDeckCurrency("deck"));
    }

    [Fact]
    public void When_no_deck_is_left_its_shop_takes_no_diamonds()
    {
        // Plenty of diamonds, so the refusal can only come from the missing deck, which this test
        // doesn't add to the player's data.
        home.Player.data.diamonds = 10_000;
        var diamonds = home.Player.diamonds;
        Assert.Equal(PurchaseFailureReason.ProductUnavailable, BuyCoins());
        Assert.Equal(diamonds, home.Player.diamonds);
    }

    [Fact]
    public void Coins_are_sold_until_the_last_card_is_turned()
    {
        home.Player.data.diamonds = 10_000;
        LetDeckEnd();
        Assert.Null(BuyCoins());
        // Marks all 24 cards as collected without turning them. The same purchase that just
        // succeeded must now be refused.
        home.Player.data.GetDeckSaveData("deck").cardsCollected = Cards;
        Assert.Equal(PurchaseFailureReason.ProductUnavailable, BuyCoins());
    }

    [Fact]
    public void The_store_may_sell_coins_too()
    {
        home.Player.data.diamonds = 10_000;
        LetDeckEnd();
        DeckShopDataObject shop = new()
        {
            items = [new() { config = new()
            {
                uniqueId = "deck.sack",
                bundleId = "client.deck.sack.5",
                currency = PurchaseCurrency.Fiat,
                rewards = [new(RewardType.item, 700, ConsumableItemSystem.ITEM_ID_DECK_CURRENCY)],
            } }],
        };
        // The catalogue is built from the same shop data as the dialog, so that it can find the
        // sack by its bundleId.
        ShopProductCatalogue store = new(home.Get<ShopLayoutData>(), shop);
        var sack = new DeckShopDialogViewModel(shop, home.Get<NonFiatIAPBroker>(), store, home.Get<ILocalPlayerProvider>(), home.Clock)
            .CreateShopItems().Single().Purchasable;
        var diamonds = home.Player.diamonds;

        Assert.Null(home.Get<PurchaseService>().TryPurchase(sack));

        // Although the offer is marked as Fiat, its price is taken from the diamonds, in the
        // amount named by the catalogue.
        Assert.Equal(diamonds - store.Find("client.deck.sack.5")!.LocalizedPrice, home.Player.diamonds);
        Assert.Equal(700, home.Player.GetDeckCurrency("deck"));
    }

    [Fact]
    public void A_card_turns_once_for_its_price_and_only_while_the_event_runs()
    {
        // 250 coins pay for two cards. Card 3 leaves 150, trying it again costs nothing, card 4
        // leaves 50, and that is too little for card 5.
        home.Player.SetDeckCurrency("deck", 2 * Cost + 50);
        Assert.Equal(2, Manager.GetUnclaimedRewards(deck));
        Assert.NotNull(Manager.TryFlipCard(deck, 3));
        Assert.Null(Manager.TryFlipCard(deck, 3));
        Assert.NotNull(Manager.TryFlipCard(deck, 4));
        Assert.Null(Manager.TryFlipCard(deck, 5));                // too expensive
        Assert.Equal(50, home.Player.GetDeckCurrency("deck"));

        home.Player.SetDeckCurrency("deck", Cost);
        // The coins would do for one card, so only the start in an hour can be the reason for the
        // refusal. A refused turn must not take coins.
        deck.startTime = home.Clock.Now.AddHours(1).toRoundedTimestamp();
        Assert.Null(Manager.TryFlipCard(deck, 5));
        Assert.Equal(Cost, home.Player.GetDeckCurrency("deck"));
    }

    /// Badges are updated by changes of the coins.
    [Fact]
    public void With_the_last_card_no_more_can_be_turned_however_many_coins_are_left()
    {
        // No valid count, so the test fails if the event is never raised.
        var left = -1;
        home.Player.SetDeckCurrency("deck", (Cards + 5) * Cost);
        // Runs in the middle of a turn, when the coins change. After the last card 500 coins are
        // left, enough for five more, yet the count must be 0. The card must therefore be recorded
        // before the change of coins is announced.
        home.Player.onDeckCurrencyChanged += _ => left = Manager.GetUnclaimedRewards(deck);
        for (var card = 0; card < Cards; card++) Manager.TryFlipCard(deck, card);
        Assert.Equal(0, left);
    }

    [Fact]
    public void A_card_brings_its_prize_even_if_somebody_who_hears_of_it_fails()
    {
        home.Player.SetDeckCurrency("deck", Cost);
        var diamonds = home.Player.data.diamonds;
        // The exception of a listener must not escape from TryFlipCard or leave the turn half
        // done: the price is paid and the prize is given.
        Manager.OnCardCollected += _ => throw new InvalidOperationException("Broken on purpose");
        var prize = Manager.TryFlipCard(deck, 0)!.Reward.amount;
        Assert.Equal(diamonds + prize, home.Player.data.diamonds);
        Assert.Equal(0, home.Player.GetDeckCurrency("deck"));
    }

    [Fact]
    public void The_order_of_a_deck_outlives_the_game()
    {
        home.Player.SetDeckCurrency("deck", Cards * Cost);
        Manager.TryFlipCard(deck, 0);
        // The next prize is fixed before a card is chosen: it depends on how many were turned, not
        // on which. So card 9 must bring it after the restart, which only works if the order was
        // saved.
        var next = Manager.GetCurrentReward(deck)!.amount;
        using var later = home.Restart();
        Assert.Equal(next, later.Get<IDeckCardRewardManager>().TryFlipCard(deck, 9)!.Reward.amount);
    }

    /// <summary>
    /// A theme without its own look falls back to a star and "points", as 77 does. The deck keeps
    /// the word "coins" under any of these themes, and only its icon follows the theme.
    /// </summary>
    [Theory]
    [InlineData(MissionType.SummonHeroesEvent, LiveEventCustomAppearance.Halloween, "pumpkin", "12 pumpkins")]
    [InlineData(MissionType.SummonHeroesEvent, (LiveEventCustomAppearance)77, "star", "12 points")]
    [InlineData(MissionType.TrainAndSummonDeck, LiveEventCustomAppearance.Halloween, "coin-pumpkin", "12 coins")]
    public void Points_look_like_their_theme_or_as_usual(MissionType kind, LiveEventCustomAppearance theme, string icon, string text)
    {
        var appearances = home.Get<ILiveEventCustomAppearanceDataProvider>();
        var data = new LiveEventData { missionType = kind, customAppearance = theme };
        Assert.Equal((icon, text), (appearances.GetPointsIcon(data), appearances.GetPointsCountString(data, 12)));
    }
}
