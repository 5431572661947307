/*
 * Builds the object trees for the tutorial's pointing hands, its dialog and the overlay that
 * blocks input, and attaches the component that drives each tree. TutorialHand and HandBesideWords
 * both start from PointingHand, then add their own visibility or placement. The builders only
 * create objects: the attached components later move the hand, fill in the texts or switch the
 * touch areas on.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Screens.Sorting;

namespace Game.Tutorials;

public static class TutorialWidgetExtensions
{
    extension(ISceneElement at)
    {
        public TutorialHandObject PointingHand()
        {
            var hand = at.Child("Hand");
            // The fixed turn sits on a child because TutorialHandObject overwrites the rotation of
            // the hand itself whenever it changes sides. It also scales this child to fit the
            // target: for a shorter side of 100, .8 * 100 / 96 gives about .83.
            var arm = hand.Child("Arm").Turned(35);
            arm.Icon("hand", 96).Top(96, 96).Swings(new(0, -24), seconds: .85f);
            return hand.Add(new TutorialHandObject { Arm = arm });
        }

        /// Adds a hand at the end of a button's text, so that it stays readable. Drawn above neighbouring elements.
        public TutorialHandObject HandBesideWords()
        {
            var hand = at.PointingHand().Place(new(.8f, .4f), width: 0, height: 0, x: 0, y: 0);
            hand.Object.Add(new SortingLayerController { sortingIndexOffset = 1 });
            return hand;
        }

        /// Creates a dialog that fills the screen. Pictures are shown above the text.
        public TutorialDialog TutorialDialog()
        {
            var root = at.Child("TutorialDialog").Fill();
            // Covers the whole dialog root, so a click anywhere or the Enter key reaches the same
            // button.
            var touch = root.Child("Touch").Add(new TouchArea()).Fill().Touchable().PressedByEnter();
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

        /// Creates a hand above all screens. It is initially hidden.
        public TutorialHandContainer TutorialHand(ISceneElement seenWith)
        {
            var container = at.Child("TutorialHand").Fill().OnCanvas(SortingLayer.UITopFeedback);
            var blockingBg = container.Child("Blocking").Add(new TouchArea()).Fill().Touchable().Hidden();
            // Gets no size here, since the container's LateUpdate copies the size and position of
            // the guarded button onto it. Until a button is guarded, it stays hidden.
            var clickCatcher = container.Child("ClickCatcher").Add(new TouchArea()).Touchable().Hidden();
            return container.Add(new TutorialHandContainer
            {
                world = seenWith,
                blockingBg = blockingBg,
                clickCatcher = clickCatcher,
                hand = container.PointingHand().Hidden(),
            });
        }
    }
}
