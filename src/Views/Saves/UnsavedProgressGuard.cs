using Engine;
using Engine.Building;
using Game.Screens.Dialogs;
using Infrastructure.Device;
using Infrastructure.Localization;
using Infrastructure.Signals;
using Infrastructure.Waiting;

namespace Game.Saves;

/// Shows a warning while saving fails, and asks for confirmation if the player wants to quit then.
public sealed class UnsavedProgressGuard(Scene gameScene, Application application, ISaveGameService saves, IProjectContextSignalBus signals)
{
    const float SecondsBetweenTries = 1;

    SaveFailureIndicator? indicator;
    CharacterAlertDialog? question;

    public void Watch()
    {
        signals.Subscribe<SavingTroubleSignal>(ShowWarning);
        application.QuitConditions.Add(MayQuit);
    }

    void ShowWarning(SavingTroubleSignal trouble)
    {
        indicator?.Object.Destroy();
        indicator = trouble.isDiskRefusing ? new TemplateInstantiator<SaveFailureIndicator>(SaveFailureIndicator.Build).Create(gameScene.Root) : null;
    }

    /// True if the game can quit now. While saving fails, the player is asked first, but closing the window a second time quits without saving. If no dialog
    /// can be shown, for example during a tutorial, a visible warning is enough.
    bool MayQuit()
    {
        if (question is { IsAlive: true }) return !application.IsPaused;
        saves.AppGoingToBackgroundSave();
        if (saves.IsAllWritten) return true;

        question = CharacterAlertDialog.LoadDialog(
            "General.NotSaved.Question".Translate(), "General.NotSaved".Translate(), "Loading.OfflineStart.Quit".Translate(), "Cancel",
            CharacterAlertDialog.DialogSentiment.Negative, forceDialogToDisplayOnTopOfEverything: true);
        question.onAccept += application.Quit;
        TryWhileAsking(question).Forget();
        return indicator is not null && !question.IsDisplayedInStack;
    }

    /// Keeps trying to save while the player is asked whether to quit without saving. Quits the game as soon as everything is saved.
    async Task TryWhileAsking(CharacterAlertDialog dialog)
    {
        while (dialog.IsAlive)
        {
            saves.Save();
            await gameScene.Loop.Delay(SecondsBetweenTries, unscaled: true, dialog.DestroyToken);
            if (saves.IsAllWritten) application.Quit();
        }
    }
}
