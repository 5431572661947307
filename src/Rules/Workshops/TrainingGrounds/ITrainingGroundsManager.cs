using Game.Characters;

namespace Game.Workshops.TrainingGrounds;

/// The training grounds: five slots in which heroes gain experience over time, up to one level. Slots are counted from 0.
public interface ITrainingGroundsManager
{
    /// Raised when a hero was assigned or removed, can level up, or when a slot was unlocked or upgraded.
    event Action? OnTrainingStateChanged;

    bool IsAnyCharacterReadyForLevelUp { get; }

    /// True if an unlocked slot of the training grounds is empty, or if its hero can't gain more experience.
    bool HasUnproductiveSlot { get; }

    /// Assigns a hero to a slot of the training grounds. The previous hero, and the new one if he was in another slot, receive the experience from their
    /// training. 0 clears the slot.
    void SetCharacterForSlot(int slotIndex, int characterSerialId);
    void StopCharacterTraining(int characterSerialId);

    /// Gives the hero in this slot his experience and continues his training.
    void RestartSlot(int slotIndex);
    void RestartCharacterTraining(int characterSerialId);

    int GetGainedXpForCharacter(ICharacter character);
    bool IsCharacterTraining(ICharacter character);

    /// The seconds until a training hero can level up. -1 if he isn't training.
    long GetSecondsToLevelUp(ICharacter character);

    TrainingGroundsSlotData GetSlotData(int slotIndex);

    /// The experience per hour that the hero in this place of the training grounds gains. 0 if the place is empty.
    int GetXpHourForSlot(int slotIndex);

    /// Takes the price and unlocks a place in the training grounds, or upgrades it by one level. False if there is no further level, the previous place is
    /// locked, or the player has too few diamonds; nothing has changed then.
    bool UnlockOrUpgradeSlot(int slotIndex);
}
