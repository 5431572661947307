/*
 * Saves level results by integer key with MemoryPack; reading levelProgress when null creates an
 * empty dictionary.
 */
using MemoryPack;

namespace Game.MiniEvents.Minigames;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class SurvivorMinigameProgressData
{
    [MemoryPackOrder(0)] public Dictionary<int, SurvivorLevelProgressData> levelProgress { get => field ??= []; set; }
}
