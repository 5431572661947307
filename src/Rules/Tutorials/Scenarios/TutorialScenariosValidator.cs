/*
 * Looks through the tutorial scenarios for mistakes in the content and describes each in a line of
 * text. Mistakes first compares the scenarios with each other, for shared starter tags and
 * repeated types, and then adds what ProblemsOf finds in each one alone. Nothing is played or
 * changed, as the checks rely only on the types and properties of steps and conditions.
 */
using Game.Campaign;
using Game.Tutorials.Steps;
using Infrastructure.Content;

namespace Game.Tutorials.Scenarios;

/// Checks that tutorials can start and end, have a reasonable length, and aren't shown to advanced players.
sealed class TutorialScenariosValidator(TutorialScenariosContainer tutorials, GameProgressMilestonesDataObject milestones) : IContentValidator
{
    /// <summary>
    /// Both limits are inclusive: 10 clicks pass, 11 are reported.
    /// </summary>
    const int MaxLines = 3, MaxClicks = 10;

    public IEnumerable<string> Mistakes() =>
    [
        .. from tag in tutorials.tutorialScenarios.CountBy(tutorial => tutorial.starterTag)
           where tag.Value > 1
           select $"tutorials/scenarios.json: {tag.Value} lessons begin at \"{tag.Key}\"",
        .. from type in tutorials.tutorialScenarios.CountBy(tutorial => tutorial.tutorialType)
           where type.Value > 1
           select $"tutorials/scenarios.json: {type.Key} is there {type.Value} times",
        .. from lesson in tutorials.tutorialScenarios from problem in ProblemsOf(lesson) select $"tutorials/scenarios.json: {lesson.tutorialType} {problem}",
    ];

    /// <summary>
    /// Yields every problem that applies, so one tutorial can appear several times in the result.
    /// </summary>
    IEnumerable<string> ProblemsOf(TutorialScenario tutorial)
    {
        TutorialStep[] steps = [.. tutorial.preparationSteps, .. tutorial.tutorialSteps];
        // A TutorialStepTag is replaced by the step it wraps, since the checks by type below would
        // otherwise miss that step.
        var played = steps.Select(step => step is TutorialStepTag tag ? tag.dynamicStep : step).ToArray();

        // Requires a condition that some stage up to MaxLearningStage is not yet won, which keeps
        // out players beyond it. Ids are compared character by character, where "10" comes before
        // "9", so they must be written to sort in playing order.
        if (!tutorial.unlockConditions.OfType<TutorialUnlockConditionStageCompleted>()
            .Any(stage => !stage.isCompleted && string.CompareOrdinal(stage.stageId, milestones.MaxLearningStage) <= 0))
            yield return $"would begin for those who have won {milestones.MaxLearningStage}";
        if (!tutorial.shouldShowSkipButton) yield return "can't be skipped";
        // Looks at the steps as written, so a step wrapped in a TutorialStepTag isn't examined
        // itself.
        if (steps.Any(step => step.NeedsTaggedObject)) yield return "has a step that needs a tag";
        // Each block counts 1 and each release -1, so the sum must be 0. Two blocks and one
        // release give 1 and are reported.
        if (played.OfType<TutorialStepInputBlock>().Sum(step => step.isEventSystemEnabled ? -1 : 1) != 0) yield return "doesn't free all that it locks";
        // Only the last part matters. A tutorial without any gives null here, which isn't true,
        // and passes.
        if (played.OfType<TutorialStepMultiPart>().LastOrDefault()?.shouldWaitForNextPart == true && !HasNextPart(tutorial))
            yield return "waits for a next part that doesn't come";
        // A final button or a checkpoint anywhere among the visible steps is enough to pass. The
        // last step can be read safely, since Any has already found one.
        if (played.Any(IsTopUp) && played[^1] is not TutorialStepButton && !tutorial.tutorialSteps.Any(step => step.isCheckpoint))
            yield return "would give its gift again to those who have spent it";
        // Toggles count as clicks unless they are immediate.
        if (played.Count(step => step is TutorialStepButton or TutorialStepToggle { immediate: false }) > MaxClicks)
            yield return $"leads through more than {MaxClicks} clicks";
        if (played.Any(step => LinesOf(step).Count > MaxLines)) yield return $"has more than {MaxLines} lines at once";
    }

    /// <summary>
    /// Accepts any other tutorial with a part that doesn't wait, whichever it is. Preparation steps
    /// count as well.
    /// </summary>
    bool HasNextPart(TutorialScenario tutorial)
        => tutorials.tutorialScenarios.Any(other => other != tutorial
            && other.preparationSteps.Concat(other.tutorialSteps).Any(step => step is TutorialStepMultiPart { shouldWaitForNextPart: false }));

    static bool IsTopUp(TutorialStep step)
        => step is TutorialStepEnsureHasBrew or TutorialStepEnsureHasEnergy or TutorialStepEnsureHasGold or TutorialStepEnsureHasHeroSoul;

    /// <summary>
    /// Steps of other types count as having no lines, so a new step type with a dialog must be
    /// added here to be checked.
    /// </summary>
    static IReadOnlyList<StoryState> LinesOf(TutorialStep step) => step switch
    {
        TutorialStepDialogButton button => button.storyState,
        TutorialStepDialogToggle toggle => toggle.storyState,
        TutorialStepDialogMask mask => mask.storyState,
        TutorialStepFocusMapOnTag map => map.storyState,
        _ => [],
    };
}
