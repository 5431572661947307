using Game.Screens.Dialogs;
using Infrastructure.Device;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Battles;

/// Whoever closes the window in the middle of a battle hears that he turns back from it, and has paid for it. A second time he means it.
sealed class UnfinishedBattleGuard(Application application, IBattleOrchestrator battles) : IInitializable, IDisposable
{
    CharacterAlertDialog? question;

    public void Initialize() => application.Objections.Add(MayQuit);

    public void Dispose() => application.Objections.Remove(MayQuit);

    bool MayQuit()
    {
        if (question is { IsAlive: true } || battles.currBattleInfo is not { Payment: not null, result: BattleInfoResult.NotSet }) return true;
        question = CharacterAlertDialog.LoadDialog("Battle.Unfinished.Text".Translate(),
            "Battle.Unfinished.Title".Translate(), "Loading.OfflineStart.Quit".Translate(), "Cancel",
            CharacterAlertDialog.DialogSentiment.Negative, forceDialogToDisplayOnTopOfEverything: true);
        question.onAccept += application.AskToQuit;
        return !question.IsDisplayedInStack;                      // a lesson lets no question in
    }
}
