/*
 * Saves progress by integer key with MemoryPack; a null dictionary is replaced on first read.
 */
using MemoryPack;

namespace Game.MiniEvents.Minigames;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class ReverseRunnerProgressData
{
    [MemoryPackOrder(0)] public Dictionary<int, ReverseRunnerLevelProgressData> levelProgress { get => field ??= []; set; }
}
