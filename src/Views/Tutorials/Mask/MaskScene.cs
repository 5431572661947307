/*
 * Builds the InputMask with the parts it controls, and registers it as the ITutorialMask. Light,
 * facade, hand and skip button start hidden, and InputMask shows them when a step needs them.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Layout;
using Game.Widgets.Stories;
using Infrastructure.Wiring;

namespace Game.Tutorials.Mask;

/// Creates the mask that covers all screens during tutorials.
public static class MaskScene
{
    public const string Name = "MaskScene";

    const int AboveAll = 10_000;

    /// The width of a tutorial's dialog text in wide windows, where it is beside the game's central column.
    const float WidthBeside = 540;

    [SceneBuilder(Name)]
    public static InputMask Build(SceneObject root)
    {
        root.OnCanvas(SortingLayer.UITopFeedback, AboveAll);
        // Created before the light, the speaker and the facade. The facade has to stay in front of
        // the speaker to receive the clicks meant for the highlighted object.
        var blocker = root.Child("Blocker").Add(new TouchArea()).FillWindow().Touchable();
        var light = root.Child("Light").Add(new TutorialSpotlight()).FillWindow().Hidden();
        var story = new CharacterStoryDialogViewModel();
        var speaker = root.CharacterStoryDialog(story);
        // Changes only the width of the speech when the window becomes wide or narrow. The height
        // is kept by the with expression.
        speaker.Object.Add(new WideWindowObserver
        {
            Changed = isWide => speaker.content.SizeDelta = speaker.content.SizeDelta with
            {
                X = isWide ? WidthBeside : StoryDialogElements.SpeechWidth
            },
        });
        var facade = root.Child("Facade").Add(new TouchArea()).Touchable(new TutorialTargetButton()).Hidden();
        return root.Add(new InputMask
        {
            light = light,
            inputBlocker = blocker,
            speaker = speaker,
            facadeButton = facade,
            tutorialHand = facade.PointingHand().Hidden(),
            tapToSkip = root.SkipButton().Hidden(),
        });
    }
}

sealed class InputMaskInstaller() : SceneInstaller(MaskScene.Name)
{
    /// <summary>
    /// Code that asks for ITutorialMask gets the InputMask, without depending on its type.
    /// </summary>
    public override void Install(Container services) => services.Alias<ITutorialMask, InputMask>();
}
