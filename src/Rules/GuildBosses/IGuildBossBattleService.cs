using Game.Battles;

namespace Game.GuildBosses;

/// What a battle against the boss of a guild needs beside its stage.
public interface IGuildBossBattleService
{
    /// Gives the boss his wounds, and begins a file that keeps the damage if the game crashes. False if the boss has gone meanwhile.
    bool TryBeginBattle(BattleInfo battleInfo);

    void ClearBattle(string? nonce);

    /// To be called after each blow.
    void UpdateBossDamage(int damage, bool didKill, int bossMaxHealth);

    /// True if a boss can be fought now. If a type is given, it must be that boss.
    bool IsBossAvailable(GuildBossCategory category, GuildBossType? bossType = null);
}
