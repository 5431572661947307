/*
 * Turns the player's progress and spending into analytics events and properties. The methods
 * extend IAnalyticsManager, so callers use them like its own members. Currency usage goes through
 * ReportCurrencyUsage and other events through Report, while the Refresh and Update methods only
 * set properties that describe the player's current state.
 */
using Game.Analytics;
using Game.Rewards.Items;
using Infrastructure.Diagnostics;
using Infrastructure.Logging;

namespace Game.Players;

public static class PlayerAnalytics
{
    extension(IAnalyticsManager analytics)
    {
        public void ReportGoldsUsage(string sink, long goldUsed, long goldBalance)
        {
            // A negative balance is not sent as usage, since it would distort the figures. It is
            // reported as an error instead.
            if (goldBalance >= 0)
            {
                analytics.ReportCurrencyUsage("Gold", sink, goldUsed, goldBalance);
                return;
            }
            // Left before the error is logged, so that the balance is already recorded by then.
            BugsnagWrapper.Breadcrumb($"CHEATER Gold balance: {goldBalance}");
            VududuzLogger.LogReportedErrorOnce("CHEATER Gold usage is invalid!", "gold-cheater");
        }

        public void ReportDiamondsUsage(string description, long diamondsUsed, long diamondsBalance)
        {
            // A negative balance is dropped here without an error, unlike for gold.
            if (diamondsBalance >= 0) analytics.ReportCurrencyUsage("Diamonds", description, diamondsUsed, diamondsBalance);
        }

        // The enum member's name becomes the currency's name, so renaming a member changes what is
        // reported.
        public void ReportConsumableCurrencyUsage(string sink, int toSpend, PurchaseableItemTypes currencyIdType, int balance) =>
            analytics.ReportCurrencyUsage($"{currencyIdType}", sink, toSpend, balance);

        // Without details the source is sent in their place.
        public void ReportPlayerGainedXp(int amount, string source, string? sourceDetails) =>
            analytics.Report("PlayerXPEarned", ("Amount", amount), ("GameSource", source), ("SourceDetails", sourceDetails ?? source));

        public void ReportPlayerLevelUp(int level)
        {
            analytics.Report("PlayerLevelUp", ("Level", level));
            analytics.UpdatePlayerLevelProperty(level);
        }

        // Only the level also becomes a user property. The prestige is sent with the event alone.
        public void ReportPlayerPrestigeLevelUp(int prestige, int level)
        {
            analytics.Report("PlayerPrestigeLevelUp", ("Prestige", prestige), ("Level", level));
            analytics.UpdateUserProperty("CurrPrestigeLevel", level);
        }

        public void UpdatePlayerLevelProperty(int level) => analytics.UpdateUserProperty("CurrPlayerLevel", level);
        public void ReportXpBoostState(bool isActive) => analytics.UpdateUserProperty("CurrXPBoost", isActive);
        // An empty name is sent as null, the same as having no season.
        public void RefreshSeasonProperties(string? seasonName) => analytics.UpdateUserProperty("CurrSeason", seasonName == "" ? null : seasonName);

        // The same cap goes out under two names, so a change has to cover both.
        public void RefreshArmyCapSizeProperty(int capSize)
        {
            analytics.SetSuperProperty("CurrArmySizeCap", capSize);
            analytics.SetProfileProperty("PlayerArmySizeCap", capSize);
        }

        public void ReportArmyCapIncrease(int oldCap, int newCap, bool isDiamonds, int cost)
        {
            // Refreshed first, so that the properties hold the new cap when the event is reported.
            analytics.RefreshArmyCapSizeProperty(newCap);
            // Going from 50 to 60 sends a CapExpansion of 10 and a NewCap of 60.
            analytics.Report("ExpandArmySizeCap", ("CapExpansion", newCap - oldCap),
                ("Currency", isDiamonds ? "Diamonds" : "Gold"), ("Cost", cost), ("NewCap", newCap));
        }

        // CurrArmySize counts only AllCharacters. Dragons have properties of their own.
        public void RefreshArmySizeProperty(IPlayer player)
        {
            analytics.UpdateUserProperty("CurrArmySize", player.AllCharacters.Count);
            analytics.SetSuperProperty("CurrDragons", player.AllDragons.Count);
            analytics.SetProfileProperty("PlayerDragons", player.AllDragons.Count);
        }
    }
}
