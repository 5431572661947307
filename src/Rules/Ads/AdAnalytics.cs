/*
 * Turns what happens to an advertisement into named analytics events, as extension methods on
 * IAnalyticsManager. Each report method maps its arguments to key and value pairs and hands them
 * on at once; nothing is stored here, so the caller has to supply times and results. Events that
 * carry just a placement and an elapsed time share ReportAdStep, and those that identify the
 * advertisement append the fields from Served. Event names and keys are plain strings, so a
 * renamed one still compiles but changes the data sent.
 */
using Game.Analytics;

namespace Game.Ads;

/// Reports to analytics what happens with advertisements, for example that one has started or couldn't be loaded.
public static class AdAnalytics
{
    extension(IAnalyticsManager analytics)
    {
        public void ReportAdClicked(string placement) => analytics.Report("AdClick", ("GameSource", placement));

        // Waterfall and adapter may be null and are passed on as null, not replaced by a text.
        public void ReportAdLoadFailed(string placement, string reason, bool willRetry, string? waterfall, string? adapter) => analytics.Report("AdLoadFailed",
            ("GameSource", placement), ("ad_type", "rewarded_video"), ("Reason", reason),
            ("WillRetry", willRetry), ("Waterfall?", waterfall), ("Adapter?", adapter));

        public void ReportAdMemoryReleaseSlow(int elapsedMs) => analytics.Report("AdMemoryReleaseSlow", ("ElapsedMs", elapsedMs));

        // Served adds three fields to the six listed here, so the event carries nine.
        public void ReportAdStarted(string placement, int elapsedMs, bool lowMemoryDevice, bool memoryReleaseCompleted, int memoryReleaseMs, ServedAd servedAd)
            =>
            analytics.Report("AdStart",
            [
                ("GameSource", placement), ("ad_type", "rewarded_video"), ("ElapsedMs", elapsedMs), ("LowMemoryDevice", lowMemoryDevice),
                ("MemoryReleaseCompleted", memoryReleaseCompleted), ("MemoryReleaseMs", memoryReleaseMs), .. Served(servedAd),
            ]);

        public void ReportAdOpened(string placement, int elapsedMs) => analytics.ReportAdStep("AdOpened", placement, elapsedMs);
        public void ReportAdImpressionRecorded(string placement, int elapsedMs) => analytics.ReportAdStep("AdImpressionRecorded", placement, elapsedMs);

        /// Reports an advertisement's revenue to analytics. Only dollars are counted. `elapsedMs` is the time since the advertisement was started.
        public void ReportAdRevenue(RefinedAdPaidEvent adPaidEvent, int elapsedMs)
        {
            // Case is ignored, so "usd" counts as dollars too.
            var isUsd = string.Equals(adPaidEvent.currencyCode, AdPaidEventArgs.MAX_REVENUE_CURRENCY, StringComparison.OrdinalIgnoreCase);
            // An amount in another currency is sent as 0, not converted, so the event still shows
            // that a payment was reported. 0.25 dollars give PriceUSD 0.25 and MicroUSD 250000.
            analytics.Report("AdRevenue",
                ("GameSource", adPaidEvent.placement), ("MicroUSD", isUsd ? adPaidEvent.valueMicros : 0),
                ("PriceUSD", isUsd ? adPaidEvent.revenue : 0), ("ElapsedMs", elapsedMs),
                ("Network", adPaidEvent.networkName ?? ""), ("RevenuePrecision", adPaidEvent.precision ?? ""));
        }

        // AdPlacement passes -1 as secondsSinceOpen if the service never reported the opening, so
        // averages over this field must leave out negative values.
        public void ReportAdClosed(string placement, int elapsedMs, int watchedSeconds, int secondsSinceOpen) => analytics.Report("AdClosed",
            ("GameSource", placement), ("ElapsedMs", elapsedMs), ("WatchedSeconds", watchedSeconds), ("SecondsSinceOpen", secondsSinceOpen));

        public void ReportAdShowFailed(string placement, string? reason, int elapsedMs) =>
            analytics.Report("AdShowFailed", ("GameSource", placement), ("Reason", reason ?? "unknown"), ("ElapsedMs", elapsedMs));

        public void ReportAdRewarded(string placement, int elapsedMs) => analytics.ReportAdStep("AdRewarded", placement, elapsedMs);
        public void ReportAdDefensiveReward(string placement, int elapsedMs) => analytics.ReportAdStep("AdDefensiveReward", placement, elapsedMs);

        // The result is sent as the name of the enum member, for example "RewardPlayer". Renaming
        // a member of AdsResult therefore changes the reported data.
        public void ReportAdComplete(string placement, AdsResult result, int elapsedMs, int watchedSeconds, bool impressionRecorded, int secondsSinceOpen) =>
            analytics.Report("AdComplete", ("GameSource", placement), ("Result", $"{result}"), ("ElapsedMs", elapsedMs), ("WatchedSeconds", watchedSeconds),
                ("ImpressionRecorded", impressionRecorded), ("SecondsSinceOpen", secondsSinceOpen));

        public void ReportAdStalledShowResolved(string placement, int elapsedMs) => analytics.ReportAdStep("AdStalledShowResolved", placement, elapsedMs);

        /// Reports to analytics an advertisement that ended early. lastStage is "shown", "open" or "impression"; only the last one entitles the player to the
        /// reward.
        public void ReportAdAbandoned(string placement, string lastStage, int ageSeconds, bool rewardWasOwed, ServedAd servedAd)
            => analytics.Report("AdAbandoned",
            [("GameSource", placement), ("LastStage", lastStage), ("AgeSeconds", ageSeconds), ("RewardWasOwed", rewardWasOwed), .. Served(servedAd)]);

        public void ReportAdRewardRecovery(string placement, string result, int ageSeconds, int watchedSeconds) => analytics.Report("AdRewardRecovery",
            ("GameSource", placement), ("Result", result), ("AgeSeconds", ageSeconds), ("WatchedSeconds", watchedSeconds));

        // Gives the simple events the same two keys, so that they can be compared by placement and
        // time.
        void ReportAdStep(string eventName, string placement, int elapsedMs)
            => analytics.Report(eventName, ("GameSource", placement), ("ElapsedMs", elapsedMs));
    }

    static (string, object?)[] Served(ServedAd ad) => [("Network?", ad.network), ("CreativeId?", ad.creativeId), ("DspName?", ad.dspName)];
}
