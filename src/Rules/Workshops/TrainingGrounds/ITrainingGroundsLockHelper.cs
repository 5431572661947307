using Game.Characters;

namespace Game.Workshops.TrainingGrounds;

/// For whoever chooses heroes, and meets one who is training.
public interface ITrainingGroundsLockHelper
{
    bool IsLocked(ICharacter character);

    /// Calls back when the player has ended the training.
    void ShowLockDialog(ICharacter character, Action onAccept);

    /// Gives what was learnt so far, and goes on at the rate that holds now.
    void RestartCharacterTraining(ICharacter character) { }
}
