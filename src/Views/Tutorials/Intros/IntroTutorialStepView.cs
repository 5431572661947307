/*
 * Builds and fills one row of an introduction. Build creates the layout once with empty content,
 * and LoadStep then sets the picture, the text and the arrow for a step.
 */
using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Art;
using Game.Kit;
using Game.Widgets.Lists;

namespace Game.Tutorials.Intros;

/// A step in the introduction to a feature of the game: a picture with its explanation. An arrow leads to the next step.
public sealed class IntroTutorialStepView : AnimatedListItem
{
    public const float Height = 172, Gap = 34;

    public required SceneObject stepContentContainer { get; init; }
    public required Label stepText { get; init; }
    public required SceneObject arrowContainer { get; init; }

    /// <summary>
    /// Of the width of 560, the picture takes 10 to 266 and the text 282 to 546, which leaves 16
    /// between them. The arrow hangs below the row, in the gap before the next one.
    /// </summary>
    public static IntroTutorialStepView Build(SceneObject root)
    {
        root.Top(560, Height);
        var row = root.ListRow(Height).Fill();
        return root.Add(new IntroTutorialStepView
        {
            stepContentContainer = row.Child("Picture").Left(256, Height - 20, x: 10),
            stepText = row.Text("", TextStyles.Strong(25)).Wrapped().AutoSize(18).Aligned(Align.Start).Right(264, Height - 20, x: -14),
            arrowContainer = row.Icon("arrow", 38).Rotated(90).Below(gap: 1).Object,
            delayBetweenItems = .45f,
        });
    }

    public void LoadStep(IntroTutorialDataStep step, RgbColor background, bool isLast)
    {
        // Cleared first, as AddTo only adds objects and a second call would otherwise stack two
        // pictures.
        IntroPictureBuilder.AddTo(stepContentContainer.Clear(), step.stepTemplate, background);
        stepText.Text = step.StepTextLocalized;
        arrowContainer.SetActive(!isLast);
    }
}
