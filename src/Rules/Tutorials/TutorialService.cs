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

/// Plays one lesson at a time, remembers who has had which, and goes on to the next that may begin.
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

    /// Stays as the last step left it: nobody asks when no lesson is playing.
    public TutorialScreenType AllowedScreenType { get; private set; }
    public bool ShouldShowSkipButton => current is { Scenario.shouldShowSkipButton: true };

    /// Between two lessons that are one for the player.
    public void SetIsWaitingForNextTutorial(bool value) => isWaitingForNextTutorial = value;

    /// The first one of a type stays.
    public void SubscribeScenario(TutorialType type, TutorialScenario scenario) => scenarios.TryAdd(type, scenario);
    public void UnSubscribeScenario(TutorialType type) => scenarios.Remove(type);

    public bool TutorialWasPlayed(TutorialType type) => progress.Value.DidCompleteTutorial(type);

    /// False if it may not begin; else true when it is over, and all that followed it.
    public async Task<bool> TryPlayTutorial(TutorialType type, bool ignoreUnlockConditions = false)
    {
        var isAbroad = players.LocalPlayer?.data.shouldLoadIntoExplore == true;
        if (isAbroad && type != TutorialType.PlayerLevelUp || current is not null) return false;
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

    /// The player has had enough of it. It doesn't come back.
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
        if (current != run) return true;                             // it was skipped: all is settled, and another one may be playing
        current = null;
        if (end != TutorialScenarioRunner.End.Done) isWaitingForNextTutorial = false;
        if (end == TutorialScenarioRunner.End.NotPrepared) return false;        // and may be tried again
        SaveTutorialCompleted(type, isCheckpoint: false);
        if (!scenario.shouldNotTriggerOtherTutorials) await TryPlayAllTutorials();
        return true;
    }

    /// Looks anew where the player is. A lesson for a place that he has left would wait for him to come back, and let no screen open.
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
