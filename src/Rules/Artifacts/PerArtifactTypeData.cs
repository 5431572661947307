/*
 * Holds one value per artifact type, artifacts first and accessories after them. The formatter is
 * registered with the same list as Order, so both must keep using it.
 */
using Game.StaticData.Tables;
using MemoryPack;

namespace Game.Artifacts;

[MemoryPackable(GenerateType.NoGenerate)]
public sealed partial class PerArtifactTypeData<T> : PerEnumData<ArtifactType, T>, IMemoryPackFormatterRegister
{
    static readonly ArtifactType[] types = [.. ArtifactTypeExtensions.AllValidArtifactValues, .. ArtifactTypeExtensions.AllValidAccessoryValues];

    protected override IReadOnlyList<ArtifactType> Order => types;

    /// <summary>
    /// Compares numbers, so a new type outside Weapon to Banner gets no slot, even if it is in the
    /// list above.
    /// </summary>
    protected override bool HasSlot(ArtifactType type) => type is >= ArtifactType.Weapon and <= ArtifactType.Banner;

    static void IMemoryPackFormatterRegister.RegisterFormatter() =>
        PerEnumDataFormatter<PerArtifactTypeData<T>, ArtifactType, T>.Register(types);
}
