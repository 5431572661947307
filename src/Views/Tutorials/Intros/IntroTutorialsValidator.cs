/*
 * Checks the introductions' data with three independent queries and returns a message for each
 * mistake, or nothing if there are none. Names are checked by the same parser that draws the
 * pictures.
 */
using Infrastructure.Content;

namespace Game.Tutorials.Intros;

/// Checks that every feature has one introduction with three pictures, and that these can be drawn.
sealed class IntroTutorialsValidator(IntroTutorialsDataObject intros) : IContentValidator
{
    const int Steps = 3;

    /// <summary>
    /// Comparing the count with 1 finds both missing and duplicate introductions. A type with two
    /// entries is reported once.
    /// </summary>
    public IEnumerable<string> Mistakes() =>
    [
        .. from type in Enum.GetValues<IntroTutorialType>()
           where intros.tutorialsData.Count(entry => entry.tutorialType == type) != 1
           select $"tutorials/intros.json: {type} needs one introduction",
        .. from entry in intros.tutorialsData
           where entry.tutorialSteps.Count != Steps
           select $"tutorials/intros.json: {entry.tutorialType} needs {Steps} steps",
        .. from entry in intros.tutorialsData
           from step in entry.tutorialSteps
           from name in IntroPictureBuilder.UnknownNames(step.stepTemplate)
           select $"tutorials/intros.json: {entry.tutorialType}: nobody can draw \"{name}\"",
    ];
}
