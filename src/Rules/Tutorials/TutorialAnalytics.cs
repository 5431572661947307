/*
 * Extension methods that report the progress of tutorials as analytics events. Those about a
 * running tutorial begin with the id and name from Named, followed by their own values.
 */
using Game.Analytics;

namespace Game.Tutorials;

public static class TutorialAnalytics
{
    extension(IAnalyticsManager analytics)
    {
        public void ReportTutorialStart(TutorialType tutorialType) => analytics.Report("TutorialStart", Named(tutorialType));

        // Expects a step number that counts from 0: the first step is reported as 1.
        public void ReportTutorialStepComplete(TutorialType tutorialType, int stepNumber, bool isLastStep, bool didSkip) =>
            analytics.Report("TutorialStepCompleted", [.. Named(tutorialType), ("Step", stepNumber + 1), ("IsLastStep", isLastStep), ("Skipped", didSkip)]);

        public void ReportTutorialCompleted(TutorialType tutorialType, bool didSkip, bool isCheckpoint) =>
            analytics.Report("TutorialCompleted", [.. Named(tutorialType), ("Skipped", didSkip), ("IsCheckpoint", isCheckpoint)]);

        public void ReportIntroTutorialShowed(IntroTutorialType introTutorialType)
            => analytics.Report("TutorialIntroduction", ("TutorialName", $"{introTutorialType}"));
    }

    /// <summary>
    /// The id is the enum's numeric value, so renumbering TutorialType changes what is reported.
    /// </summary>
    static (string, object?)[] Named(TutorialType type) => [("TutorialId", (int)type), ("TutorialName", $"{type}")];
}
