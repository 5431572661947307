/*
 * Turns the outcome of a battle into a key, a title and a text, which Write adds as a message to
 * the local player. The reported and recovered messages describe the chest through RewardText,
 * while the lost one gives only the last known damage. A local player must already exist when a
 * Notify method is called.
 */
using Game.Players;
using Infrastructure.Localization;
using static Game.Wording.GameConsts.GuildBoss;

namespace Game.GuildBosses.Services;

/// Creates an inbox message for each battle against a guild boss whose result the player hasn't seen.
public sealed class GuildBossInboxMessages(ILocalPlayerProvider players, GuildBossesDataObject content, GuildBossChestFactory chestFactory)
{
    public void NotifyReported(GuildBossReportRequestData report) => Write(
        KeyOf(report.nonce, report.difficulty, report.timestamp), INBOX_BATTLE_REPORT_MSG_TITLE(report.difficulty),
        INBOX_BATTLE_REPORT_MSG_CONTENT(report.damage, RewardText(report.bossType, report.difficulty, report.damage)));

    /// <summary>
    /// Shares KeyOf with NotifyReported, so a battle with the nonce "a1" gets the key GuildBoss-a1
    /// from both.
    /// </summary>
    public void NotifyRecovered(GuildBossPendingBattleData battle) => Write(
        KeyOf(battle.nonce, battle.difficulty, battle.startTimestamp), INBOX_BATTLE_RECOVERED_MSG_TITLE(battle.difficulty),
        INBOX_BATTLE_RECOVERED_MSG_CONTENT(battle.lastKnownDamage, RewardText(battle.bossType, battle.difficulty, battle.lastKnownDamage)));

    public void NotifyLost(GuildBossPendingBattleData battle) => Write(
        $"GuildBossRecoveryFailed-{battle.nonce}", INBOX_BATTLE_RECOVERY_FAILED_MSG_TITLE(battle.difficulty),
        INBOX_BATTLE_RECOVERY_FAILED_MSG_CONTENT(battle.lastKnownDamage));

    /// Describes the chest won with this damage, how much damage the next chest needs, and when the chest can be opened.
    public string RewardText(GuildBossType bossType, GuildBossDifficulty difficulty, int damage)
    {
        if (content.bossesData[bossType]?.difficultyData[difficulty] is not { } boss) return "";
        var text = chestFactory.GetRewardLongTextForDamage(boss, damage);
        // The hint about waiting is added only if the damage wins a chest.
        return boss.GetRewardForDamage(damage) is null ? text : $"{text}\n{"Guilds.ChestWaits".Translate()}";
    }

    static string KeyOf(string? nonce, GuildBossDifficulty difficulty, long timestamp)
        => string.IsNullOrEmpty(nonce) ? $"GuildBoss-{difficulty}-{timestamp}" : $"GuildBoss-{nonce}";

    /// <summary>
    /// The message carries no rewards; the chest is only described in its text.
    /// </summary>
    void Write(string key, string title, string text) => players.LocalPlayer!.AddMessageToPlayer(key, title, text, rewards: []);
}
