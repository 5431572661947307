/*
 * Sends events about offers to analytics, from display to purchase, through extension methods on
 * the analytics manager. Offer.ActivateIAP calls ReportOfferPurchased, which sends up to three
 * events for one purchase. Layout and Chosen build the additional parameters.
 */
using Game.Analytics;
using Game.Wording;

namespace Game.Offers;

public static class OfferAnalytics
{
    extension(IAnalyticsManager analytics)
    {
        public void ReportOfferOnScreen(string analyticsId, string? layout, string? groupName, string? background) => analytics.Report("OfferOnScreen",
            ("OfferId", analyticsId), ("OfferLayout?", layout), ("OfferGroup?", groupName), ("OfferBackground?", background));

        public void ReportOfferPopup(string productId) => analytics.Report("OfferPopup", ("ProductId", productId));

        public void ReportPackBuilderPurchaseClicked(string offerId, IReadOnlyList<PackBuilderRewardsGroup> groups) =>
            analytics.Report("PackBuilderOfferPurchaseStart", [("OfferId", offerId), .. Chosen(groups)]);

        /// Reports the purchase of an offer to analytics. Free offers aren't reported.
        public void ReportOfferPurchased(string offerId, OfferData? offer = null)
        {
            // Without offer data the purchase is still reported, but with no layout or chosen
            // rewards.
            if (offer is { IsFree: true }) return;
            analytics.Report("OfferPurchased", [("OfferId", offerId), ("isDelayed", false), .. Layout(offer)]);
            if (offerId == GameConsts.Shop.Offers.OFFER_STARTER_ID) analytics.Report("OfferStarterPurchased");
            // The list pattern needs at least one group, so a null or empty list sends no event.
            if (offer?.packBuilderData?.RewardsGroups is [_, ..] groups)
                analytics.Report("PackBuilderOfferPurchased", [("OfferId", offerId), .. Chosen(groups)]);
        }
    }

    /// <summary>
    /// A null layout adds no parameters. An empty array still adds all three, with the default type
    /// and a null background.
    /// </summary>
    internal static (string, object?)[] Layout(OfferData? offer) => offer?.layout is not { } layout ? [] :
    [
        ("OfferLayout", layout.FirstOrDefault()?.type is { Length: > 0 } type ? type : GameConsts.Shop.Offers.DEFAULT_LAYOUT_TYPE),
        ("OfferBackground?", layout.FirstOrDefault()?.background),
        ("offerGroup?", offer.groupName),
    ];

    /// <summary>
    /// Numbers start at 1, so the first group becomes "SelectedReward 1". A group without a
    /// selection is sent as "Unknown".
    /// </summary>
    static IEnumerable<(string, object?)> Chosen(IEnumerable<PackBuilderRewardsGroup> groups) =>
        groups.Select((group, index) => ($"SelectedReward {index + 1}", (object?)(group.TryGetSelectedReward()?.ToString() ?? "Unknown")));
}
