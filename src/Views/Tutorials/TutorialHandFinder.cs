using System.Numerics;
using Engine;
using Engine.Platform;

namespace Game.Tutorials;

/// Finds the visible tutorial hands for scripted play.
public static class TutorialHandFinder
{
    /// The position at which a hand points, if a click there reaches its target. Null if there is none.
    public static Vector2? Find(GameHost game) =>
        game.Scene.Root.GetAll<TutorialHandObject>(includeInactive: false).Where(hand => hand.IsOn)
            .Select(hand => (Holder: HolderOf(hand), Point: hand.PointAt(hand.WorldPosition)))
            .Where(found => Means(found.Holder, game.StageInspector.ObjectAt(found.Point)))
            .Select(found => (Vector2?)found.Point)
            .FirstOrDefault();

    /// The object to which the hand is attached. Hands that were created from a template have an additional parent.
    static SceneObject HolderOf(TutorialHandObject hand) => hand.Object.Parent is { Children.Count: 1, Parent: { } holder } ? holder : hand.Object.Parent!;

    /// True if the clicked object is the hand's target. Hands above the board belong to a TutorialHandContainer.
    static bool Means(SceneObject holder, SceneObject? touched) =>
        touched is not null && (holder.Get<TutorialHandContainer>() is not null || IsIn(touched, holder) || IsIn(holder, touched));

    static bool IsIn(SceneObject? thing, SceneObject branch)
    {
        while (thing is not null && thing != branch) thing = thing.Parent;
        return thing is not null;
    }
}
