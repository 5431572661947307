using Game.Analytics;
using Game.Empire.Catalogue;
using Parameters = System.Collections.Generic.Dictionary<string, object>;

namespace Game.Empire;

static class EmpireAnalytics
{
    extension(IAnalyticsManager analytics)
    {
        public void RefreshEmpireBuilders(int count)
        {
            analytics.UpdateUserProperty("CurrPlayerBuilders", count);
            analytics.SetSuperProperty("CurrPlayerBuilders", count);
            analytics.SetProfileProperty("PlayerBuilders", count);
        }

        public void ReportBuilderHired(bool isExtension) => analytics.ReportGenericEvent("HireBuilder", new Parameters { ["isExtension"] = isExtension });
        public void ReportBuilderPurchased() => analytics.ReportGenericEvent("BuyBuilder");

        public void ReportBuildingUpgradeStarted(EmpireStructureType building, int level, EmpireStructureCosts costs, bool isInstantBuild) =>
            analytics.ReportGenericEvent("BuildingUpgradeStarted",
                new Parameters(Goods(building, level, costs, "Used")) { ["SecondsCost"] = costs.SecondsCost, ["IsInstantBuild"] = isInstantBuild });

        public void ReportBuildingUpgradeCompleted(EmpireStructureType building, int level, EmpireStructureCosts costs) =>
            analytics.ReportGenericEvent("BuildingUpgradeCompleted", Goods(building, level, costs, "Used"));

        public void ReportBuildingUpgradeCanceled(EmpireStructureType building, int level, EmpireStructureCosts costs, long elapsedSeconds, long remainingSeconds) =>
            analytics.ReportGenericEvent("BuildingUpgradeCanceled",
                new Parameters(Goods(building, level, costs, "Refunded")) { ["ElapsedSeconds"] = elapsedSeconds, ["RemainingSeconds"] = remainingSeconds });

        public void ReportSpeedUpUsed(EmpireStructureType building, int level, long speedUpSeconds, long timeRemaining) => analytics.ReportGenericEvent("SpeedUpUsed",
            new Parameters { ["Building"] = $"{building}", ["Level"] = level, ["SpeedUpSeconds"] = speedUpSeconds, ["TimeRemaining"] = timeRemaining });
    }

    static Parameters Goods(EmpireStructureType building, int level, EmpireStructureCosts costs, string how) => new()
    {
        ["Building"] = $"{building}", ["Level"] = level, [$"Wood{how}"] = costs.WoodCost, [$"Iron{how}"] = costs.IronCost, [$"Gold{how}"] = costs.GoldCost,
    };
}
