/*
 * Links starter tags to scenarios: the constructor subscribes to the tag service, and the handler
 * finds the first scenario with the tag's id and starts it.
 */
using Game.Tutorials.Scenarios;
using Game.Tutorials.Tags;
using Infrastructure.Waiting;

namespace Game.Tutorials;

/// Starts a tutorial when the player sees the place at which it begins.
public sealed class TutorialsManager
{
    readonly TutorialScenariosContainer scenarios;
    readonly TutorialService tutorials;

    public TutorialsManager(TutorialTagService tags, TutorialScenariosContainer scenarios, TutorialService tutorials)
    {
        (this.scenarios, this.tutorials) = (scenarios, tutorials);
        tags.OnTutorialStarterTagAdded += OnTutorialStarterTagAdded;
    }

    void OnTutorialStarterTagAdded(ITutorialStarterTag starterTag)
    {
        // A tag without a scenario is ignored. Otherwise the scenario is subscribed under its type
        // first, since playing names only the type.
        if (scenarios.tutorialScenarios.FirstOrDefault(tutorial => tutorial.starterTag == starterTag.TagId) is not { } scenario) return;
        tutorials.SubscribeScenario(scenario.tutorialType, scenario);
        tutorials.TryPlayTutorial(scenario.tutorialType).Forget();
    }
}
