using System.Numerics;
using Engine;
using Engine.Platform;

namespace Game.Tutorials;

/// For whoever plays by names: the hands that lead the player, on the board, in a lesson or anywhere else.
public static class TutorialHandFinder
{
    /// The point on the stage that one means, if a click there reaches it.
    public static Vector2? Find(GameHost game) =>
        game.Scene.Root.GetAll<TutorialHandObject>(includeInactive: false).Where(hand => hand.IsOn)
            .Select(hand => (Holder: HolderOf(hand), Point: hand.PointAt(hand.WorldPosition)))
            .Where(found => Means(found.Holder, game.StageInspector.ObjectAt(found.Point)))
            .Select(found => (Vector2?)found.Point)
            .FirstOrDefault();

    /// A copy has a wrapping of its own.
    static SceneObject HolderOf(TutorialHandObject hand) => hand.Object.Parent is { Children.Count: 1, Parent: { } holder } ? holder : hand.Object.Parent!;

    /// It hangs on what it points at, or floats over the board with its own guards.
    static bool Means(SceneObject holder, SceneObject? touched) =>
        touched is not null && (holder.Get<TutorialHandContainer>() is not null || IsIn(touched, holder) || IsIn(holder, touched));

    static bool IsIn(SceneObject? thing, SceneObject branch)
    {
        while (thing is not null && thing != branch) thing = thing.Parent;
        return thing is not null;
    }
}
