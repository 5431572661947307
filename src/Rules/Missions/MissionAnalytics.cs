/*
 * Adds reporting methods for quests and missions to IAnalyticsManager, which the claiming classes
 * call once a claim or a chapter change has gone through. Single quests and whole lists share the
 * event "QuestCompleted" and differ in its "Scope". Indexes come in zero-based and are reported
 * from 1, so index 0 becomes 1.
 */
using System.Text.RegularExpressions;
using Game.Analytics;

namespace Game.Missions;

public static partial class MissionAnalytics
{
    extension(IAnalyticsManager analytics)
    {
        public void ReportQuestComplete(SideQuest quest) =>
            analytics.Report("QuestCompleted", ("Context", Context(quest.type)),
                ("Type", BeforeCapitals.Replace($"{quest.questID}", " ").Trim()), ("Scope", "Single"));

        public void ReportQuestCompleteAll(SideQuestType type) =>
            analytics.Report("QuestCompleted", ("Context", Context(type)), ("Type", $"Complete All {Context(type)} Quests"), ("Scope", "All"));

        public void ReportProgressionMissionCompleted(Mission? mission, int index)
        {
            // Without an active mission there is nothing to describe, so no event is sent.
            if (mission is null) return;
            analytics.Report("MissionCompleted", ("Type", $"{mission.missionType}"), ("MissionDesc", mission.AnalyticsName), ("MissionId", index + 1));
        }

        public void ReportExploreMissionCompleted(int index) => analytics.Report("ExploreMissionCompleted", ("MissionId", index + 1));
        public void ReportCollectProgressMissionsMilestone(int index) => analytics.Report("CollectProgressMissionsMilestone", ("Milestone", index + 1));
        public void ReportAdvancedToNextProgressionBatch(int index) => analytics.Report("AdvancedToNextProgressionBatch", ("BatchId", index + 1));
    }

    /// <summary>
    /// Matches the empty position before each capital from A to Z, so replacing inserts a space and
    /// removes nothing: "WinBattle" becomes " Win Battle", hence the Trim in ReportQuestComplete.
    /// </summary>
    [GeneratedRegex("(?=[A-Z])")]
    static partial Regex BeforeCapitals { get; }

    static string Context(SideQuestType type) => type switch
    {
        SideQuestType.DailyTemplate => "Daily",
        SideQuestType.Tournament => "LiveEvent",
        SideQuestType.WeeklyTemplate => "Weekly",
        SideQuestType.Event => "PersonalLiveEvent",
        SideQuestType.MonthlyTemplate => "Monthly",
        SideQuestType.GuildActivity => "GuildActivity",
        _ => "Unknown",
    };
}
