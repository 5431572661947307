/*
 * Shows both saves of a conflict and passes the player's decision to CloudConflictViewModel.
 * UpdatePayload fills the cards, Select marks one of them and enables the continue button, and
 * Finish carries out the choice behind a loading dialog. Closing by any other way counts as
 * cancelling.
 */
using Game.CloudSaves.Linking;
using Game.Kit;
using Game.Screens;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Game.Wording;
using Infrastructure.Wiring;

namespace Game.CloudSaves;

/// Lets the player choose between the save of his account and that of this device.
public sealed class CloudConflictDialogView : PresentableScreen, IUIControllerView<ConflictResolutionArgs>
{
    [Inject] readonly CloudConflictViewModel viewModel = null!;

    ConflictResolutionArgs conflict = null!;

    public required SaveConflictOptionView localSaveOption { get; init; }
    public required SaveConflictOptionView cloudSaveOption { get; init; }
    public required ActionButton continueButton { get; init; }
    public required ActionButton cancelButton { get; init; }

    public override bool IsFullScreen => false;

    public void UpdatePayload(ConflictResolutionArgs payload)
    {
        conflict = payload;
        localSaveOption.Show(payload.localSaveData.playerData, viewModel.AgeOf(payload.localSaveData));
        cloudSaveOption.Show(payload.cloudSaveData.playerData, viewModel.AgeOf(payload.cloudSaveData));
        // Nothing can be confirmed before Select has run for this conflict.
        continueButton.Interactable = false;
    }

    public override bool OnBackCloseAttempt() => false;

    protected override void OnCreate()
    {
        localSaveOption.button.Clicked += () => Select(useLocal: true);
        cloudSaveOption.button.Clicked += () => Select(useLocal: false);
        continueButton.Clicked += () => Finish(() => viewModel.HandleConflictResolution(conflict, localSaveOption.IsSelected));
        cancelButton.Clicked += () => Finish(viewModel.Cancel);
        OnScreenClosingEvent += CancelIfUnanswered;
    }

    /// <summary>
    /// Sets both cards together so that just one is marked. HandleConflictResolution is later told
    /// only whether it is the local one.
    /// </summary>
    void Select(bool useLocal) => (localSaveOption.IsSelected, cloudSaveOption.IsSelected, continueButton.Interactable) = (useLocal, !useLocal, true);

    async void Finish(Func<Task<bool>> choice)
    {
        var waiting = CharacterAlertDialog.LoadLoadingDialog(GameConsts.Cloud.Connecting, GameConsts.Cloud.PleaseWait);
        var isDone = false;
        try { isDone = await choice(); }
        finally
        {
            if (waiting.IsAlive) waiting.destroyAndNotify();
            if (!isDone) CharacterAlertDialog.LoadSomethingWentWrongDialog();
            else if (IsAlive) CloseIfShowing();
        }
    }

    /// Cancels the choice between two saves if the dialog is closed before the player has chosen one.
    void CancelIfUnanswered()
    {
        // After a completed choice IsOpen is expected to be false, so the closing that follows
        // doesn't cancel it.
        if (viewModel.IsOpen) _ = viewModel.Cancel();
    }
}
