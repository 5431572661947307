using System.Numerics;
using Engine;
using Engine.Platform;
using Game.Screens;
using Game.Tutorials.Mask;

namespace Game.Tutorials;

/// Finds where a tutorial's pointing hand points, so that automated tests can click there.
public static class TutorialHandTargetFinder
{
    /// The position to which the first visible tutorial hand points. Hands that are covered by another screen are ignored. Null if there is none.
    public static Vector2? Find(GameContext game)
    {
        var covering = game.Services.Get<IScreensStackManager>().TopScreen is { IsOn: true, IsTransientPopup: false } top ? top : null;
        return game.Scene.Root.GetAll<TutorialHandObject>(includeInactive: false)
            .Where(hand => hand.IsOn && (covering is null || hand.Object.IsInside(covering.Object) || hand.Object.GetInParents<InputMask>() is not null))
            .Select(hand => (Vector2?)hand.PointAt(hand.WorldPosition)).FirstOrDefault();
    }
}
