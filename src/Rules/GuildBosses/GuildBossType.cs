/*
 * Identifies the guild bosses; MemoryPack saves members by number, so their order must stay.
 */
namespace Game.GuildBosses;

public enum GuildBossType { Spider, PestilenceRider, WarRider, FamineRider, DeathRider }
