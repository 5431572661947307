/*
 * Adds the reports of the training grounds to the analytics manager, as extension methods that
 * TrainingGroundsManager calls. Callers pass slot indexes counted from 0, and the reports contain
 * slot numbers counted from 1, so index 0 is sent as 1.
 */
using Game.Analytics;
using Game.Characters;

namespace Game.Workshops.TrainingGrounds;

public static class TrainingGroundsAnalytics
{
    extension(IAnalyticsManager analytics)
    {
        public void ReportTrainingGroundsAssign(int slotIndex, int slotLevel, ICharacter hero)
            => analytics.ReportTrainee("TrainingGroundsAssign", slotIndex, slotLevel, hero);
        public void ReportTrainingGroundsLevelUp(int slotIndex, int slotLevel, ICharacter hero)
            => analytics.ReportTrainee("TrainingGroundsLevelUp", slotIndex, slotLevel, hero);
        public void ReportTrainingGroundsUnlockSlot(int slotIndex) => analytics.Report("TrainingGroundsUnlockSlot", ("SlotNumber", slotIndex + 1));

        // Reports an upgrade, under another event name than the overload without a level, which
        // reports an unlock. The manager passes the level that the slot has after the upgrade.
        public void ReportTrainingGroundsUnlockSlot(int slotIndex, int slotLevel)
            => analytics.Report("TrainingGroundsUpgradeSlot", ("SlotNumber", slotIndex + 1), ("SlotLevel", slotLevel));

        // Reads the hero when it is called, so a level-up must be applied before it is reported.
        void ReportTrainee(string name, int slotIndex, int slotLevel, ICharacter hero) => analytics.Report(name,
            ("HeroId", hero.BaseId), ("HeroUID", hero.SerialId), ("HeroName", hero.BaseData.displayName),
            ("SlotNumber", slotIndex + 1), ("SlotLevel", slotLevel),
            ("Rank", hero.Rank), ("Level", hero.DisplayLevel), ("ActualLevel", hero.Level));
    }
}
