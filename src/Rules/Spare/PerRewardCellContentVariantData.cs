/*
 * A table with one value per combination of cell design and content, registering
 * PerEnumDataFormatter in place of the formatter that NoGenerate suppresses.
 */
using Game.StaticData.Tables;
using MemoryPack;

namespace Game.Spare;

[MemoryPackable(GenerateType.NoGenerate)]
public sealed partial class PerRewardCellContentVariantData<T> : PerEnumData<RewardCellContentVariant, T>, IMemoryPackFormatterRegister
{
    static void IMemoryPackFormatterRegister.RegisterFormatter() =>
        PerEnumDataFormatter<PerRewardCellContentVariantData<T>, RewardCellContentVariant, T>.Register(EnumValues);
}
