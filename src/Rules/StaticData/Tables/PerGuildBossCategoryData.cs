/*
 * Holds one value per guild boss category; undefined categories throw.
 */
using Game.GuildBosses;

namespace Game.StaticData.Tables;

public sealed class PerGuildBossCategoryData<T> : PerEnumData<GuildBossCategory, T>;
