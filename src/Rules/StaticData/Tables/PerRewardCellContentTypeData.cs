/*
 * Holds a value of T per RewardCellContentType and registers its own formatter over EnumValues, as
 * MemoryPack generates none here.
 */
using Game.Rewards;
using MemoryPack;

namespace Game.StaticData.Tables;

[MemoryPackable(GenerateType.NoGenerate)]
public sealed partial class PerRewardCellContentTypeData<T> : PerEnumData<RewardCellContentType, T>, IMemoryPackFormatterRegister
{
    static void IMemoryPackFormatterRegister.RegisterFormatter() =>
        PerEnumDataFormatter<PerRewardCellContentTypeData<T>, RewardCellContentType, T>.Register(EnumValues);
}
