/*
 * Turns events of the workshops into analytics reports, by extension methods on IAnalyticsManager.
 * Each method makes one Report call with an event name and pairs of parameter names and values,
 * and keeps no state. The callers measure and decide everything beforehand, so the values are only
 * as current as what they pass.
 */
using Game.Analytics;
using Game.Characters.Definitions;
using Game.Empire.Catalogue;

namespace Game.Workshops;

public static class WorkshopAnalytics
{
    extension(IAnalyticsManager analytics)
    {
        // The duration comes from the costs. In those of Workshop.CostsOf, it is the planned time,
        // before the building's TimeModifier shortens it.
        public void ReportForgeStart(int level, EmpireStructureCosts costs, bool isInstant) => analytics.Report("ForgeStart",
            ("ForgeLevel", level), ("GoldCost", costs.GoldCost), ("IronCost", costs.IronCost),
            ("WoodCost", costs.WoodCost), ("SecondsCost", costs.SecondsCost), ("IsImmediateDiamondSkip", isInstant));

        // Workshop.Skip reads both durations before it moves the job's end to now, since the
        // remaining time would be 0 afterwards. A job of 600 seconds that is skipped after 200 has
        // a total of 600 and 400 remaining.
        public void ReportForgeSkipWithDiamonds(int level, long totalSeconds, long remainingSeconds, int diamonds) => analytics.Report("ForgeSkipWithDiamonds",
            ("ForgeLevel", level), ("OriginalSecondsCost", totalSeconds), ("SecondsRemaining", remainingSeconds), ("DiamondCost", diamonds));

        public void ReportStartTrainHeroInBarracks(int level, int maxLevel, int seconds, bool isInstant) => analytics.Report("StartTrainHeroInBarracks",
            ("TrainLevel", level), ("MaxTrainLevel", maxLevel), ("TrainingTime", seconds), ("IsInstantTrain", isInstant));

        public void ReportStartHatchDragonInDragonPit(int level, int maxLevel, int seconds, bool isInstant) => analytics.Report("StartHatchDragonInDragonPit",
            ("HatchLevel", level), ("MaxHatchLevel", maxLevel), ("HatchingTime", seconds), ("IsInstantHatch", isInstant));

        // The caller chooses the event name and the name of the level parameter, so different
        // workshops can share this method. Workshop.Cancel passes empty costs if GiveUp returns
        // false.
        public void ReportJobCanceled(string name, string levelName, int level, EmpireStructureCosts refunded, long elapsedSeconds, long remainingSeconds)
            => analytics.Report(name,
            (levelName, level), ("WoodRefunded", refunded.WoodCost), ("IronRefunded", refunded.IronCost), ("GoldRefunded", refunded.GoldCost),
            ("ElapsedSeconds", elapsedSeconds), ("RemainingSeconds", remainingSeconds));

        public void ReportCollectHeroInBarracks(CharacterBaseData hero, bool isDuplicate, int level) => analytics.Report("CollectHeroInBarracks",
            ("HeroId", hero.id), ("HeroName", hero.displayName), ("IsDuplicate", isDuplicate), ("TrainLevel", level));

        public void ReportCollectDragonInDragonPit(CharacterBaseData dragon, bool isDuplicate,
            int level, int shardsAmount, bool isMaxedDragon, int dragonCoinsEarned) =>
            analytics.Report("CollectDragonInDragonPit",
                ("HeroId", dragon.id), ("HeroName", dragon.displayName), ("IsDuplicate", isDuplicate), ("HatchLevel", level), ("Rarity", $"{dragon.Rarity}"),
                ("ShardsAmount", shardsAmount), ("MaxedDragon", isMaxedDragon), ("DragonCoinsEarned", dragonCoinsEarned));
    }
}
