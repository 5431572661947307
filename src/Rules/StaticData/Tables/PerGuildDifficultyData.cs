/*
 * Holds one value per guild boss difficulty and registers its MemoryPack formatter.
 */
using Game.GuildBosses;
using MemoryPack;

namespace Game.StaticData.Tables;

[MemoryPackable(GenerateType.NoGenerate)]
public sealed partial class PerGuildDifficultyData<T> : PerEnumData<GuildBossDifficulty, T>, IMemoryPackFormatterRegister
{
    /// <summary>
    /// The hash follows the values, so don't change a table that is a dictionary key.
    /// </summary>
    protected override bool IsComparedByValues => true;

    static void IMemoryPackFormatterRegister.RegisterFormatter() =>
        PerEnumDataFormatter<PerGuildDifficultyData<T>, GuildBossDifficulty, T>.Register(EnumValues);
}
