using MemoryPack;

namespace Game.Workshops.TrainingGrounds;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class TrainingGroundsData
{
    public const int SLOTS = 5;

    [MemoryPackOrder(0)] public TrainingGroundsSlotData[] slots = [];

    public void InitializeIfNeeded()
    {
        if (slots?.Length != SLOTS) slots = [.. Enumerable.Range(0, SLOTS).Select(_ => new TrainingGroundsSlotData())];
    }
}
