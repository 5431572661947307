/*
 * Extends IAnalyticsManager with one method for each empire event, so that callers pass typed
 * values and the event and parameter names stay in one place. The three events about building
 * upgrades take their common parameters from CostParameters, and two of them append their own.
 */
using Game.Analytics;
using Game.Empire.Catalogue;

namespace Game.Empire;

public static class EmpireAnalytics
{
    extension(IAnalyticsManager analytics)
    {
        // Sets a property of the user instead of reporting an event, so a later call gives a new
        // value for the same name.
        public void RefreshEmpireBuilders(int count) => analytics.UpdateUserProperty("CurrPlayerBuilders", count);

        public void ReportBuilderHired(bool isExtension) => analytics.Report("HireBuilder", ("isExtension", isExtension));
        public void ReportBuilderPurchased() => analytics.Report("BuyBuilder");

        public void ReportBuildingUpgradeStarted(EmpireStructureType building, int level, EmpireStructureCosts costs, bool isInstantBuild) =>
            analytics.Report("BuildingUpgradeStarted",
                [.. CostParameters(building, level, costs, "Used"), ("SecondsCost", costs.SecondsCost), ("IsInstantBuild", isInstantBuild)]);

        public void ReportBuildingUpgradeCompleted(EmpireStructureType building, int level, EmpireStructureCosts costs) =>
            analytics.Report("BuildingUpgradeCompleted", CostParameters(building, level, costs, "Used"));

        public void ReportBuildingUpgradeCanceled(EmpireStructureType building, int level,
            EmpireStructureCosts costs, long elapsedSeconds, long remainingSeconds) =>
            analytics.Report("BuildingUpgradeCanceled",
                [.. CostParameters(building, level, costs, "Refunded"), ("ElapsedSeconds", elapsedSeconds), ("RemainingSeconds", remainingSeconds)]);

        public void ReportSpeedUpUsed(EmpireStructureType building, int level, long speedUpSeconds, long timeRemaining) =>
            analytics.Report("SpeedUpUsed", ("Building", $"{building}"), ("Level", level),
                ("SpeedUpSeconds", speedUpSeconds), ("TimeRemaining", timeRemaining));
    }

    /// <summary>
    /// The suffix becomes part of the names: "Used" gives WoodUsed, "Refunded" gives WoodRefunded.
    /// The building is sent by its enum name, so renaming a member of EmpireStructureType changes
    /// the reported data.
    /// </summary>
    static (string, object?)[] CostParameters(EmpireStructureType building, int level, EmpireStructureCosts costs, string how) =>
        [("Building", $"{building}"), ("Level", level), ($"Wood{how}", costs.WoodCost), ($"Iron{how}", costs.IronCost), ($"Gold{how}", costs.GoldCost)];
}
