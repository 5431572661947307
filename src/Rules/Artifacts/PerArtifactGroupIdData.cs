/*
 * Holds one value per artifact group. It registers its formatter itself because NoGenerate keeps
 * MemoryPack from generating one.
 */
using Game.StaticData.Tables;
using MemoryPack;

namespace Game.Artifacts;

[MemoryPackable(GenerateType.NoGenerate)]
public sealed partial class PerArtifactGroupIdData<T> : PerEnumData<ArtifactGroupId, T>, IMemoryPackFormatterRegister
{
    static void IMemoryPackFormatterRegister.RegisterFormatter() =>
        PerEnumDataFormatter<PerArtifactGroupIdData<T>, ArtifactGroupId, T>.Register(EnumValues);
}
