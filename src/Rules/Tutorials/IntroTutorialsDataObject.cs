using Infrastructure.Content;
using Infrastructure.Localization;

namespace Game.Tutorials;

/// The introductions to all features.
[Table("tutorials/intros.json")]
public sealed class IntroTutorialsDataObject
{
    public IReadOnlyList<IntroTutorialDataEntry> tutorialsData { get; init; } = [];

    public IntroTutorialDataEntry? GetTutorialData(IntroTutorialType tutorialType) => tutorialsData.FirstOrDefault(entry => entry.tutorialType == tutorialType);
}

/// The introduction to a feature. The title and the texts of its steps are localization keys.
public sealed record IntroTutorialDataEntry(IntroTutorialType tutorialType, string title, IReadOnlyList<IntroTutorialDataStep> tutorialSteps)
{
    public string TitleLocalized => title.Translate();
}

/// A step in the introduction to a feature of the game, with a text and a picture. stepTemplate determines the picture, see `IntroPictureBuilder`.
public sealed record IntroTutorialDataStep(string stepText, string stepTemplate)
{
    public string StepTextLocalized => stepText.Translate();
}
