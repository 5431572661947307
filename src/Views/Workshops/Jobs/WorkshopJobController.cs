using Game.Empire;
using Game.GetMore;
using Game.Players;
using Game.Screens.Dialogs;
using Game.Screens.Routing;
using Infrastructure.Localization;
using Infrastructure.Waiting;
using static Game.Screens.Dialogs.CharacterAlertDialog;

namespace Game.Workshops.Jobs;

/// Starts, finishes and cancels the jobs of workshops, such as the forge. Asks for confirmation if necessary, and tells the player why something isn't
/// possible.
public sealed class WorkshopJobController(IConfirmationDialogHelper confirmations, MapScreensManager router, ILocalPlayerProvider players)
{
    /// Starts the workshop's job of this level. If that isn't possible, tells the player why and returns false.
    public bool Start(Workshop workshop, int level) => HandleResult(workshop.Start(level));

    /// Starts and finishes a job for diamonds, after a confirmation.
    public void StartAtOnce(Workshop workshop, int level, Action onStarted) => AskForDiamonds(workshop, level, () => workshop.GetInstantCost(level), () =>
    {
        if (!HandleResult(workshop.StartAtOnce(level))) return;
        onStarted();
        Collect(workshop, level);
    });

    /// Asks whether to finish a job for diamonds or to cancel it. If the following confirmation is closed, this question is shown again.
    public void SkipOrStop(Workshop workshop, int level)
    {
        if (workshop.GetActiveStateForLevel(level) != WorkshopJobState.Running) return;
        var texts = WorkshopTexts.Of(workshop.House);
        confirmations.LoadSkipOrStopDialog(() => workshop.GetDiamondSkipCost(level), $"{texts.Keys}.SkipOrStopDialog.Body".Translate(), Skip, Stop,
            $"{texts.Keys}.SkipOrStopDialog.Title".Translate(), DialogSentiment.Positive);

        void Skip()
        {
            if (workshop.GetActiveStateForLevel(level) != WorkshopJobState.Running) return;
            if (AskForDiamonds(workshop, level, () => workshop.GetDiamondSkipCost(level), FinishNow) is { } dialog)
                dialog.onReject += () => SkipOrStop(workshop, level);
        }

        void FinishNow()
        {
            if (HandleResult(workshop.Skip(level))) Collect(workshop, level);
        }

        void Stop()
        {
            var dialog = LoadDialog($"{texts.Keys}.{texts.StopKey}.Body".Translate(), $"{texts.Keys}.{texts.StopKey}.Title".Translate(),
                "General.Stop".Translate().InCapitals(), "General.Cancel".Translate(), DialogSentiment.Negative);
            dialog.KeepOpenWhile(() => workshop.GetActiveStateForLevel(level) == WorkshopJobState.Running);
            dialog.onAccept += () => workshop.Cancel(level).Forget();
            dialog.onReject += () => SkipOrStop(workshop, level);
        }
    }

    public void Collect(Workshop workshop, int level) => CollectAsync(workshop, level).Forget();

    async Task CollectAsync(Workshop workshop, int level)
    {
        var outcome = await workshop.Collect(level);
        await EndOfBattle();
        HandleResult(outcome);
    }

    /// Shows the confirmation for paying with diamonds. Null if none is needed or if the job can't be finished.
    CharacterAlertDialog? AskForDiamonds(Workshop workshop, int level, Func<int> cost, Action buy)
    {
        var texts = WorkshopTexts.Of(workshop.House);
        if (players.LocalPlayer!.diamonds < cost()) LoadDiamondsNeededDialog(cost());
        else if (!workshop.HasRoom(level)) HandleResult(WorkshopOrderResult.ArmyIsFull);
        else return confirmations.LoadSkippableUpdatableDiamondsConfirmationDialog(
            cost, $"{texts.Keys}.{texts.AtOnceKey}.Body".Translate(), texts.Preference, buy,
            $"{texts.Keys}.{texts.AtOnceKey}.Title".Translate(), DialogSentiment.Positive);
        return null;
    }

    bool HandleResult(WorkshopOrderResult outcome)
    {
        switch (outcome)
        {
            case WorkshopOrderResult.ArmyIsFull when router.HasRoute(new ArmyCapRequestedSignal(maxedOutState: true)):
                router.Open(
                new ArmyCapRequestedSignal(maxedOutState: true)); break;
            case WorkshopOrderResult.ArmyIsFull: LoadDefaultDialog("GetMore.ArmyCapReached".Translate()); break;
            case WorkshopOrderResult.NoConnection: ShowConnectionErrorDialog(); break;
        }
        return outcome == WorkshopOrderResult.Done;
    }
}
