/*
 * Saved hero classes of a status, of which ShouldApplyStatus compares only the first.
 */
using Game.Characters;
using MemoryPack;

namespace Game.Arena;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class StatusFilter
{
    [MemoryPackOrder(0)] public CharacterClasses[]? classId;
}
