/*
 * Goes through the tutorials once per call, runs the preparation steps of those that are unlocked
 * and not yet completed, and then saves them as completed, so that later calls skip them.
 */
using Game.Campaign;
using Game.Tutorials.Scenarios;
using Game.Tutorials.Steps;

namespace Tests.Years;

/// Completes tutorials as soon as they can start. Their goods are kept, and the actions that they teach are left to the habits.
static class Lessons
{
    public static void Attend(Lord lord)
    {
        var (progress, kingdom) = (lord.Get<IGameProgressManager>(), lord.Manor.Kingdom);
        foreach (var tutorial in lord.Get<TutorialScenariosContainer>().tutorialScenarios)
        {
            if (progress.DidCompleteTutorial(tutorial.tutorialType) || !tutorial.UnlockConditionFulfilled(kingdom)) continue;
            var gold = lord.Player.gold;
            foreach (var step in tutorial.preparationSteps.Where(step => step is not (TutorialStepWaitForSceneLoaded or TutorialStepWaitNoPopups)))
                lord.Manor.Run(async () =>
                {
                    using var context = new TutorialStepContext(kingdom, _ => Task.CompletedTask, [], default);
                    await step.Initialize(context);
                    await step.Execute(context);
                });
            // Lord.Judge compares the purse with the witness's balance in the evening, so gold
            // from the steps has to be counted: a rise from 100 to 600 is reported as 500.
            lord.Witness.Count("Gold", isSpent: false, nameof(Lessons), lord.Player.gold - gold);
            lord.Manor.Do(() => progress.SaveTutorialCompleted(tutorial.tutorialType));
        }
    }
}
