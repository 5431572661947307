/*
 * Reports the events of passes to analytics, as extension methods of IAnalyticsManager. Event and
 * property names contain the name of the PassType member, so renaming a member would also rename
 * its events.
 */
using Game.Analytics;
using Game.Missions;
using Infrastructure.Diagnostics;
using Infrastructure.Logging;

namespace Game.Passes;

public static class PassAnalytics
{
    extension(IAnalyticsManager analytics)
    {
        // Sets a property of the user instead of reporting an event, for example "CurrBattlePass"
        // with the value "Premium".
        public void ReportPremiumPass(PassType pass, PassSubscriptionState state) => analytics.UpdateUserProperty($"Curr{pass}", $"{state}");

        public void ReportPassTierUp(PassType pass, int cycle, int tier, (int Day, int Week) time) =>
            analytics.Report($"{pass}TierUp", ("Season", cycle), ("Tier", tier), ("SeasonDay", time.Day), ("SeasonWeek", time.Week));

        // The elite track gets an event name of its own: "EliteBattlePassActivated" instead of
        // "BattlePassActivated".
        public void ReportPassActivated(PassType pass, bool isElite, int cycle, int tier, string source, int daysSinceStart, int daysBeforeEnd) =>
            analytics.Report($"{(isElite ? "Elite" : "")}{pass}Activated",
                ("Season", cycle), ("CurrTier", tier), ("GameSource", source), ("DaysSinceStart", daysSinceStart), ("DaysBeforeEnd", daysBeforeEnd));

        public void ReportPassMissionCompleted(PassType pass, int cycle, Mission mission,
            BattlePassMissionSlot? slot, SideQuestType questType, (int Day, int Week) time)
        {
            // Quests that belong to no pass are logged as an error and not reported, since they
            // would otherwise end up as "Seasonal" below.
            if (!questType.IsPassDailyMission() && !questType.IsPassWeeklyMission() && !questType.IsPassCycleMission())
            {
                const string Mistake = "ReportPassMissionCompleted invoked for non battle pass mission type. ";
                // Must come before the error is logged, because the error's text refers to the
                // breadcrumbs for the details.
                BugsnagWrapper.Breadcrumb($"{Mistake}sideQuestType: {questType}; mission: {mission.AnalyticsName}; missionType: {mission.missionType}");
                VududuzLogger.LogReportedError($"{Mistake}Doing nothing. See breadcrumbs for more info.");
                return;
            }
            // Without a slot, the quest counts as not premium and its label is null. A mission
            // with several goals reports its milestone counted from 1, so index 0 becomes 1; one
            // with a single goal reports the slot's label instead.
            analytics.Report($"{pass}MissionCompleted",
            [
                ("Season", cycle), ("IsPremium", slot?.isPremium == true), ("MissionDesc", mission.AnalyticsName), ("Type", $"{mission.missionType}"),
                ("SeasonDay", time.Day), ("SeasonWeek", time.Week),
                ("Context", questType.IsPassDailyMission() ? "Daily" : questType.IsPassWeeklyMission() ? "Weekly" : "Seasonal"),
                mission.Goals.Count > 1 ? ("Milestone", mission.CurrentGoalIndex + 1) : ("MissionLabel?", slot?.label),
            ]);
        }
    }
}
