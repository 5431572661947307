/*
 * Builds the tutorial's pointing hand and the full-screen overlay that carries one, starting from
 * any placed element. TutorialHand calls PointingHand for its own hand and passes the touch areas
 * to the container, which shows and hides them together with it.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Game.Kit;

namespace Game.Tutorials;

public static class TutorialWords
{
    extension(IPlaced at)
    {
        public TutorialHandObject PointingHand()
        {
            var hand = at.Child("Hand");
            hand.Child("Arm").Turned(35).Icon("hand", 96).Top(96, 96).Swings(new(0, -24), seconds: .85f);
            return hand.Add(new TutorialHandObject());
        }

        /// Fills the stage, above all screens; nothing is seen of it until it is asked.
        public TutorialHandContainer TutorialHand(IPlaced seenWith)
        {
            var container = at.Child("TutorialHand").Fill().OnCanvas(SortingLayer.UITopFeedback);
            var blockingBg = container.Child("Blocking").Add(new TouchArea()).Fill().Touchable().Hidden();
            // Has no size of its own: the container's LateUpdate fits it to the guarded button.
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
