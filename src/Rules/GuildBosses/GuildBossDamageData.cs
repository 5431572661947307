namespace Game.GuildBosses;

/// What one battle did to the boss of the guild.
public readonly record struct GuildBossDamageData(int damage, bool didKill, int maxHealth);
