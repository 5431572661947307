using Game.Characters;

namespace Game.Workshops.TrainingGrounds;

/// Handles heroes who can't be selected because they are training.
public interface ITrainingGroundsLockHelper
{
    bool IsLocked(ICharacter character);

    /// onAccept is called when the player has ended the training.
    void ShowLockDialog(ICharacter character, Action onAccept);

    /// Gives the experience gained so far and continues the training with the hero's current rate.
    void RestartCharacterTraining(ICharacter character) { }
}
