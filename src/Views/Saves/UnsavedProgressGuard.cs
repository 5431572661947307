using Engine;
using Engine.Building;
using Game.Screens.Dialogs;
using Infrastructure.Device;
using Infrastructure.Localization;
using Infrastructure.Signals;
using Infrastructure.Waiting;

namespace Game.Saves;

/// As long as the disk refuses the player's progress, a sign says so, and nobody leaves without having been told.
public sealed class UnsavedProgressGuard(Scene game, Application application, ISaveGameService saves, IProjectContextSignalBus signals)
{
    const float SecondsBetweenTries = 1;

    SaveFailureIndicator? sign;
    CharacterAlertDialog? question;

    public void Watch()
    {
        signals.Subscribe<SavingTroubleSignal>(ShowSign);
        application.Objections.Add(MayQuit);
    }

    void ShowSign(SavingTroubleSignal trouble)
    {
        sign?.Object.Destroy();
        sign = trouble.isDiskRefusing ? new TemplateInstantiator<SaveFailureIndicator>(SaveFailureIndicator.Build).Create(game.Root) : null;
    }

    /// Who has seen the question and closes the window again means it. Where none can open, as in a lesson, it is enough that he has seen the sign.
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
        return sign is not null && !question.IsDisplayedInStack;
    }

    /// As soon as the disk has it, nothing keeps him any more.
    async Task TryWhileAsking(CharacterAlertDialog asked)
    {
        while (asked.IsAlive)
        {
            saves.Save();
            await game.Loop.Delay(SecondsBetweenTries, unscaled: true, asked.DestroyToken);
            if (saves.IsAllWritten) application.Quit();
        }
    }
}
