using Infrastructure.Content;
using Infrastructure.Localization;

namespace Game.Tutorials;

/// What new features tell of themselves.
[Table("tutorials/intros.json")]
public sealed class IntroTutorialsDataObject
{
    public IReadOnlyList<IntroTutorialDataEntry> tutorialsData { get; init; } = [];

    public IntroTutorialDataEntry? GetTutorialData(IntroTutorialType tutorialType) => tutorialsData.FirstOrDefault(entry => entry.tutorialType == tutorialType);
}

/// Title and sentences are keys of texts.
public sealed record IntroTutorialDataEntry(IntroTutorialType tutorialType, string title, IReadOnlyList<IntroTutorialDataStep> tutorialSteps)
{
    public string TitleLocalized => title.Translate();
}

/// The template tells what stands in the picture, see `IntroPictureBuilder`.
public sealed record IntroTutorialDataStep(string stepText, string stepTemplate)
{
    public string StepTextLocalized => stepText.Translate();
}
