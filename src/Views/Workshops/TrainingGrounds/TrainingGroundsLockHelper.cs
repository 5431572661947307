/*
 * Lets other screens ask whether a hero is held by the training grounds, free him after a
 * confirmation and resume his training, all by passing the calls on to the manager.
 */
using Game.Characters;
using Game.Screens.Dialogs;
using Game.Wording;

namespace Game.Workshops.TrainingGrounds;

public sealed class TrainingGroundsLockHelper(ITrainingGroundsManager training) : ITrainingGroundsLockHelper
{
    public bool IsLocked(ICharacter character) => training.IsCharacterTraining(character);

    /// <summary>
    /// Only accepting has an effect here. Training is stopped before onAccept runs, so the caller's
    /// next step comes after the hero's release.
    /// </summary>
    public void ShowLockDialog(ICharacter character, Action onAccept) => CharacterAlertDialog.LoadDialog(
        GameConsts.TrainingGrounds.LockDialogText(character), GameConsts.GeneralStrings.AttentionCapitalized, GameConsts.GeneralStrings.Remove, "Cancel",
        CharacterAlertDialog.DialogSentiment.Positive).onAccept += () =>
        {
            training.StopCharacterTraining(character.SerialId);
            onAccept();
        };

    public void RestartCharacterTraining(ICharacter character) => training.RestartCharacterTraining(character.SerialId);
}
