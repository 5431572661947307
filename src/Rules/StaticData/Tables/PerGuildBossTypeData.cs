/*
 * Holds one value per guild boss type; undefined types throw.
 */
using Game.GuildBosses;

namespace Game.StaticData.Tables;

public sealed class PerGuildBossTypeData<T> : PerEnumData<GuildBossType, T>;
