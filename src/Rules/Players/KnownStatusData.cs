/*
 * Records by id that the player knows a status, saved in version-tolerant form.
 */
using MemoryPack;

namespace Game.Players;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class KnownStatusData
{
    [MemoryPackOrder(0)] public int id;
}
