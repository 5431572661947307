/*
 * Holds one value per potion type and registers its MemoryPack formatter.
 */
using Game.Rewards.Items;
using MemoryPack;

namespace Game.StaticData.Tables;

[MemoryPackable(GenerateType.NoGenerate)]
public sealed partial class PerPotionTypeData<T> : PerEnumData<PotionType, T>, IMemoryPackFormatterRegister
{
    /// <summary>
    /// Tables with equal values are equal, so records that contain them compare by content.
    /// </summary>
    protected override bool IsComparedByValues => true;

    static void IMemoryPackFormatterRegister.RegisterFormatter() =>
        PerEnumDataFormatter<PerPotionTypeData<T>, PotionType, T>.Register(EnumValues);
}
