/*
 * Declares a stateless type for IGuildBossBattles, with no constructor dependencies.
 */
namespace Game.GuildBosses;

public sealed class NoGuildBosses : IGuildBossBattles;
