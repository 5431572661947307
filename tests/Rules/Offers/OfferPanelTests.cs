/*
 * Checks what offer panels show and allow: which parts can be bought, texts, heights, the figure,
 * the scenery and the effect of a tap. Bargains builds each panel from made-up goods, and the test
 * then acts on it through its view model. Purchases are made with ActivateIAP on the offer itself,
 * not through the purchase service, so the tests see how a panel reacts to a sale without going
 * through a shop. The panel reads its state from its offer, which is why it is asked again after
 * each purchase.
 */
using Game.Ads;
using Game.Characters;
using Game.Offers;
using Game.Offers.Panels;
using Game.Rewards;
using Game.Shop;
using Tests.Ads;
using Tests.Infrastructure;
using Tests.Players;
using Tests.Saves;
using Xunit;
using static Game.Offers.CompositeOfferType;

namespace Tests.Offers;

/// <summary>
/// xUnit creates the class anew for each case, so every one starts with a new player on an empty
/// disk.
/// </summary>
public sealed class OfferPanelTests : IDisposable
{
    readonly Household home = new(new FakeDisk(), content: RealContent.Tables);
    readonly Bargains bargains;

    /// <summary>
    /// Set here because a field initializer can't use another field of the instance, and the
    /// bargains need the services of home.
    /// </summary>
    public OfferPanelTests() => bargains = new(home.Get<IAPBroker>(), home.Get<IOfferPanelLayoutViewModelFactory>(), home.Clock);

    public void Dispose() => home.Dispose();

    /// Which of three parts can be bought, after each purchase of the last available one.
    [Theory]
    [InlineData(SideBySideUnlimited, "012 01 0 -")]
    [InlineData(SideBySideBuyOne, "012 -")]
    [InlineData(SideBySideBuyOneOrAll, "012 -")]
    [InlineData(SideBySideBuyChain, "0 1 2 -")]
    [InlineData(StringOffer, "0 1 2 -")]
    [InlineData(StackedUnlimited, "012 01 0 -")]
    [InlineData(StackedBuyOne, "012 -")]
    [InlineData(StackedBuyChain, "0 1 2 -")]
    [InlineData(GridBuyAny, "012 01 0 -")]
    [InlineData(GridBuyChain, "0 1 2 -")]
    public void What_can_be_bought_follows_from_what_was(CompositeOfferType type, string expected)
    {
        var panel = bargains.Composite(type, 1, 1, 1);
        List<string> steps = [];
        do
        {
            // Writes the parts that can be bought as digits, such as "012" for all three, or an
            // empty text when nothing is left, which ends the loop.
            steps.Add(string.Concat(panel.Parts.Index().Where(part => part.Item.IsPurchaseInteractable).Select(part => part.Index)));
            Assert.Equal(steps[^1] != "", panel.IsAnythingPurchasable);
            // Buys the part named by the last digit. After "012" that is part 2, which leaves "01"
            // where parts are sold freely and nothing where one purchase closes the rest.
            if (steps[^1] != "") panel.Parts[steps[^1][^1] - '0'].Offer.ActivateIAP(home.Player);
        }
        while (steps[^1] != "");
        // The last step is the empty one; it is cut off and written as "-", so "0", "1", "2" and
        // "" become "0 1 2 -".
        Assert.Equal(expected, string.Join(' ', steps[..^1]) + " -");
    }

    [Fact]
    public void A_part_that_is_sold_out_still_counts_among_the_goods()
    {
        var panel = bargains.Composite(StackedUnlimited, 1, 2);
        panel.Parts[1].Offer.ActivateIAP(home.Player);
        // The parts hold one and two rewards, so the panel still lists three after the second part
        // is sold.
        Assert.Equal(panel.Parts.SelectMany(part => part.Offer.Rewards), panel.Rewards);
    }

    [Fact]
    public void A_chain_turns_to_the_next_of_its_offers_unless_the_player_looks_back()
    {
        var chain = (StringCompositeOfferViewModel)bargains.Composite(StringOffer, 1, 1, 1);
        chain.Parts[0].Offer.ActivateIAP(home.Player);
        // The first sale moves the view on to part 1, of which none of its single piece is sold
        // yet.
        Assert.Equal((1, "Buy now (0/1)"), (chain.SelectedArrowTab, chain.Current!.BuyButtonTopText));
        // The player may look at part 2 ahead of time, but it stays locked until part 1 is bought.
        chain.SelectedArrowTab = 2;
        Assert.Equal((2, "Buy the previous one first"), (chain.SelectedArrowTab, chain.Current!.BuyButtonTopText));
        chain.Parts[1].Offer.ActivateIAP(home.Player);
        // The player goes back to the first tab, yet after the last part is sold the panel shows
        // tab 2, marked as done.
        chain.SelectedArrowTab = 0;
        chain.Parts[2].Offer.ActivateIAP(home.Player);
        Assert.Equal((2, true), (chain.SelectedArrowTab, chain.IsArrowTabChecked(2)));
    }

    /// <summary>
    /// The numbers after the height are the rewards of each part, so the last grid case has four
    /// parts with one reward each.
    /// </summary>
    [Theory]
    [InlineData(StackedUnlimited, 500, 2, 6)]
    [InlineData(GridBuyAny, 698, 1, 1, 1, 1)]
    [InlineData(SideBySideBuyOneOrAll, 842, 1, 1, 8)]
    [InlineData(StringOffer, 430, 1, 1)]
    public void A_panel_is_as_high_as_its_parts_need(CompositeOfferType type, float expected, params int[] rewards) =>
        Assert.Equal(expected, bargains.Composite(type, rewards).Height);

    /// The filled slots, the selected one, and the next one.
    [Theory]
    [InlineData("", 0, 1)]
    [InlineData("1", 2, 0)]
    [InlineData("12", 0, 0)]
    [InlineData("0", 0, 1)]
    public void A_choice_leads_to_the_next_empty_slot(string filled, int slot, int expected)
    {
        var pack = bargains.PackBuilder(groups: 3, choices: 2);
        // Fills the slots named by the digits with their second choice; the slot under test gets
        // its first choice below.
        foreach (var place in filled) pack.PackBuilderData.RewardsGroups[place - '0'].SelectedRewardIndex = 1;
        pack.OnSlotSelectionChanged(slot);
        pack.OnRewardSelectionChanged(0);
        // The search for an empty slot wraps around: with slot 1 filled and slot 2 chosen now, it
        // goes on to 0. When "12" were filled, slot 0 completes the pack, and the selection stays
        // there.
        Assert.Equal((expected, filled == "12"), (pack.CurrentlySelectedSlot, pack.IsInPurchasableState));
        // The offer gets its rewards only when all three slots are filled; until then it holds
        // none, not the ones chosen so far.
        Assert.Equal(filled == "12" ? 3 : 0, pack.Offer.allRewards.Count);
        Assert.True(pack.Init());
        Assert.True(pack.ShouldShowPreCloseDialog);
    }

    [Theory]
    [InlineData(null)]
    [InlineData("pip")]
    public void Only_whom_its_author_names_stands_on_a_panel(string? invitedId)
    {
        var data = bargains.Data("recruit", "A New Face");
        // A hero among the rewards must not put himself on the panel; just the layout decides
        // that. So aldric is sold here, while pip or nobody is shown.
        data.rewards = [new(RewardType.gold, 500), new(RewardType.hero, 1, RealContent.IdOf("aldric"))];
        if (invitedId is not null) data.layout = [new() { characterId = RealContent.IdOf(invitedId) }];
        // An id of zero or less in the layout means that there is no figure, and the panel then
        // has no avatar at all.
        Assert.Equal(data.Layout.characterId is > 0 and var id ? id : null, bargains.Single(data).CharacterAvatar?.BaseId);
    }

    [Fact]
    public void An_online_offer_without_a_scenery_gets_one_and_is_reported()
    {
        var data = bargains.Data("bare", "Offer");
        data.isBackendOffer = true;
        var (panel, backgrounds) = (bargains.Single(data), home.Get<OfferPanelBackgrounds>());
        // Listens from here on, after the panel is built. The background is asked for twice but
        // reported once, so repeated drawing doesn't flood the reports.
        using var reports = new Reports();
        for (var i = 0; i < 2; i++) Assert.Equal(backgrounds.GetBackgroundByName("Offer_BG_Frost"), backgrounds.Get(panel, "Offer_BG_Frost"));
        Assert.StartsWith("Backend offer 'bare' has no background", Assert.Single(reports.Messages));
    }

    /// The texts on and above the button.
    [Theory]
    [InlineData(5, PurchaseCurrency.Diamonds, 0, OfferDesignation.Shop, "Buy now (0/3)", "")]
    [InlineData(5, PurchaseCurrency.Diamonds, 2, OfferDesignation.Shop, "Buy now (2/3)", "")]
    [InlineData(0, PurchaseCurrency.Diamonds, 0, OfferDesignation.Shop, "", "FREE")]
    [InlineData(0, PurchaseCurrency.Diamonds, 0, OfferDesignation.Popup, "", "To the shop")]
    [InlineData(0, PurchaseCurrency.Diamonds, 1, OfferDesignation.Shop, "", "FREE")]
    [InlineData(0, PurchaseCurrency.RewardedAd, 0, OfferDesignation.Shop, "", "Puppet show")]
    public void A_button_tells_what_a_tap_does(int tier, PurchaseCurrency currency, int bought, OfferDesignation designation, string above, string text)
    {
        var data = bargains.Data("offer", "Offer");
        (data.tier, data.currency) = (tier, currency);
        var panel = bargains.Single(data, designation);
        // Two purchases leave one of the three pieces, so the button still offers a sale and
        // counts "(2/3)".
        for (var i = 0; i < bought; i++) panel.Offer.ActivateIAP(home.Player);
        // A panel shows one of two buttons with separate texts, so the one to compare depends on
        // which is visible.
        Assert.Equal((above, text), (panel.BuyButtonTopText, panel.ShouldShowPurchaseButton ? panel.FreeText : panel.CollectButtonLeftText));
    }

    [Fact]
    public void Nobody_can_press_Watch_while_there_is_nothing_to_watch()
    {
        var data = bargains.Data("offer", "Offer");
        (data.tier, data.currency) = (0, PurchaseCurrency.RewardedAd);
        var waiting = bargains.Single(data);
        // Copies the dependencies with another ads manager. Both panels share one offer, so the
        // difference in their buttons comes from the ads alone.
        var withAds = home.Get<OfferPanelDependencies>() with { AdsManager = new WatchedAds(AdsResult.RewardPlayer) };
        var ready = new OfferPanelViewModel(waiting.Offer, OfferDesignation.Shop, withAds);
        Assert.Equal((false, true), (waiting.IsButtonInteractable, ready.IsButtonInteractable));
    }

    [Theory]
    [InlineData(PurchaseCurrency.Diamonds, 0, true, false, true)]
    [InlineData(PurchaseCurrency.RewardedAd, 0, true, false, true)]
    [InlineData(PurchaseCurrency.Fiat, 1, false, true, false)]
    [InlineData(PurchaseCurrency.Fiat, 2, true, true, false)]
    public void A_popup_sells_what_the_store_has_and_leads_to_the_shop_for_the_rest(PurchaseCurrency currency, int bought, bool closes, bool buys, bool opensShop)
    {
        var data = bargains.Data("server.bundle.5", "Offer");
        data.currency = currency;
        var panel = bargains.Single(data, OfferDesignation.Popup);
        // Three pieces are for sale. After one purchase another leaves the popup open, but after
        // two the next is the last, so the popup closes with it.
        for (var i = 0; i < bought; i++) panel.Offer.ActivateIAP(home.Player);
        // Real money is charged right in the popup, while diamonds and ads close it and lead to
        // the shop.
        Assert.Equal(new(closes, buys, opensShop), panel.GetOfferPopupPurchaseAction(panel.Offer));
    }
}
