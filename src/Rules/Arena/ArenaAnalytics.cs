/*
 * Turns arena happenings into analytics calls with fixed names and parameter keys. One-time
 * happenings go through Report as events, while the current trophies and tier are kept as user
 * properties, which later calls overwrite. Tiers are sent as the names of their enum members, so
 * renaming a member changes the reported values.
 */
using Game.Analytics;

namespace Game.Arena;

public static class ArenaAnalytics
{
    /// <summary>
    /// A text that can stand in for a cycle id where the parameter is a string.
    /// </summary>
    public const string NO_CYCLE = "cycle-was-null";

    extension(IAnalyticsManager analytics)
    {
        // The flag alone picks the event name, "ArenaTierUp" or "ArenaTierDown"; the two tiers
        // aren't compared.
        public void ReportTierChange(TierType fromTier, TierType toTier, bool isPromotion) =>
            analytics.Report($"ArenaTier{(isPromotion ? "Up" : "Down")}", ("FromTier", $"{fromTier}"), ("ToTier", $"{toTier}"));

        public void ReportArenaBarrelCollected(
            TierType tier, string barrelType, int milestoneHumanReadableIndex, int numOfVictories, bool isFinalMilestone, string cycleId) =>
            analytics.Report("CollectArenaBarrel", ("Tier", $"{tier}"), ("BarrelType", barrelType), ("NumOfVictories", numOfVictories),
                ("Milestone", milestoneHumanReadableIndex), ("FinalMilestone", isFinalMilestone), ("CycleId", cycleId));

        public void ReportArenaChestCollected(TierType tier, string chestType, int cycleId) =>
            analytics.Report("CollectArenaChest", ("Tier", $"{tier}"), ("ChestType", chestType), ("CycleId", cycleId));

        /// Reports that the player has requested new opponents in the arena. refreshCost is "Diamonds" or "Free".
        public void ReportRuzoriRefresh(string refreshCost, int timeLeftMinutes, int enemiesLeft, string cycleId) =>
            analytics.Report("ArenaRefresh", ("RefreshCost", refreshCost), ("TimeLeft", timeLeftMinutes), ("EnemiesLeft", enemiesLeft), ("CycleId", cycleId));

        // Here the caller's name is the event itself, whereas ReportArenaErrorAlertShown uses a
        // fixed event and passes that name as a parameter.
        public void ReportArenaError(string analyticsEventName, int errorCode) => analytics.Report(analyticsEventName, ("ErrorCode", errorCode));

        public void ReportArenaErrorAlertShown(string arenaName, string analyticsEventName, int errorCode) =>
            analytics.Report("ArenaErrorAlertShown", ("Arena", arenaName), ("SourceEvent", analyticsEventName), ("ErrorCode", errorCode));

        public void UpdateRuzoriTrophies(int amount) => analytics.UpdateUserProperty("CurrArenaTrophies", amount);
        public void UpdateRuzoriTiers(TierType tierType) => analytics.UpdateUserProperty("CurrArenaTier", $"{tierType}");
        public void UpdateTowersArenaTrophies(int amount) => analytics.UpdateUserProperty("CurrTowersArenaTrophies", amount);
    }
}
