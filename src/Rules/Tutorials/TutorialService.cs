using Game.Analytics;
using Game.Campaign;
using Game.Players;
using Game.Tutorials.Scenarios;
using Game.Tutorials.Steps;
using Game.Tutorials.Tags;
using Infrastructure.Diagnostics;
using Infrastructure.Logging;
using Infrastructure.Wiring;

namespace Game.Tutorials;

/// Runs tutorials, one at a time, and remembers which ones the player has completed. After each one, starts the next one that is possible.
public sealed class TutorialService(
    Lazy<IGameProgressManager> progress, IAnalyticsManager analytics, ILocalPlayerProvider players, TutorialTagService tags, Container services)
    : ITutorialService
{
    readonly OrderedDictionary<TutorialType, TutorialScenario> scenarios = [];
    TutorialScenarioRunner? current;
    bool isWaitingForNextTutorial;

    public bool IsTutorialPlaying => current is not null || isWaitingForNextTutorial;
    public bool IsBlockingInput => current?.IsBlockingInput ?? isWaitingForNextTutorial;
    public TutorialType? CurrentlyPlayingTutorialType => current?.Scenario.tutorialType;

    /// The type of screen that the tutorial currently allows. Isn't reset when a tutorial ends, so it is only meaningful while one is running.
    public TutorialScreenType AllowedScreenType { get; private set; }
    public bool ShouldShowSkipButton => current is { Scenario.shouldShowSkipButton: true };

    /// While true, input stays blocked after a tutorial has ended, because a second one that belongs to it follows. The second one must set it to false
    /// again.
    public void SetIsWaitingForNextTutorial(bool value) => isWaitingForNextTutorial = value;

    /// Registers a tutorial. Ignored if there is already one of this type.
    public void SubscribeScenario(TutorialType type, TutorialScenario scenario) => scenarios.TryAdd(type, scenario);
    public void UnSubscribeScenario(TutorialType type) => scenarios.Remove(type);

    public bool TutorialWasPlayed(TutorialType type) => progress.Value.DidCompleteTutorial(type);

    /// Starts a tutorial. False if it can't start. Otherwise completes with true when it and all tutorials that followed it have ended.
    public async Task<bool> TryPlayTutorial(TutorialType type, bool ignoreUnlockConditions = false)
    {
        var isInExplore = players.LocalPlayer?.data.shouldLoadIntoExplore == true;
        if (isInExplore && type != TutorialType.PlayerLevelUp || current is not null) return false;
        if (Find(type) is not { } scenario) return false;
        if (!ignoreUnlockConditions && (TutorialWasPlayed(type) || !scenario.UnlockConditionFulfilled(services))) return false;
        return await Play(scenario);
    }

    public bool AreTutorialUnlockConditionsFulfilled(TutorialType type) => Find(type)?.UnlockConditionFulfilled(services) == true;

    public void AddTutorialSteps(TutorialType type, IReadOnlyList<TutorialStep> steps, bool clear, int insertIndex)
    {
        if (scenarios.TryGetValue(type, out var scenario)) scenarios[type] = scenario.AddSteps(steps, clear, insertIndex);
        else VududuzLogger.LogError($"Trying to add tutorial steps for a tutorial of an unknown type: {type}");
    }

    /// Skips the tutorial. It counts as completed.
    public void AbortTutorial()
    {
        if (current is not { } run) return;
        BugsnagWrapper.Breadcrumb($"Aborting tutorial {run.Scenario.tutorialType}, also marking it as done");
        progress.Value.SaveTutorialCompleted(run.Scenario.tutorialType);
        (current, isWaitingForNextTutorial) = (null, false);
        run.AbortScenario();
    }

    async Task<bool> Play(TutorialScenario scenario)
    {
        var (type, place) = (scenario.tutorialType, scenario.starterTag);
        var wasSeen = tags.IsStarterSeen(place);
        var run = current = new(
            scenario, services, analytics, AllowScreenOf, () => SaveTutorialCompleted(type, isCheckpoint: true),
            () => wasSeen ? !tags.IsStarterSeen(place) : tags.IsStarterCovered(place));
        BugsnagWrapper.Breadcrumb($"Playing Tutorial: {type}");
        var end = await run.PlayScenario();
        if (current != run) return true;                             // the tutorial was skipped, which has already been handled
        current = null;
        if (end != TutorialScenarioRunner.End.Done) isWaitingForNextTutorial = false;
        if (end == TutorialScenarioRunner.End.NotPrepared) return false;        // the tutorial can be started again
        SaveTutorialCompleted(type, isCheckpoint: false);
        if (!scenario.shouldNotTriggerOtherTutorials) await TryPlayAllTutorials();
        return true;
    }

    /// Only starts tutorials whose starting point is currently visible. Other tutorials would wait for the player to return there and block all screens until
    /// then.
    async Task TryPlayAllTutorials()
    {
        foreach (var scenario in scenarios.Values.ToArray())
            if (tags.IsStarterSeen(scenario.starterTag) && await TryPlayTutorial(scenario.tutorialType)) return;
    }

    void AllowScreenOf(TutorialStep step)
    {
        if (step.AllowedScreenType != TutorialScreenType.None) AllowedScreenType = step.AllowedScreenType;
    }

    void SaveTutorialCompleted(TutorialType type, bool isCheckpoint)
    {
        analytics.ReportTutorialCompleted(type, didSkip: false, isCheckpoint);
        progress.Value.SaveTutorialCompleted(type);
    }

    TutorialScenario? Find(TutorialType type)
    {
        if (scenarios.TryGetValue(type, out var scenario)) return scenario;
        VududuzLogger.LogError($"Doesn't exist tutorial of type: {type}");
        return null;
    }
}
