/*
 * Adds the analytics reports for guild bosses to IAnalyticsManager as extension methods, each of
 * which builds one named event and passes it to Report.
 */
using Game.Analytics;
using Game.Rewards.Chances;

namespace Game.GuildBosses;

public static class GuildBossEvents
{
    extension(IAnalyticsManager analytics)
    {
        /// It could only be counted later.
        public void ReportGuildBossStageEndedDelayed(GuildBossReportRequestData battle, bool didKill) => analytics.Report("GuildBossStageEndedDelayed",
            ("Category", $"{battle.category}"), ("BossType", $"{battle.bossType}"), ("Difficulty", $"{battle.difficulty}"), ("Damage", battle.damage), ("DidKill", didKill),
            ("Result", $"{battle.battleResult}"));

        // GuildBossChestOpener calls this once per chest, before the contents are given. The
        // difficulty is sent as its enum name, so renaming a member changes the reported value.
        public void ReportGuildChestCollected(GuildBossDifficulty difficulty, ChanceReward chest) =>
            analytics.Report("GuildChestCollected", ("Difficulty", $"{difficulty}"), ("Chest", chest.AnalyticsName));
    }
}
