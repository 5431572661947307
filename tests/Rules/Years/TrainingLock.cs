using Game.Characters;
using Game.Workshops.TrainingGrounds;

namespace Tests.Years;

/// Whoever trains is left alone: this player never ends a training for something else.
sealed class TrainingLock(Lazy<ITrainingGroundsManager> training) : ITrainingGroundsLockHelper
{
    public bool IsLocked(ICharacter character) => training.Value.IsCharacterTraining(character);
    public void ShowLockDialog(ICharacter character, Action onAccept) { }
    public void RestartCharacterTraining(ICharacter character) => training.Value.RestartCharacterTraining(character.SerialId);
}
