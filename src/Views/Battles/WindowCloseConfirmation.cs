using Game.Battles.Hud.Pause;
using Game.Screens.Dialogs;
using Infrastructure.Device;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Battles;

/// Asks for confirmation if the window is closed during a battle, since that counts as a retreat. Closing it again quits without asking.
sealed class WindowCloseConfirmation(Application application, IBattleOrchestrator battles) : IInitializable, IDisposable
{
    CharacterAlertDialog? dialog;

    public void Initialize() => application.QuitConditions.Add(MayQuit);

    public void Dispose() => application.QuitConditions.Remove(MayQuit);

    bool MayQuit()
    {
        if (dialog is { IsAlive: true }) return !application.IsPaused;
        if (battles.currBattleInfo is not { status: BattleStatus.InProgress, result: BattleInfoResult.NotSet } battle) return true;
        dialog = CharacterAlertDialog.LoadDialog(
            (battle.IsPaid ? "Battle.Unfinished.Text" : "Battle.Menu.RetreatConfirmText").Translate() + PauseBattleContainer.RetreatNoteFor(battle.StageData),
            "Battle.Unfinished.Title".Translate(), "Loading.OfflineStart.Quit".Translate(), "Cancel",
            CharacterAlertDialog.DialogSentiment.Negative, forceDialogToDisplayOnTopOfEverything: true);
        dialog.onAccept += application.AskToQuit;
        return !dialog.IsDisplayedInStack;                      // if the dialog can't be shown, as during tutorials, the window closes without a question
    }
}
