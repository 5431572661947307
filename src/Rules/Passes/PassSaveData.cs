using MemoryPack;

namespace Game.Passes;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class PassSaveData
{
    [MemoryPackOrder(0)] public Dictionary<int, BattlePassRunningCycleData> perCycleData { get => field ??= []; set; }
    [MemoryPackOrder(1)] public long currentCycleEnd;
    [MemoryPackOrder(2)] public int currentCycleNumber;
    [MemoryPackOrder(3)] public long nextTimeResetDaily;
    [MemoryPackOrder(4)] public long nextTimeResetWeekly;
    [MemoryPackOrder(5)] public long currentCycleStart;
    [MemoryPackOrder(6)] public PassType passType;
    [MemoryPackOrder(7)] public bool isQuestsResetNeeded;
}
