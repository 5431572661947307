using Game.Characters;
using MemoryPack;

namespace Game.Arena;

/// A bonus for all characters that pass its filters.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class PotentialStatus
{
    [MemoryPackOrder(0)] public CharacterModifier? statModifier;
    [MemoryPackOrder(1)] public List<StatusFilter>? filters;
}
