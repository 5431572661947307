using Engine;
using Engine.Building;
using Engine.Input;
using Engine.Typography;
using Game.Art;
using Game.Kit;
using Game.Kit.Surfaces;
using SkiaSharp;

namespace Game.Widgets.Stories;

public static class StoryDialogElements
{
    /// The default distance between a character's speech and the lower edge of the screen.
    public const float SpeechFoot = 330;
    public const float SpeechWidth = 686;

    static readonly RgbColor shade = 0x1C0E30;

    /// Adds a button for skipping a dialog or a tutorial. It is above the top panel, where it covers neither titles nor close buttons.
    public static ActionButton SkipButton(this ISceneElement parent) =>
        parent.ActionButton("General.Skip", Palette.Slate, textSize: 28, icon: "speed").TopRight(176, 60, x: -12, y: 14);

    /// Adds a dialog that covers the screen while a character is speaking.
    public static CharacterStoryDialogView CharacterStoryDialog(this ISceneElement parent, CharacterStoryDialogViewModel viewModel)
    {
        var root = parent.Child("CharacterStoryDialog").Fill();
        var shadow = root.Paint("Shade", (canvas, _) => canvas.DrawColor(shade.Alpha(.5), SKBlendMode.SrcOver)).FillWindow();
        var touch = root.Child("Touch").Add(new TouchArea()).FillWindow().Touchable().PressedByEnter();
        var container = root.Child("Room").Fill();
        var content = container.Child("Content").Bottom(SpeechWidth, 180, y: SpeechFoot);
        var speaker = content.Child("Speaker").Top(0, 0, y: 20);
        var speech = content.Paint(new SpeechBubbleBackground(Palette.Ivory, Side.Up, .5f)).Fill();
        var plate = speech.NamePlate("", out var name);
        return root.Add(new CharacterStoryDialogView
        {
            ViewModel = viewModel,
            actionButton = touch,
            nextMark = speech.Icon("arrow", 28).BottomRight(x: -46, y: 18).Mirrored().Swings(new(6, 0), seconds: .9f).Object,
            skipButton = content.SkipButton().Top(),
            generalBackground = shadow,
            room = container,
            content = content,
            speakerPlace = speaker,
            speech = speech,
            namePlate = plate,
            nameText = name,
            sayingText = speech.Text("", TextStyles.Strong(31)).Wrapped().AutoSize(22).Aligned(Align.Start).Fill(sides: 41, ends: 22).Move(x: -5),
        });
    }
}
