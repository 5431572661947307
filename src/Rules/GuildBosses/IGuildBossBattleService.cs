using Game.Battles;

namespace Game.GuildBosses;

/// Starts battles against guild bosses and records their damage.
public interface IGuildBossBattleService
{
    /// Applies the boss's earlier damage and starts recording the battle in a file, in case the game crashes. False if the boss is no longer available.
    bool TryBeginBattle(BattleInfo battleInfo);

    void ClearBattle(string? nonce);

    /// Records the total damage dealt to the guild boss in the running battle. Call it after each hit.
    void UpdateBossDamage(int damage, bool didKill, int bossMaxHealth);

    /// True if a guild boss of this category can be fought now. If a type is given, only checks that boss.
    bool IsBossAvailable(GuildBossCategory category, GuildBossType? bossType = null);
}
