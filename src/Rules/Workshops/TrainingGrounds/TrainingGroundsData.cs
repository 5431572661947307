/*
 * Saves the slots of the training grounds and finds the one in which a hero trains.
 * InitializeIfNeeded must have filled the array before slots are accessed by index, since it is
 * empty at first.
 */
using Game.Characters;
using Game.Wording;
using MemoryPack;

namespace Game.Workshops.TrainingGrounds;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class TrainingGroundsData
{
    [MemoryPackOrder(0)] public TrainingGroundsSlotData[] slots = [];

    public TrainingGroundsData InitializeIfNeeded()
    {
        // Also true for null. The slots are replaced together, not extended, so none of their
        // contents are kept.
        if (slots?.Length != GameConsts.TrainingGrounds.SLOTS)
            slots = [.. Enumerable.Range(0, GameConsts.TrainingGrounds.SLOTS).Select(_ => new TrainingGroundsSlotData())];
        return this;
    }

    /// The slot in which a hero is training. Null if he isn't.
    public TrainingGroundsSlotData? SlotOf(ICharacter hero)
    {
        // Empty slots have the serial id 0, so a hero without a positive id would otherwise match
        // one of them.
        if (hero.SerialId <= 0) return null;
        foreach (var slot in slots)
            if (slot.characterSerialId == hero.SerialId && slot.slotLevel > 0) return slot;
        return null;
    }
}
