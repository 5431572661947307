/*
 * Answers lock questions from the training grounds, which Lazy looks up only on first use.
 */
using Game.Characters;
using Game.Workshops.TrainingGrounds;

namespace Tests.Years;

/// Heroes who train are never released for other tasks.
sealed class TrainingLock(Lazy<ITrainingGroundsManager> training) : ITrainingGroundsLockHelper
{
    public bool IsLocked(ICharacter character) => training.Value.IsCharacterTraining(character);
    /// <summary>
    /// Never calls onAccept, so whatever waits for consent doesn't go ahead.
    /// </summary>
    public void ShowLockDialog(ICharacter character, Action onAccept) { }
    public void RestartCharacterTraining(ICharacter character) => training.Value.RestartCharacterTraining(character.SerialId);
}
