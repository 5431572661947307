using Game.Characters;

namespace Game.Workshops.TrainingGrounds;

/// Five places in which heroes learn by themselves, until they have gathered one level. Places count from 0.
public interface ITrainingGroundsManager
{
    /// Somebody came, went or is ready for his next level, or a place was opened or improved.
    event Action? OnTrainingStateChanged;

    bool IsAnyCharacterReadyForLevelUp { get; }

    /// An open place stands empty, or its hero can learn no more.
    bool HasUnproductiveSlot { get; }

    /// Whoever was there, and the hero himself where he trained before, is given what he has learnt. 0 only empties the place.
    void SetCharacterForSlot(int slotIndex, int characterSerialId);
    void StopCharacterTraining(int characterSerialId);

    /// Gives the hero what he has learnt, and he goes on.
    void RestartSlot(int slotIndex);
    void RestartCharacterTraining(int characterSerialId);

    int GetGainedXpForCharacter(ICharacter character);
    bool IsCharacterTraining(ICharacter character);

    /// -1 for those who don't train.
    long GetSecondsToLevelUp(ICharacter character);

    TrainingGroundsSlotData GetSlotData(int slotIndex);

    /// 0 as long as nobody learns there.
    int GetXpHourForSlot(int slotIndex);

    /// Pays, and opens the place or takes it to its next level.
    /// False where there is none, the place before it is closed or diamonds are missing: then nothing has changed.
    bool UnlockOrUpgradeSlot(int slotIndex);
}
