using Game.Campaign;
using MemoryPack;

namespace Game.StaticData.Tables;

[MemoryPackable(GenerateType.NoGenerate)]
public sealed partial class PerDifficultyData<T> : PerEnumData<SagaDifficulty, T>, IMemoryPackFormatterRegister
{
    static void IMemoryPackFormatterRegister.RegisterFormatter() =>
        PerEnumDataFormatter<PerDifficultyData<T>, SagaDifficulty, T>.Register(EnumValues);
}
