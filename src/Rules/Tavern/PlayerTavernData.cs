/*
 * Holds the saved state of the tavern's refreshes, which RefreshIfDue and RefreshByRequest change.
 */
using MemoryPack;

namespace Game.Tavern;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class PlayerTavernData
{
    /// <summary>
    /// Counts the refreshes requested by the player, and returns to 0 when a timed one is due.
    /// </summary>
    [MemoryPackOrder(0)] public int resetsUsed;
    /// <summary>
    /// A timestamp in milliseconds, where 0 means that no visit has been scheduled yet.
    /// </summary>
    [MemoryPackOrder(1)] public long nextUpdateTime;
}
