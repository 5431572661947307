/*
 * Describes guild boss battles and collected guild chests to analytics. The extractor supplies the
 * event prefix and the parameters for a BattleInfo, while a battle whose damage arrived late is
 * reported directly from its request data. Both build their parameters with Place and Outcome, so
 * the keys agree, and the late report adds IsDelayed to tell them apart.
 */
using Game.Analytics;
using Game.Battles;
using Game.Rewards.Chances;
using Game.Stages;

namespace Game.GuildBosses;

public static class GuildBossAnalytics
{
    public const string Prefix = "GuildBossBattle";

    extension(IAnalyticsManager analytics)
    {
        /// Reports a battle to analytics whose damage reached the server only later. Battles against guild bosses are always reported as won.
        public void ReportGuildBossStageEndedDelayed(GuildBossReportRequestData battle, bool didKill) => analytics.Report($"{Prefix}Won",
            [.. Place(battle.category, battle.bossType, battle.difficulty), .. Outcome(battle.damage, didKill, battle.battleResult), ("IsDelayed", true)]);

        public void ReportGuildChestCollected(GuildBossDifficulty difficulty, ChanceReward chest) =>
            analytics.Report("CollectGuildChest", ("Difficulty", $"{difficulty}"), ("ChestType", chest.AnalyticsName));
    }

    internal static IEnumerable<(string Key, object? Value)> Place(GuildBossCategory category, GuildBossType type, GuildBossDifficulty difficulty) =>
        [("Category", $"{category}"), ("Type", $"{type}"), ("Difficulty", $"{difficulty}")];

    /// <summary>
    /// Since the delayed event is named "Won" even if the boss survived, DidDefeatBoss and
    /// DidRetreat carry the real outcome.
    /// </summary>
    internal static IEnumerable<(string Key, object? Value)> Outcome(int damage, bool didKill, BattleInfoResult result) =>
        [("Damage", damage), ("DidDefeatBoss", didKill), ("DidRetreat", result == BattleInfoResult.Retreat)];
}

/// Provides the analytics data for battles against guild bosses.
sealed class GuildBossStageDataAnalyticsExtractor : IBattleInfoAnalyticsExtractor
{
    public StageType StageType => StageType.GuildBossStage;

    public string GetAnalyticsPrefix(IStageData stageData) => GuildBossAnalytics.Prefix;

    /// <summary>
    /// Without valid completion stats, the battle is described only by its category, type and
    /// difficulty, so that no damage is reported for it.
    /// </summary>
    public IEnumerable<(string Key, object? Value)> ParamsForStage(BattleInfo battleInfo)
    {
        var place = GuildBossAnalytics.Place(battleInfo.guildBossCategory, battleInfo.guildBossType, battleInfo.guildBossDifficulty);
        return battleInfo is { completionStats.IsValid: true, guildBossDamageData: var dealt }
            ? place.Concat(GuildBossAnalytics.Outcome(dealt.damage, dealt.didKill, battleInfo.result)) : place;
    }
}
