using Game.Campaign;
using Game.Saves;
using Game.StaticData.Tables;
using MemoryPack;

namespace Game.Dungeons;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class RovuvodeProgressData
{
    [MemoryPackOrder(0)] public List<SingleRovuvodeProgressData> progressData { get => field ??= []; set; } // before there were difficulties
    [MemoryPackOrder(1)] public List<RovuvodeCycle> accessoriesCycles { get => field ??= []; set; }
    [MemoryPackOrder(2)] public List<RovuvodeCategory>? visitedCategories;
    [MemoryPackOrder(3)] public PerDifficultyData<PerRovuvodeTypeData<SingleRovuvodeProgressData?>?> progressByDifficulty { get => field ??= new(); set; }
    [MemoryPackOrder(4)] public PerRovuvodeTypeData<Timeframe?> customTimeframes { get => field ??= new(); set; }
    [MemoryPackOrder(5)] public PerRovuvodeTypeData<PerDifficultyData<bool>?> visitedDifficulties { get => field ??= new(); set; }
    [MemoryPackOrder(6)] public PerRovuvodeTypeData<SagaDifficulty> lastVisitedDifficultyPerRovuvodeType { get => field ??= new(); set; }
}
