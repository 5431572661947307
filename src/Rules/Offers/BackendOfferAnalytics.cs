/*
 * Reports to analytics which offers a player receives, clicks and collects gifts from. The reports
 * of received offers first pass through IsNew, which both checks and records the id in the
 * player's data, so it must be called just once per report.
 */
using Game.Analytics;
using Game.Offers.Panels;
using Game.Players;
using Game.Rewards;
using Game.Wording;

namespace Game.Offers;

public static class BackendOfferAnalytics
{
    const int MaxRemembered = 21;

    extension(IAnalyticsManager analytics)
    {
        public void UpdateUserCoreSegment(string userCoreSegment) => analytics.UpdateUserProperty("CurrCoreSegment", userCoreSegment);

        public void ReportOfferReceived(IPlayer? player, BackendOfferDTO offer)
        {
            if (!IsNew(player, offer.analyticsId)) return;
            // A missing layout and an empty layout type are both reported as the default type.
            analytics.Report("OfferReceived",
                ("ProductId", offer.analyticsId),
                ("OfferLayout", offer.layout?.type is { Length: > 0 } type ? type : GameConsts.Shop.Offers.DEFAULT_LAYOUT_TYPE),
                ("OfferBackground?", offer.layout?.background), ("offerGroup?", offer.groupName));
        }

        public void ReportOfferReceived(IPlayer? player, Offer offer)
        {
            if (IsNew(player, offer.AnalyticsIdWithFallback))
                analytics.Report("OfferReceived", [("OfferId", offer.AnalyticsIdWithFallback), .. OfferAnalytics.Layout(offer.Data)]);
        }

        // BackendOfferService calls this again when a composite offer that couldn't start is sent
        // once more; the remembered id then prevents a second report.
        public void ReportCompositeOfferReceived(IPlayer? player, string offerId, string? backgroundName)
        {
            if (IsNew(player, offerId)) analytics.Report("OfferReceived", ("OfferId", offerId), ("OfferBackground", backgroundName));
        }

        public void ReportOfferBubbleClicked(IBaseOfferPanelViewModel offer)
            => analytics.Report("OfferBubbleClicked", ("ProductId", offer.AnalyticsId), ("IsPromoted", offer.IsPromoted));

        public void ReportOfferFreeGiftCollected(string offerId, PlayerReward giftedReward, int dailyGiftIndex) =>
            analytics.Report("OfferFreeGiftCollected", ("OfferId", offerId), ("GiftedReward", giftedReward.ToString()), ("DailyGiftIndex", dailyGiftIndex));
    }

    /// True if the offer hasn't been reported to analytics yet. Only the latest reports are remembered.
    static bool IsNew(IPlayer? player, string analyticsId)
    {
        // Without a player there is no list to remember the id in, so the offer counts as new each
        // time.
        if (player is null) return true;
        var reported = player.data.reportedOffers ??= [];
        if (reported.Contains(analyticsId)) return false;
        // New ids are appended, so index 0 holds the oldest. With 21 ids stored, the next new one
        // pushes out the first, which would be reported again if it were received later.
        if (reported.Count >= MaxRemembered) reported.RemoveAt(0);
        reported.Add(analyticsId);
        return true;
    }
}
