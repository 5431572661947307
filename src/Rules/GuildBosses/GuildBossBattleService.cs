using Game.Battles;
using Game.Characters;
using Game.GuildBosses.Services;
using Game.Identity;
using Infrastructure.Clocks;

namespace Game.GuildBosses;

/// Starts all battles against guild bosses, including repeated ones.
sealed class GuildBossBattleService(
    IGuildBossDataManager data, IGuildBossCrashRecoveryService recovery, ILocalArenaPlayerProvider arenaPlayers, GuildBossesDataObject bosses,
        ITimeProvider clock)
    : IGuildBossBattleService
{
    public bool TryBeginBattle(BattleInfo battleInfo)
    {
        var category = battleInfo.guildBossCategory;
        // the daily boss may have changed at midnight, and the new one has no damage yet
        var isKnown = IsBossAvailable(category, battleInfo.guildBossType);
        if (!isKnown && category == GuildBossCategory.WeeklyGuildBoss) return false;
        if (isKnown && bosses.bossesData[battleInfo.guildBossType]?.difficultyData[battleInfo.guildBossDifficulty] is { } boss)
            UpdateGuildBossHealth(boss.characterId, data.GetCurrentBossData(category, battleInfo.guildBossType, battleInfo.guildBossDifficulty), battleInfo);
        battleInfo.guildBossNonce = recovery.BeginBattle(battleInfo, data.GetCurrentCycleData(category)?.id, arenaPlayers.LocalArenaPlayer?.GuildId);
        return true;
    }

    public void ClearBattle(string? nonce) => recovery.ClearBattle(nonce);

    public void UpdateBossDamage(int damage, bool didKill, int bossMaxHealth) => recovery.UpdateBossDamage(damage, didKill, bossMaxHealth);

    public bool IsBossAvailable(GuildBossCategory category, GuildBossType? bossType) => data.GetCurrentCycleData(category) is { } cycle
        && (bossType ?? cycle.bossType) == cycle.bossType && cycle.startTime.isInPast(clock) && cycle.endTime.isInFuture(clock);

    /// Subtracts the damage of earlier battles from the boss's health. A boss who was already defeated starts with full health.
    internal static void UpdateGuildBossHealth(int bossId, GuildBossSavedData? savedBossData, BattleInfo battleInfo)
    {
        if (savedBossData is not { didKill: false, totalDamage: > 0 and var damage }) return;
        foreach (var boss in battleInfo.enemyCharactersPerWave.SelectMany(wave => wave).Where(enemy => enemy.BaseId == bossId && damage < enemy.MaxHealth))
            boss.CurrHealth = boss.MaxHealth - damage;
    }
}
