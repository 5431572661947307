/*
 * A table with one value per potion type, which registers its own MemoryPack formatter because
 * NoGenerate suppresses the generated one.
 */
using Game.Rewards.Items;
using Game.StaticData.Tables;
using MemoryPack;

namespace Game.Spare;

[MemoryPackable(GenerateType.NoGenerate)]
public sealed partial class PerPotionTypeData<T> : PerEnumData<PotionType, T>, IMemoryPackFormatterRegister
{
    /// <summary>
    /// Opts in to comparison by values, which PerPotionClassData doesn't.
    /// </summary>
    protected override bool IsComparedByValues => true;

    static void IMemoryPackFormatterRegister.RegisterFormatter() =>
        PerEnumDataFormatter<PerPotionTypeData<T>, PotionType, T>.Register(EnumValues);
}
