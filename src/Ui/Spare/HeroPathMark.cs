using System.Numerics;
using Engine;

namespace Game.Spare;

/// A mark on the displayed path along which a hero will walk: straight, a corner or the destination. The straight arrow is drawn pointing down, the corner
/// turning right.
public sealed class HeroPathMark : Component
{
    public required SceneObject Xsprite { get; init; }
    public required SceneObject arrowSprite { get; init; }
    public required SceneObject turnSprite { get; init; }

    public SceneObject? selectedMark
    {
        get;
        set
        {
            field = value;
            FadeIn();
        }
    }

    public void FadeIn() => selectedMark?.SetActive(true);

    /// Selects the mark for this point of a hero's path: an arrow, a turn, or a cross at the end. Rotates it according to the previous and the next point.
    public void UpdateRotation(Vector2 prevPosition, Vector2 nextPosition, bool isFinalMark)
    {
        var isStraight = prevPosition.X == nextPosition.X || prevPosition.Y == nextPosition.Y;
        selectedMark = isFinalMark ? Xsprite : isStraight ? arrowSprite : turnSprite;
        if (isFinalMark) return;
        var (incoming, outgoing) = (this.WorldPosition - prevPosition, nextPosition - this.WorldPosition);
        Object.Rotation = float.RadiansToDegrees(MathF.Atan2(incoming.Y, incoming.X)) + (isStraight ? 90 : 0);
        var turnsLeft = incoming.X * outgoing.Y > incoming.Y * outgoing.X;
        if (!isStraight) turnSprite.Scale = turnSprite.Scale with { Y = Math.Abs(turnSprite.Scale.Y) * (turnsLeft ? -1 : 1) };
    }

    protected override void OnCreate()
    {
        foreach (var mark in (SceneObject[])[Xsprite, arrowSprite, turnSprite]) mark.SetActive(false);
    }
}
