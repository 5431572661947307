using Game.Characters;
using MemoryPack;

namespace Game.Arena;

/// A stat bonus for all characters that pass its filters, for example from an arena tier or from the pillars of power.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class PotentialStatus
{
    [MemoryPackOrder(0)] public CharacterModifier? statModifier;
    [MemoryPackOrder(1)] public List<StatusFilter>? filters;
}
