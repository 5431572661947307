using Game.Battles.Hud.Pause;
using Game.Screens.Dialogs;
using Infrastructure.Device;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Battles;

/// Whoever closes the window in the middle of a battle hears that he turns back from it, and what he loses. Who has seen that and closes it again means it.
sealed class BattleQuitConfirmation(Application application, IBattleOrchestrator battles) : IInitializable, IDisposable
{
    CharacterAlertDialog? question;

    public void Initialize() => application.Objections.Add(MayQuit);

    public void Dispose() => application.Objections.Remove(MayQuit);

    bool MayQuit()
    {
        if (question is { IsAlive: true }) return !application.IsPaused;
        if (battles.currBattleInfo is not { status: BattleStatus.InProgress, result: BattleInfoResult.NotSet } battle) return true;
        question = CharacterAlertDialog.LoadDialog(
            (battle.IsPaid ? "Battle.Unfinished.Text" : "Battle.Menu.RetreatConfirmText").Translate() + PauseBattleContainer.RetreatNoteFor(battle.StageData),
            "Battle.Unfinished.Title".Translate(), "Loading.OfflineStart.Quit".Translate(), "Cancel",
            CharacterAlertDialog.DialogSentiment.Negative, forceDialogToDisplayOnTopOfEverything: true);
        question.onAccept += application.AskToQuit;
        return !question.IsDisplayedInStack;                      // a lesson lets no question in
    }
}
