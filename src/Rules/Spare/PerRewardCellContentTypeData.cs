/*
 * A table with one value per content type of a reward cell. It registers PerEnumDataFormatter
 * itself, since NoGenerate suppresses MemoryPack's own.
 */
using Game.StaticData.Tables;
using MemoryPack;

namespace Game.Spare;

[MemoryPackable(GenerateType.NoGenerate)]
public sealed partial class PerRewardCellContentTypeData<T> : PerEnumData<RewardCellContentType, T>, IMemoryPackFormatterRegister
{
    static void IMemoryPackFormatterRegister.RegisterFormatter() =>
        PerEnumDataFormatter<PerRewardCellContentTypeData<T>, RewardCellContentType, T>.Register(EnumValues);
}
