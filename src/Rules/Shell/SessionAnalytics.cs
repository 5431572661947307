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
    static readonly (SummonCurrency Currency, string Name)[] counted =
    [
        (COMMON, "DailyBrew"), (UNCOMMON, "KingsBrew"), (PREMIUM, "SupremeBrew"), (VALOR, "ValorBrew"), (DRAGON_COMMON, "DragonEgg"),
        (DRAGON_FEATURED, "FeaturedEggs"), (DRAGON_EASTER, "EasterEggs"), (DRAGON_MAY, "MothersMayEggs"), (DRAGON_SOLAR_TOWER, "SolarTowerEggs"),
        (DRAGON_OASIS, "OasisEggs"), (DRAGON_TAINTED_FALL, "TaintedFallEggs"), (DRAGON_CHRISTMAS_2026, "Christmas2026Eggs"), (HERO_POOL, "HeroPoolBrew"),
    ];

    extension(IAnalyticsManager analytics)
    {
        public void ReportSessionStart(FirebaseStates firebaseState, IPlayer? player) => analytics.Report("SessionStart",
        [
            ("FirebaseState", $"{firebaseState}"),
            .. counted.Select(row => ($"Curr{row.Name}?", (object?)player?.itemAmount(PurchaseableItemTypes.Collectible, row.Currency.ToItemId()))),
            ("CurrBoosterX2?", player?.itemAmount(PurchaseableItemTypes.RewardsBooster, ConsumableItemSystem.ITEM_ID_REWARDS_BOOSTER_2X)),
            ("CurrBoosterX5?", player?.itemAmount(PurchaseableItemTypes.RewardsBooster, ConsumableItemSystem.ITEM_ID_REWARDS_BOOSTER_5X)),
        ]);

        /// Does nothing before the first login.
        public void RefreshUserIDS()
        {
            if (GameFlow.userIdFromPrefs is not GameFlow.LocalUserId and var userId) analytics.SetUserId(userId);
        }

        public void SetLanguageProperties()
            => analytics.UpdateUserProperty("Language", ProjectServicesLocator.TryLocate<ILocalizationManager>()?.CurrentLanguage);

        public void ReportSaveOnQuit(FirebaseStates firebaseState) => analytics.Report("SaveOnQuit", ("FirebaseState", $"{firebaseState}"));
        public void ReportMemoryWarning() => analytics.ReportGenericEvent("MemoryWarning", VududuzStatisticsCollector.ToMemoryWarningDict());

        public void SetPlayerPlayingDays(int days) => analytics.UpdateUserProperty("CurrPlayingDays", days);
    }
}
