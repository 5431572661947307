using Game.StaticData.Tables;
using MemoryPack;

namespace Game.Artifacts;

[MemoryPackable(GenerateType.NoGenerate)]
public sealed partial class PerArtifactTypeData<T> : PerEnumData<ArtifactType, T>, IMemoryPackFormatterRegister
{
    static readonly ArtifactType[] types = [.. EnumValues.Where(type => type != ArtifactType.RandomArtifact)];

    protected override IReadOnlyList<ArtifactType> Order => types;

    static void IMemoryPackFormatterRegister.RegisterFormatter() =>
        PerEnumDataFormatter<PerArtifactTypeData<T>, ArtifactType, T>.Register(types);
}
