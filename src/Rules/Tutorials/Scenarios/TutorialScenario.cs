using Game.Tutorials.Steps;
using Infrastructure.Content;
using Infrastructure.Wiring;

namespace Game.Tutorials.Scenarios;

[Table("tutorials/scenarios.json")]
public sealed class TutorialScenariosContainer
{
    public IReadOnlyList<TutorialScenario> tutorialScenarios { get; init; } = [];
}

/// A tutorial, as defined in the content: hidden preparations, followed by the steps for the player.
public sealed record TutorialScenario
{
    public required TutorialType tutorialType { get; init; }

    /// The tutorial can start when an object with this tag is visible.
    public required string starterTag { get; init; }
    public IReadOnlyList<TutorialUnlockCondition> unlockConditions { get; init; } = [];

    /// Steps that run before the tutorial without being visible.
    public IReadOnlyList<TutorialStep> preparationSteps { get; init; } = [];
    public IReadOnlyList<TutorialStep> tutorialSteps { get; init; } = [];
    public bool shouldShowSkipButton { get; init; }
    public bool shouldNotTriggerOtherTutorials { get; init; }

    public bool UnlockConditionFulfilled(Container services) => unlockConditions.All(condition => condition.IsUnlocked(services));

    /// Returns a copy with additional steps, inserted at a position or at the end. With `clear`, they replace all others.
    public TutorialScenario AddSteps(IReadOnlyList<TutorialStep> newSteps, bool clear, int insertIndex = -1)
    {
        if (clear) return this with { tutorialSteps = newSteps };
        var index = insertIndex < 0 ? tutorialSteps.Count : insertIndex;
        return this with { tutorialSteps = [.. tutorialSteps.Take(index), .. newSteps, .. tutorialSteps.Skip(index)] };
    }
}
