/*
 * Runs the real OfferPopupCoordinator and OfferGiftsManager on a Household, with SampleOffers as
 * the source of panels and Screen recording what would be displayed. In the popup tests Prepare
 * chooses a candidate and TryShow then presents it, so Screen.Shown tells which offer came. Offers
 * for a missing resource take another way in, TryShowInPlaceOf. Tests move time by setting
 * home.Clock.Now instead of waiting. The gift test refreshes the offers after each step of the
 * clock before it looks for a panel with a gift.
 */
using Game.Cloud;
using Game.Offers;
using Game.Offers.Panels;
using Game.Players;
using Game.Rewards;
using Game.Rewards.Items;
using Infrastructure.Signals;
using Tests.Players;
using Tests.Saves;
using Tests.Shop;
using Xunit;

namespace Tests.Offers;

/// Tests for offers that are shown automatically: popups, the offer button at home, and free rewards.
public sealed class OfferPopupTests : IDisposable
{
    /// <summary>
    /// The test runner creates a new instance of the class for each test, so no popup history or
    /// gift state passes from one test to the next.
    /// </summary>
    readonly Household home = new(new FakeDisk(), content: RealContent.Tables);

    public void Dispose() => home.Dispose();

    [Fact]
    public void An_offer_of_the_games_own_comes_once_and_others_only_now_and_then()
    {
        var offers = new SampleOffers(
            new SampleOffer("own"), new SampleOffer("online") { IsBackendOffer = true }, new SampleOffer("next") { IsBackendOffer = true }, new SampleOffer("quiet") { AllowedToPopup = false },
            new SampleOffer("over") { IsExpired = true });
        var screen = new Screen(home.Get<IProjectContextSignalBus>());
        using var popups = home.Create<OfferPopupCoordinator>(offers, screen);
        popups.Initialize();
        // Backend offers have to wait 120 seconds after SessionStartTime. "own" isn't one of them,
        // so it comes at once, while the second Come still finds nothing.
        popups.SetPopupIntervalSeconds(loginToFirstPopupIntervalSeconds: 120, secondsBetweenPopups: 0);
        home.Player.SessionStartTime = home.Clock.Now;

        Assert.Equal("own -", $"{Come()} {Come()}");
        home.Clock.Now = home.Clock.Now.AddMinutes(3);
        Assert.Equal("-", Come());                                  // only one per start of the game
        popups.SetPopupIntervalSeconds(120, 60);
        // Of the two backend offers one comes now, and the other is refused until 60 seconds have
        // passed. Which of them is first is left open, hence the sorting below.
        var (first, early) = (Come(), Come());
        home.Clock.Now = home.Clock.Now.AddMinutes(1);
        Assert.Equal("next online -", $"{string.Join(' ', new[] { first, Come() }.Order())} {early}");
        // 3 + 1 + 27 minutes make 31 since "own" was shown, just past the half hour.
        home.Clock.Now = home.Clock.Now.AddMinutes(27);
        Assert.Equal("own", Come());                                // half an hour after it was seen

        string Come()
        {
            popups.Prepare();
            return popups.TryShow() ? screen.Shown! : "-";
        }
    }

    [Fact]
    public void What_was_bought_while_its_popup_waited_is_offered_no_more()
    {
        var offers = new SampleOffers(new SampleOffer("own"));
        var screen = new Screen(home.Get<IProjectContextSignalBus>());
        using var popups = home.Create<OfferPopupCoordinator>(offers, screen);
        popups.Prepare();
        offers.AllOfferPanelViewModels = [];
        // The second Prepare has to drop the candidate chosen by the first, since its panel has
        // left the list.
        popups.Prepare();
        Assert.False(popups.TryShow());
    }

    [Fact]
    public void Who_runs_out_of_teeth_sees_once_that_they_are_on_offer()
    {
        using var day7 = GrownPlayer.AtHome(7);
        var screen = new Screen(day7.Get<IProjectContextSignalBus>());
        using var popups = day7.Create<OfferPopupCoordinator>(screen);
        popups.Initialize();
        var last = new InventoryItemDepletedSignal(RewardType.item, PurchaseableItemTypes.DragonSkillCurrency, 1030);
        // Asking alone shows nothing: the coordinator must have heard the depletion signal on the
        // bus first. One signal is good for one popup.
        popups.TryShowInPlaceOf(MissingResource.From(last));
        Assert.Null(screen.Shown);
        day7.Get<IProjectContextSignalBus>().Fire(last);
        popups.TryShowInPlaceOf(MissingResource.From(last));
        Assert.StartsWith("offer.outof.tooth.epic_", screen.Shown);
        screen.Shown = null;
        popups.TryShowInPlaceOf(MissingResource.From(last));
        Assert.Null(screen.Shown);
    }

    [Fact]
    public void Three_gifts_a_day_lie_on_the_offers_and_never_on_the_first()
    {
        // The panels share the player's own gift record, so a gift collected on one counts for
        // them all. Panel 0 is the promoted one, which must stay without a gift.
        SampleOffer[] panels = [.. Enumerable.Range(0, 5).Select(index => new SampleOffer($"{index}") { IsBackendOffer = true, IsPromoted = index == 0, Gifts = home.Player.data.OfferGiftsData })];
        var offers = new SampleOffers(panels);
        using var gifts = home.Create<OfferGiftsManager>(offers, new GiftsAllowed());
        gifts.Initialize();
        var (found, minutes) = (0, new List<int>());
        for (var minute = 0; minute < 60 * 36; minute += 30)
        {
            _ = offers.Refresh(null, default);
            // SingleOrDefault throws when two panels have a gift at the same time, so this also
            // checks that there is at most one.
            if (panels.SingleOrDefault(panel => ((IBaseOfferPanelViewModel)panel).HasActiveGift) is { } lucky)
            {
                Assert.NotEqual("0", lucky.Id);
                Assert.NotNull(gifts.TryCollectGift(lucky));
                Assert.Null(gifts.TryCollectGift(lucky));
                minutes.Add(minute);
                found++;
            }
            home.Clock.Now = home.Clock.Now.AddMinutes(30);
        }
        // The gaps are 60 and 180 minutes, and the second three repeat them from minute 720. The
        // loop ends after 72 steps, at minute 2160.
        Assert.Equal("0 60 240 720 780 960", string.Join(' ', minutes));

        // on the next day, with the clock set back and corrected, then set far ahead and corrected
        Assert.Equal("yes no no yes no yes", string.Join(' ', new[] { 0, -1, 1, 400, -400, 1 }.Select(LooksAfter)));

        // Days add up from call to call: the clock stands at 0, -1, 0, 400, 0 and 1 days from the
        // start. Back at 0 the gift is already taken, and the one collected at 400 must not block
        // day 1.
        string LooksAfter(int days)
        {
            home.Clock.Now = home.Clock.Now.AddDays(days);
            _ = offers.Refresh(null, default);
            if (panels.SingleOrDefault(panel => ((IBaseOfferPanelViewModel)panel).HasActiveGift) is not { } lucky) return "no";
            home.Player.data.OfferGiftsData.currentGiftIntervalIndex = 2;       // the last one of the day
            gifts.TryCollectGift(lucky);
            return "yes";
        }
    }

    sealed class GiftsAllowed : IABTests
    {
        public bool ShouldAllowAds => false;
        public bool ShouldAllowCommunityMessage => false;
        public bool ShouldAllowSurveyMessage => false;
        public bool ShouldAllowFreeGiftsOnOffers => true;
        public bool ShouldAskForUserConsent => false;
    }

    sealed class Screen(IProjectContextSignalBus signals) : IOfferScreenUIController
    {
        public string? Shown { get; set; }

        public Task ShowOffer(IBaseOfferPanelViewModel offerViewModel, bool shouldWaitForEmptyScreenStack, bool isPromotedOffer, CancellationToken token)
        {
            Shown = offerViewModel.Id;
            // Without this signal nothing on the bus would learn that a popup was shown, because
            // no real screen is there to say so.
            signals.TryFire(new OfferPopupShownSignal(offerViewModel, isPromotedOffer));
            return Task.CompletedTask;
        }
    }
}
