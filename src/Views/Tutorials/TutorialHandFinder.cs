using System.Numerics;
using Engine;
using Engine.Platform;
using Game.Screens;
using Game.Tutorials.Mask;

namespace Game.Tutorials;

/// For whoever plays by names: the hands that lead the player, on the board, in a lesson or anywhere else.
public static class TutorialHandFinder
{
    /// The point of the stage that the fingertip touches, unless another screen has opened above the hand.
    public static Vector2? Find(GameHost game)
    {
        var covering = game.Services.Get<IScreensStackManager>().TopScreen is { IsOn: true, IsTransientPopup: false } top ? top : null;
        return game.Scene.Root.GetAll<TutorialHandObject>(includeInactive: false)
            .Where(hand => hand.IsOn && (covering is null || hand.Object.IsInside(covering.Object) || hand.Object.GetInParents<InputMask>() is not null))
            .Select(hand => (Vector2?)hand.PointAt(hand.WorldPosition)).FirstOrDefault();
    }
}
