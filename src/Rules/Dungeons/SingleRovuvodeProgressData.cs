using Game.Saves;
using MemoryPack;

namespace Game.Dungeons;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class SingleRovuvodeProgressData
{
    [MemoryPackOrder(0)] public string? rovuvodeId;
    [MemoryPackOrder(1)] public int maxUnlockedLevel;
    [MemoryPackOrder(2)] public List<RovuvodeLevelProgressData> perLevelData { get => field ??= []; set; }
    [MemoryPackOrder(3)] public Timeframe? customTimeframe;
}
