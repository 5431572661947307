using Game.Battles;

namespace Game.GuildBosses;

/// What a battle against the boss of a guild needs beside its stage.
public interface IGuildBossBattles
{
    /// Gives the boss the wounds that he has, and opens a record by which the damage outlives a crash. Returns its name.
    string? BeginBattle(BattleInfo battleInfo) => null;

    void ClearBattle(string? nonce) { }

    /// The boss can be fought now.
    bool IsAwake(GuildBossCategory category) => false;
}
