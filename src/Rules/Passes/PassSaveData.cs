using Infrastructure.Clocks;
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

    [MemoryPackIgnore] public BattlePassRunningCycleData? CurrentCycle => perCycleData.GetValueOrDefault(currentCycleNumber);

    public bool IsCurrentCycleRunning(ITimeProvider clock) => currentCycleStart.IsInPastOrEqual(clock) && currentCycleEnd.isInFuture(clock);

    /// Sets the current cycle. If there already are data for it, its progress continues.
    public void SetNewCycleData(PassCycle cycle, BattlePassCycleDefinition definition)
    {
        (currentCycleStart, currentCycleEnd, currentCycleNumber) = (cycle.Start.toTimestamp(), cycle.End.toTimestamp(), cycle.Number);
        isQuestsResetNeeded = true;
        perCycleData.CreateIfMissing(cycle.Number).cycleDefinitionId = definition.Id;
    }

    /// Deletes the player's progress in this pass, for example the Battle Pass. Called while the pass isn't unlocked.
    public void ResetData()
    {
        perCycleData.Clear();
        (currentCycleStart, currentCycleEnd, currentCycleNumber, nextTimeResetDaily, nextTimeResetWeekly) = (0, 0, 0, 0, 0);
        isQuestsResetNeeded = true;
    }
}
