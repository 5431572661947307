using Game.Analytics;
using Game.Shell.Navigation;
using Game.Tutorials.Steps;
using Infrastructure.Logging;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Tutorials.Scenarios;

/// Runs a tutorial once. Afterwards, however it ends, the mask and all locks and subscriptions are removed.
sealed class TutorialScenarioRunner(
    TutorialScenario scenario, Container services, IAnalyticsManager analytics,
    Action<TutorialStep> onStepStarted, Action onCompletedCheckpoint, Func<bool> isPlaceLost)
{
    public const string MASK_SCENE_ID = "MaskScene";

    const int MaxFramesHeld = 10;

    readonly CancellationTokenSource aborted = new();
    readonly Stack<IDisposable> locks = [];
    readonly ISceneNavigationService navigation = services.Get<ISceneNavigationService>();
    TutorialStep? current;
    bool isPrepared, isLitOrOver;

    public enum End { Done, Failed, Skipped, NotPrepared }

    public TutorialScenario Scenario => scenario;
    public bool IsBlockingInput => current is not TutorialStepWaitBase { shouldNotBlockInput: true };

    public async Task<End> PlayScenario()
    {
        try
        {
            LockInputAtStart().Forget();
            if (scenario.preparationSteps.Count > 0) CancelIfCovered().Forget();
            foreach (var step in scenario.preparationSteps) await Prepare(step);
            isPrepared = true;
            await PlaySteps();
            return End.Done;
        }
        catch (OperationCanceledException) when (aborted.IsCancellationRequested) { return isLitOrOver ? End.Skipped : End.NotPrepared; }
        catch (Exception e)
        {
            VududuzLogger.LogReportedError($"Could not complete tutorial {scenario.tutorialType} due to {e.Message} stack trace: {e.StackTrace}");
            return isPrepared ? End.Failed : End.NotPrepared;
        }
        finally
        {
            isLitOrOver = true;
            while (locks.TryPop(out var inputLock)) inputLock.Dispose();
            if (navigation.IsSceneLoaded(MASK_SCENE_ID)) await navigation.UnloadScene(MASK_SCENE_ID);
        }
    }

    /// Ends the tutorial at its current step, whatever that is waiting for, and reports it as skipped.
    public void AbortScenario()
    {
        var number = current is null ? -1 : scenario.tutorialSteps.ToList().IndexOf(current);
        aborted.Cancel();
        analytics.ReportTutorialStepComplete(scenario.tutorialType, number, isLastStep: number == scenario.tutorialSteps.Count - 1, didSkip: true);
        analytics.ReportTutorialCompleted(scenario.tutorialType, didSkip: true, current?.isCheckpoint == true);
    }

    /// Blocks input until the first step is visible, since the player could otherwise open a screen that the tutorial doesn't allow. Only for a short time,
    /// since the tutorial may be waiting for the player.
    async Task LockInputAtStart()
    {
        using var held = services.Get<ITutorialScreenStackAdapter>().LockInput();
        var framesLeft = MaxFramesHeld;
        await FrameSchedulerProvider.Current.Until(() => isLitOrOver || !navigation.IsDisplayingLoadingProgressOverlay && --framesLeft < 0);
    }

    /// Cancels the tutorial if, before its first step is visible, its starting point is covered or the player has left it. It is offered again later.
    /// Otherwise it would block all other screens without a way to skip it.
    async Task CancelIfCovered()
    {
        await FrameSchedulerProvider.Current.Until(() => isLitOrOver || isPlaceLost());
        if (!isLitOrOver) aborted.Cancel();
    }

    async Task Prepare(TutorialStep step)
    {
        current = step;
        using var context = Begin();
        await step.Initialize(context).WaitAsync(aborted.Token);
        await step.Execute(context);
    }

    async Task PlaySteps()
    {
        if (scenario.tutorialSteps.Count > 0) analytics.ReportTutorialStart(scenario.tutorialType);
        foreach (var (number, step) in scenario.tutorialSteps.Index())
        {
            current = step;
            onStepStarted(step);
            using var context = Begin();
            await SetTutorialItems(await step.Initialize(context).WaitAsync(aborted.Token));
            if (step.isCheckpoint) onCompletedCheckpoint();
            await step.Execute(context);
            analytics.ReportTutorialStepComplete(scenario.tutorialType, number, isLastStep: number == scenario.tutorialSteps.Count - 1, didSkip: false);
            if (step.AllowedScreenType == TutorialScreenType.None) continue;
            var stage = services.Get<ITutorialScreenStackAdapter>();
            await FrameSchedulerProvider.Current.Until(() => stage.TopScreenType == step.AllowedScreenType, aborted.Token);
        }
    }

    TutorialStepContext Begin() => new(services, SetTutorialItems, locks, aborted.Token);

    async Task SetTutorialItems(TutorialsItemData items)
    {
        var mask = await LoadMask();
        aborted.Token.ThrowIfCancellationRequested();
        mask.SetTutorialItems(items);
        isLitOrOver = true;
    }

    /// Loads the tutorial's mask, which covers all screens except for the object that the player has to touch. Keeps the active scene unchanged, since other
    /// code may need it.
    async Task<ITutorialMask> LoadMask()
    {
        if (navigation.GetLoadedSceneContainer(MASK_SCENE_ID) is { } loaded) return loaded.Get<ITutorialMask>();
        var active = navigation.GetActiveSceneName();
        var mask = await navigation.LoadScene(new(MASK_SCENE_ID, LoadMode.Additive));
        if (!mask.IsOk) throw new InvalidOperationException("Unexpected error occurred in TutorialScenario, result is not OK!");
        if (navigation.IsSceneLoaded(active)) navigation.SetActiveScene(active);      // the scene may have been unloaded meanwhile
        return mask.Value.Get<ITutorialMask>();
    }
}
