using Game.Campaign;
using MemoryPack;

namespace Game.StaticData.Tables;

[MemoryPackable(GenerateType.NoGenerate)]
public sealed partial class PerDifficultyData<T> : PerEnumData<SagaDifficulty, T>, IMemoryPackFormatterRegister
{
    static readonly SagaDifficulty[] usual = [.. EnumValues.Where(difficulty => difficulty != SagaDifficulty.UltraNightmare)];

    /// The difficulties that are included when the values are enumerated: all except for the highest one, Ultra nightmare, whose value can only be read by
    /// its key.
    protected override IReadOnlyList<SagaDifficulty> Order => usual;

    protected override bool IsComparedByValues => true;

    static void IMemoryPackFormatterRegister.RegisterFormatter() =>
        PerEnumDataFormatter<PerDifficultyData<T>, SagaDifficulty, T>.Register(EnumValues);
}
