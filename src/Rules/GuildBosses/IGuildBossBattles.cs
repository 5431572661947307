using Game.Battles;

namespace Game.GuildBosses;

/// What a battle against the boss of a guild needs beside its stage.
public interface IGuildBossBattles
{
    /// Gives the boss the wounds that he has, and opens a record by which the damage outlives a crash. False when the boss has gone meanwhile.
    bool TryBeginBattle(BattleInfo battleInfo);

    void ClearBattle(string? nonce);

    /// With each blow.
    void UpdateBossDamage(int damage, bool didKill, int bossMaxHealth);

    /// The boss can be fought now. If one is named, it has to be him.
    bool IsAwake(GuildBossCategory category, GuildBossType? bossType = null);
}
