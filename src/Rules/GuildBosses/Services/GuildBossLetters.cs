/*
 * Words the outcome of a battle as a message to the local player, who must exist when a Tell
 * method is called. Reported and recovered battles get their chest text from RewardText, which is
 * empty if the content has no data for the boss. Lost ones show only the last known damage.
 */
using Game.Players;
using static Game.Wording.GameConsts.GuildBoss;

namespace Game.GuildBosses.Services;

/// Tells of battles whose result nobody saw, each once.
public sealed class GuildBossLetters(ILocalPlayerProvider players, GuildBossesDataObject content, GuildBossChests chests)
{
    public void TellReported(GuildBossReportRequestData report) => Write(
        KeyOf(report.nonce, report.difficulty, report.timestamp), INBOX_BATTLE_REPORT_MSG_TITLE(report.difficulty),
        INBOX_BATTLE_REPORT_MSG_CONTENT(report.damage, RewardText(report.bossType, report.difficulty, report.damage)));

    public void TellRecovered(GuildBossPendingBattleData battle) => Write(
        KeyOf(battle.nonce, battle.difficulty, battle.startTimestamp), INBOX_BATTLE_RECOVERED_MSG_TITLE(battle.difficulty),
        INBOX_BATTLE_RECOVERED_MSG_CONTENT(battle.lastKnownDamage, RewardText(battle.bossType, battle.difficulty, battle.lastKnownDamage)));

    /// <summary>
    /// The separate prefix keeps GuildBossRecoveryFailed-a1 distinct from the GuildBoss-a1 that
    /// KeyOf would give.
    /// </summary>
    public void TellLost(GuildBossPendingBattleData battle) => Write(
        $"GuildBossRecoveryFailed-{battle.nonce}", INBOX_BATTLE_RECOVERY_FAILED_MSG_TITLE(battle.difficulty), INBOX_BATTLE_RECOVERY_FAILED_MSG_CONTENT(battle.lastKnownDamage));

    /// What so much damage wins, and what the next chest asks.
    public string RewardText(GuildBossType bossType, GuildBossDifficulty difficulty, int damage) =>
        content.bossesData[bossType]?.difficultyData[difficulty] is { } boss ? chests.GetRewardLongTextForDamage(boss, damage) : "";

    /// <summary>
    /// A nonce alone decides the key, so a battle's start time and the timestamp of its report
    /// needn't match.
    /// </summary>
    static string KeyOf(string? nonce, GuildBossDifficulty difficulty, long timestamp) => string.IsNullOrEmpty(nonce) ? $"GuildBoss-{difficulty}-{timestamp}" : $"GuildBoss-{nonce}";

    void Write(string key, string title, string text) => players.LocalPlayer!.AddMessageToPlayer(key, title, text, rewards: []);
}
