using Game.Characters;

namespace Game.Workshops.TrainingGrounds;

/// Recognizes heroes who can't be selected because they are training, and offers the player to end their training.
public interface ITrainingGroundsLockHelper
{
    bool IsLocked(ICharacter character);

    /// Tells the player that the character is training, and offers to end the training. onAccept is called when he has ended it.
    void ShowLockDialog(ICharacter character, Action onAccept);

    /// Gives the experience gained so far and continues the training with the hero's current rate.
    void RestartCharacterTraining(ICharacter character) { }
}
