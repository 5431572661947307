/*
 * Tells gifts that are packs from gifts of coins.
 */
namespace Game.Guilds.GuildShop;

public enum GuildMemberRewardType { GuildPack, GuildCoins }
