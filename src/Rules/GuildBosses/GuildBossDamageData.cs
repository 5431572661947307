namespace Game.GuildBosses;

/// The damage that one battle dealt to the guild's boss.
public readonly record struct GuildBossDamageData(int damage, bool didKill, int maxHealth);
