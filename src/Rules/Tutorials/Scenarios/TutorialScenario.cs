using Game.Tutorials.Steps;
using Infrastructure.Content;
using Infrastructure.Wiring;

namespace Game.Tutorials.Scenarios;

[Table("tutorials/scenarios.json")]
public sealed class TutorialScenariosContainer
{
    public IReadOnlyList<TutorialScenario> tutorialScenarios { get; init; } = [];
}

/// A lesson, as it is written: what it makes ready, and then where it leads the player.
public sealed record TutorialScenario
{
    public required TutorialType tutorialType { get; init; }

    /// It is offered wherever this tag appears.
    public required string starterTag { get; init; }
    public IReadOnlyList<TutorialUnlockCondition> unlockConditions { get; init; } = [];

    /// Nothing is seen of them.
    public IReadOnlyList<TutorialStep> preparationSteps { get; init; } = [];
    public IReadOnlyList<TutorialStep> tutorialSteps { get; init; } = [];
    public bool shouldShowSkipButton { get; init; }
    public bool shouldNotTriggerOtherTutorials { get; init; }

    public bool UnlockConditionFulfilled(Container services) => unlockConditions.All(condition => condition.IsUnlocked(services));

    /// With further steps before the one at that place, or at the end; or with these alone.
    public TutorialScenario AddSteps(IReadOnlyList<TutorialStep> newSteps, bool clear, int insertIndex = -1)
    {
        if (clear) return this with { tutorialSteps = newSteps };
        var place = insertIndex < 0 ? tutorialSteps.Count : insertIndex;
        return this with { tutorialSteps = [.. tutorialSteps.Take(place), .. newSteps, .. tutorialSteps.Skip(place)] };
    }
}
