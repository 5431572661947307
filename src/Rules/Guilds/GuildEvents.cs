/*
 * Adds guild reports to IAnalyticsManager as extension methods, and keeps the user property
 * CurrGuild in step when the player joins or leaves a guild.
 */
using Game.Analytics;
using Game.Wording;

namespace Game.Guilds;

public static class GuildEvents
{
    extension(IAnalyticsManager analytics)
    {
        public void UpdatePlayerGuild(string? guildId) => analytics.UpdateUserProperty("CurrGuild", guildId);

        // Doesn't touch CurrGuild, unlike the reports of joining and leaving. A null or empty
        // region is reported as the default one.
        public void ReportCreateGuild(GuildJoinType joinType, int minPower, string? regionId) => analytics.Report("CreateGuild",
            ("Type", joinType.ToAnalyticsName()), ("MinPower", minPower),
            ("RegionId", string.IsNullOrEmpty(regionId) ? GameConsts.Guilds.DEFAULT_GUILD_REGION_ID : regionId));

        public void ReportJoinGuild(string guildId, GuildJoinType joinType, int minPower)
        {
            analytics.Report("JoinGuild", ("GuildId", guildId), ("Type", joinType.ToAnalyticsName()), ("MinPower", minPower));
            analytics.UpdatePlayerGuild(guildId);
        }

        public void ReportLeaveGuild(string guildId)
        {
            // Sent before the property is cleared, so CurrGuild still holds its previous value
            // when the event is reported.
            analytics.Report("LeaveGuild", ("GuildId", guildId));
            analytics.UpdatePlayerGuild(null);
        }

        public void ReportGuildActivitiesCompleted(string type) => analytics.Report("GuildActivityCompleted", ("Type", type));
        public void ReportGuildActivitiesChestCollected() => analytics.Report("CollectGuildActivitiesChest");
    }
}
