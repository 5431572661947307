/*
 * Sends the analytics events about live events: points earned, rewards claimed, changes of the
 * paid track, and guild milestones and clicks. The methods extend IAnalyticsManager, and each
 * makes a single Report call with pairs of a key and a value. They share no state and look nothing
 * up, so the caller must pass values that are already current, such as the hours left. Only a few
 * values are derived here, mainly by the helpers Kind, Group and Track, which reduce enums and ids
 * to the words used in the reports.
 */
using Game.Analytics;
using Game.Missions;
using Game.Passes;
using static Game.Wording.GameConsts.LiveEvents;

namespace Game.LiveEvents;

public static class LiveEventAnalytics
{
    /// <summary>
    /// Sent in place of a guild or group id that is null. An empty id is sent unchanged, since ??
    /// replaces only null.
    /// </summary>
    const string Unknown = "Unknown";

    /// <summary>
    /// The keys that end in a question mark belong to values that can be null here, such as the
    /// guild contribution of a player without a guild.
    /// </summary>
    extension(IAnalyticsManager analytics)
    {
        /// Reports to analytics that the player has earned points in a live event. Without a guild's id they count only for the player.
        public void ReportLiveEventPointsEarned(string eventId, MissionType type, int points,
            int accumulatedPoints, int hoursLeft, SideQuestType liveEventType, string? groupId,
            string? guildId, int guildContribution) =>
            analytics.Report("EventPointsEarned", ("EventId", eventId), ("EventType", ANALYTIC_TYPE(type)),
                ("Points", points), ("AccumulatedPoints", accumulatedPoints),
                ("HoursLeft", hoursLeft), ("Type", Kind(liveEventType)),
                ("GroupId?", Group(liveEventType, groupId)), ("IsGuildEvent", !string.IsNullOrEmpty(guildId)),
                ("GuildId?", guildId), ("GuildContribution?", string.IsNullOrEmpty(guildId) ? null : guildContribution));

        /// Reports to analytics that the player has claimed a reward of a live event. milestone is counted from 1.
        public void ReportCollectEventReward(string eventId, MissionType type, int milestone,
            int totalMilestones, bool isFinalMilestone, int hoursLeft, SideQuestType liveEventType,
            string? groupId, BattlePassTierRewardType rewardTrack) =>
            analytics.Report("CollectEventReward", ("EventId", eventId), ("EventType", ANALYTIC_TYPE(type)),
                ("Milestone", milestone), ("TotalMilestones", totalMilestones),
                ("IsFinalMilestone", isFinalMilestone), ("HoursLeft", hoursLeft), ("Type", Kind(liveEventType)), ("RewardTrack", Track(rewardTrack)),
                ("GroupId?", Group(liveEventType, groupId)));

        // rewardTrack is the track after the change. Track reduces it to Free or Paid, so doubled
        // rewards show only in rewardMultiplier.
        public void ReportLiveEventSubscriptionChanged(string eventId, MissionType type, int priceTier, int hoursLeft, SideQuestType liveEventType,
            BattlePassTierRewardType rewardTrack, int rewardMultiplier) =>
            analytics.Report("LiveEventSubscriptionChanged", ("EventId", eventId),
                ("EventType", ANALYTIC_TYPE(type)), ("HoursLeft", hoursLeft), ("Type", Kind(liveEventType)),
                ("NewRewardTrack", Track(rewardTrack)), ("PriceTier", priceTier), ("RewardMultiplier", rewardMultiplier));

        // milestone must be counted from 1, since it is compared with totalMilestones to find the
        // final one: of 5 tiers, 5 is final, while the index 4 would be reported as not final.
        public void ReportGuildEventMilestoneReached(string eventId, MissionType type, string? guildId,
            int milestone, int totalMilestones, int guildPoints, int guildContribution,
            bool hasMetMinContribution, int hoursLeft) =>
            analytics.Report("GuildEventMilestoneReached", ("EventId", eventId),
                ("EventType", ANALYTIC_TYPE(type)), ("GuildId", guildId ?? Unknown), ("Milestone", milestone),
                ("TotalMilestones", totalMilestones), ("IsFinalMilestone", milestone == totalMilestones),
                ("GuildPoints", guildPoints), ("GuildContribution", guildContribution),
                ("HasMetMinContribution", hasMetMinContribution), ("HoursLeft", hoursLeft));

        // Counts milestone from 1, too, and finds the final one by itself, whereas
        // ReportCollectEventReward gets isFinalMilestone from its caller. source is sent
        // unchanged.
        public void ReportGuildEventRewardCollected(string eventId, MissionType type, string? guildId,
            int milestone, int totalMilestones, int guildContribution, int hoursLeft, string source) =>
            analytics.Report("GuildEventRewardCollected", ("EventId", eventId),
                ("EventType", ANALYTIC_TYPE(type)), ("GuildId", guildId ?? Unknown), ("Milestone", milestone),
                ("TotalMilestones", totalMilestones), ("IsFinalMilestone", milestone == totalMilestones),
                ("GuildContribution", guildContribution), ("HoursLeft", hoursLeft),
                ("Source", source));

        // tab is sent as it is, so changing its spelling in the caller also changes the value in
        // the reports.
        public void ReportGuildEventTabViewed(string eventId, MissionType type, string tab, bool isInGuild) =>
            analytics.Report("GuildEventTabViewed", ("EventId", eventId), ("EventType", ANALYTIC_TYPE(type)), ("Tab", tab), ("IsInGuild", isInGuild));

        // Needs no guild id or membership flag, unlike the other guild reports; source tells where
        // the player clicked.
        public void ReportGuildEventJoinGuildClicked(string eventId, MissionType type, string source) =>
            analytics.Report("GuildEventJoinGuildClicked", ("EventId", eventId), ("EventType", ANALYTIC_TYPE(type)), ("Source", source));
    }

    /// <summary>
    /// Any type other than Event is reported as a tournament, so a new SideQuestType needs its own
    /// case here.
    /// </summary>
    static string Kind(SideQuestType type) => type == SideQuestType.Event ? "Event" : "Tournament";
    /// <summary>
    /// Only tournaments report a group. For other types the id is dropped even if there is one,
    /// while a tournament without an id reports Unknown, so that the gap is visible.
    /// </summary>
    static string? Group(SideQuestType type, string? groupId) => type == SideQuestType.Tournament ? groupId ?? Unknown : null;
    /// <summary>
    /// Any track other than FreeTier counts as paid.
    /// </summary>
    static string Track(BattlePassTierRewardType track) => track == BattlePassTierRewardType.FreeTier ? "Free" : "Paid";
}
