using Game.Characters;
using MemoryPack;

namespace Game.Artifacts;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class ArtifactInstanceData
{
    [MemoryPackOrder(0)] public int serialId;
    [MemoryPackOrder(1)] public int characterSerialId;
    [MemoryPackOrder(2)] public int artifactSetId;
    [MemoryPackOrder(3)] public ArtifactType artifactType;
    [MemoryPackOrder(4)] public int rank;
    [MemoryPackOrder(5)] public int level;
    [MemoryPackOrder(6)] public CharacterModifier? primaryModifier;
    [MemoryPackOrder(7)] public List<CharacterModifier>? subModifiers;
    [MemoryPackOrder(8)] public int unsuccessfulUpgradeAttempts;
    [MemoryPackOrder(9)] public Dictionary<ArtifactModifier, float>? glyphEnchantBySubstat;
    [MemoryPackOrder(10)] public Dictionary<ArtifactModifier, int>? glyphEnchantAttemptsBySubstat;

    /// The attributes with which it was made. Every fourth level has brought another one.
    [MemoryPackIgnore] public int ExtraSubModifiers => (subModifiers?.Count ?? 0) - level / 4;
}
