/*
 * Builds the dialog's elements: a touchable blurred backdrop, and a frame with the prompt, the
 * text field and two buttons. The CharacterInputBox added to the root receives them and handles
 * their events.
 */
using Engine;
using Engine.Building;
using Game.Kit;

namespace Game.Heroes.Displays;

public static class CharacterInputBoxScene
{
    public const string Name = "CharacterInputBoxScene";

    [SceneBuilder(Name)]
    public static CharacterInputBox Build(SceneObject root)
    {
        root.Fill();
        var backdrop = root.BlurBehind().Touchable();
        // BlockTouches keeps taps on the frame from reaching the backdrop, where they would close
        // the dialog.
        var dialog = root.Frame().BlockTouches().Center(627, 458, y: 120).Pops();
        var box = root.Add(new CharacterInputBox
        {
            prompt = dialog.Text("", TextStyles.Strong(31)).Wrapped().AutoSize(20).Top(539, 84, y: 40),
            textField = dialog.WritingField("").Top(539, 80, y: 196),
            cancelButton = dialog.ActionButton("General.Cancel", Palette.Slate).BottomLeft(220, 109, x: 34, y: 36),
            confirmButton = dialog.ActionButton("General.Confirm", Palette.Blue).BottomRight(324, 109, x: -34, y: 36),
        });
        // Connected here because the component has no property for the backdrop.
        backdrop.Clicked += box.BackgroundTapped;
        return box;
    }
}
