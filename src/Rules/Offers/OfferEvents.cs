/*
 * Reports that an offer is on screen. Filled turns an empty layout, group or background into null,
 * while the offer's id is sent unchanged.
 */
using Game.Analytics;

namespace Game.Offers;

public static class OfferEvents
{
    extension(IAnalyticsManager analytics)
    {
        public void ReportOfferOnScreen(string analyticsId, string? layout, string? groupName, string? background) => analytics.Report("OfferOnScreen",
            ("OfferId", analyticsId), ("OfferLayout", Filled(layout)), ("OfferGroup", Filled(groupName)), ("OfferBackground", Filled(background)));
    }

    static string? Filled(string? text) => text == "" ? null : text;
}
