using Game.Campaign;
using Game.Tutorials.Scenarios;
using Game.Tutorials.Steps;

namespace Tests.Years;

/// Attended as soon as they may begin. What one tops up is kept; where it points, the habits go by themselves.
static class Lessons
{
    public static void Attend(Lord lord)
    {
        var (progress, kingdom) = (lord.Get<IGameProgressManager>(), lord.Manor.Kingdom);
        foreach (var lesson in lord.Get<TutorialScenariosContainer>().tutorialScenarios)
        {
            if (progress.DidCompleteTutorial(lesson.tutorialType) || !lesson.UnlockConditionFulfilled(kingdom)) continue;
            var gold = lord.Player.gold;
            foreach (var step in lesson.preparationSteps.Where(step => step is not (TutorialStepWaitForSceneLoaded or TutorialStepWaitNoPopups)))
                lord.Manor.Run(async () =>
                {
                    using var run = new TutorialStepContext(kingdom, _ => Task.CompletedTask, [], default);
                    await step.Initialize(run);
                    await step.Execute(run);
                });
            lord.Witness.Count("Gold", isSpent: false, nameof(Lessons), lord.Player.gold - gold);
            lord.Manor.Do(() => progress.SaveTutorialCompleted(lesson.tutorialType));
        }
    }
}
