using Game.Characters;
using Game.Screens.Dialogs;
using Game.Wording;
using Infrastructure.Localization;

namespace Game.Workshops.TrainingGrounds;

public sealed class TrainingGroundsLockHelper(ITrainingGroundsManager training) : ITrainingGroundsLockHelper
{
    public bool IsLocked(ICharacter character) => training.IsCharacterTraining(character);

    public void ShowLockDialog(ICharacter character, Action onAccept) => CharacterAlertDialog.LoadDialog(
        GameConsts.TrainingGrounds.LockDialogText(character), "General.Attention".Translate(), "General.Remove".Translate(), "Cancel",
        CharacterAlertDialog.DialogSentiment.Positive).onAccept += () =>
        {
            training.StopCharacterTraining(character.SerialId);
            onAccept();
        };

    public void RestartCharacterTraining(ICharacter character) => training.RestartCharacterTraining(character.SerialId);
}
