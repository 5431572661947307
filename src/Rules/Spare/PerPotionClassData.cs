/*
 * A table with one value per potion class. NoGenerate switches off MemoryPack's generated
 * formatter, so the type registers PerEnumDataFormatter itself.
 */
using Game.Rewards.Items;
using Game.StaticData.Tables;
using MemoryPack;

namespace Game.Spare;

[MemoryPackable(GenerateType.NoGenerate)]
public sealed partial class PerPotionClassData<T> : PerEnumData<PotionClass, T>, IMemoryPackFormatterRegister
{
    static void IMemoryPackFormatterRegister.RegisterFormatter() =>
        PerEnumDataFormatter<PerPotionClassData<T>, PotionClass, T>.Register(EnumValues);
}
