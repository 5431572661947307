/*
 * Adds the reports about a session to the analytics manager as extension methods: its start, a
 * save on quitting, memory warnings, and user properties such as the language. The session start
 * takes its summon currencies from reportedCurrencies, which is built once, leaves out three
 * seasonal dragon currencies and those without a LoginName, and puts HERO_POOL last, because false
 * sorts before true.
 */
using Game.Analytics;
using Game.Cloud;
using Game.Players;
using Game.Rewards.Items;
using Game.Summons;
using Infrastructure.Diagnostics;
using Infrastructure.Localization;
using Infrastructure.Wiring;
using static Game.Summons.SummonCurrency;

namespace Game.Shell;

public static class SessionAnalytics
{
    /// The currencies for summons whose amounts are reported to analytics when a session starts.
    static readonly IReadOnlyList<SummonCurrencyInfo> reportedCurrencies =
    [
        .. from one in SummonCurrencyInfo.All
           where one.LoginName != null && one.Currency is not (DRAGON_HALLOWEEN or DRAGON_CHRISTMAS or DRAGON_ICE)
           orderby one.Currency == HERO_POOL, one.Currency
           select one,
    ];

    extension(IAnalyticsManager analytics)
    {
        // Without a player, the entries are still passed on, with null as their amounts, so that a
        // missing player differs from one who owns 0. The cast to object keeps that null.
        public void ReportSessionStart(FirebaseStates firebaseState, IPlayer? player) => analytics.Report("SessionStart",
        [
            ("FirebaseState", $"{firebaseState}"),
            .. reportedCurrencies.Select(one => ($"Curr{one.AnalyticsName}?", (object?)player?.itemAmount(PurchaseableItemTypes.Collectible, one.ItemId))),
            ("CurrBoosterX2?", player?.itemAmount(PurchaseableItemTypes.RewardsBooster, ConsumableItemSystem.ITEM_ID_REWARDS_BOOSTER_2X)),
            ("CurrBoosterX5?", player?.itemAmount(PurchaseableItemTypes.RewardsBooster, ConsumableItemSystem.ITEM_ID_REWARDS_BOOSTER_5X)),
        ]);

        /// Sends the user's id to analytics. Does nothing before the first login.
        public void RefreshUserIDS()
        {
            if (GameFlow.userIdFromPrefs is not GameFlow.LocalUserId and var userId) analytics.SetUserId(userId);
        }

        // Passes null as the language if no localization manager can be located yet.
        public void SetLanguageProperties()
            => analytics.UpdateUserProperty("Language", ProjectServicesLocator.TryLocate<ILocalizationManager>()?.CurrentLanguage);

        public void ReportSaveOnQuit(FirebaseStates firebaseState) => analytics.Report("SaveOnQuit", ("FirebaseState", $"{firebaseState}"));
        // The values come from the statistics collector's shared state, so LowMemoryHandler raises
        // its count before calling this.
        public void ReportMemoryWarning() => analytics.ReportGenericEvent("MemoryWarning", VududuzStatisticsCollector.ToMemoryWarningDict());

        public void SetPlayerPlayingDays(int days) => analytics.UpdateUserProperty("CurrPlayingDays", days);
    }
}
