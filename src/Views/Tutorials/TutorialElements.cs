using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Screens.Sorting;

namespace Game.Tutorials;

public static class TutorialElements
{
    /// The position of the fingertip in the picture of the tutorial hand, as a share of its size.
    static readonly Vector2 fingertip = new(.48f, .93f);

    extension(ISceneElement parent)
    {
        /// Adds a hand that points at the element from the given side. Drawn above neighbouring elements of the same screen.
        public TutorialHandObject PointingHand(HandPositions side = HandPositions.BottomRight)
        {
            var hand = parent.Child("Hand");
            hand.Add(new SortingLayerController { sortingIndexOffset = 1 });
            var icon = hand.HandIcon(TutorialHandObject.FullSize).Pulses(least: .82f, most: 1, seconds: .85f, pause: 0);
            var pointing = hand.Add(new TutorialHandObject { Arm = icon.Object.Parent! });
            pointing.SetScaleAndRotation(1, side);
            return pointing;
        }

        /// Adds the picture of a pointing hand whose fingertip is at the element's position.
        public SpriteGraphic HandIcon(float size)
        {
            var icon = parent.Child("Arm").Rotated(35).Icon("hand", size);
            icon.Object.Pivot = fingertip;
            return icon;
        }

        /// Creates a dialog that fills the screen. Pictures are shown above the text.
        public TutorialDialog TutorialDialog()
        {
            var root = parent.Child("TutorialDialog").Fill();
            var touch = root.Child("Touch").Add(new TouchArea()).FillWindow().Touchable().PressedByEnter();
            var dialog = root.Child("Dialog").Bottom(686, 170);
            var speech = dialog.Paint(new SpeechBubbleBackground(Palette.Ivory, Side.Left, .5f)).Right(536, 150);
            return root.Add(new TutorialDialog
            {
                dialog = dialog,
                characterImage = dialog.Child("Face").Add(new SpriteGraphic()).Left(120, 120),
                name = speech.Text("", TextStyles.Strong(25) with { Color = Palette.Quiet }).Aligned(Align.Start).TopLeft(460, 32, x: 28, y: 14),
                saying = speech.Text("", TextStyles.Strong(27)).Wrapped().AutoSize(19).Aligned(Align.Start).TopLeft(480, 84, x: 28, y: 50),
                next = speech.Icon("arrow", 30).BottomRight(x: -52, y: 14).Mirrored().Swings(new(8, 0), seconds: .9f).Object,
                customContent = dialog.Child("CustomContent").Bottom(536, 180, x: 75, y: 160),
                clickCatcher = touch,
            });
        }

        /// Creates the hand that points at objects during tutorials, above all screens. It is initially hidden. `seenWith` is an object of the scene at whose
        /// positions it can point.
        public TutorialHandContainer TutorialHand(ISceneElement seenWith)
        {
            var container = parent.Child("TutorialHand").Fill().OnCanvas(SortingLayer.UITopFeedback);
            var blockingBg = container.Child("Blocking").Add(new TouchArea()).FillWindow().Touchable().Hidden();
            var clickCatcher = container.Child("ClickCatcher").Add(new TouchArea()).Touchable().Hidden();
            var target = container.Child("Target");
            return container.Add(new TutorialHandContainer
            {
                world = seenWith,
                blockingBg = blockingBg,
                clickCatcher = clickCatcher,
                targetArea = target,
                hand = target.PointingHand().Hidden(),
            });
        }
    }
}
