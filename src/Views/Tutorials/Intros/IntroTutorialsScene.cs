/*
 * Builds the introduction's screen: a blurred background, the adviser and a dialog with a ribbon,
 * a column for the steps and the closing button. The column starts empty and is filled by the view
 * when it gets its payload.
 */
using Engine;
using Engine.Animation;
using Engine.Building;
using Game.Kit;

namespace Game.Tutorials.Intros;

public static class IntroTutorialsScene
{
    public const string Name = "IntroTutorialsScene";

    const float Width = 640, Height = 820, AdviserRoom = 330, ButtonsAnimationDelay = 2;

    [SceneBuilder(Name)]
    public static IntroTutorialPresenterView Build(SceneObject root)
    {
        root.BlurBehind();
        // The room is 820 + 330 = 1150 high. The dialog takes the lower 820, which keeps
        // AdviserRoom free above it.
        var container = root.Child("Room").Center(720, Height + AdviserRoom).Shrinks().Child("Place").Fill().Pops();
        container.Child("Adviser").Top(0, 0, y: AdviserRoom + 198).Adviser("osric");
        var dialog = container.Frame().BlockTouches().Bottom(Width, Height);
        dialog.Ribbon("", textSize: 47, out var title).Top(Width * .85f, 115, y: -48);
        // Three steps need 3 * 172 + 2 * 34 = 584. Starting at 84 they end at 668, which leaves
        // 152 of the dialog's height for the button.
        return root.Add(new IntroTutorialPresenterView
        {
            titleText = title,
            stepsContainer = dialog.Column(IntroTutorialStepView.Gap).Top(560, 0, y: 84).Object,
            closeButton = DelayAppearance(dialog.ActionButton("General.Ok", Palette.Green, textSize: 38).AsDefault().Bottom(280, 84, y: 26)),
        });
    }

    /// Delays the button that closes the introduction until its last picture has appeared. The delay restarts each time the screen is opened.
    static ActionButton DelayAppearance(ActionButton button)
    {
        // The button has scale 0 while waiting, then grows to 1.08 and settles at 1.
        button.Object.Add(new Animator { IsUnscaled = true })
            .State("Waiting", new Clip(ButtonsAnimationDelay).Track(size => button.Object.Scale = new(size), (0, 0)), then: "ButtonsIn")
            .State("ButtonsIn", new Clip(.26f).Track(size => button.Object.Scale = new(size), (0, 0), (.18f, 1.08f), (.26f, 1)));
        return button;
    }
}
