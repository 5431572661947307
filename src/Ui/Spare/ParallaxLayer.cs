using System.Numerics;
using Engine;

namespace Game.Spare;

/// A layer of objects that moves endlessly: objects that leave it on one side appear again on the other.
public sealed class ParallaxLayer : Component
{
    Vector2 min, room;

    /// The distance by which this background layer moves if the player moves by 1.
    public required Vector2 layerMoveStep { get; init; }

    /// Calculates the area that the objects of this endless background layer cover, from their current positions.
    public void RefreshLayerBounds()
    {
        min = new(float.PositiveInfinity);
        var max = new Vector2(float.NegativeInfinity);
        foreach (var thing in Object.Children)
        {
            min = Vector2.Min(min, thing.Position - thing.Size / 2);
            max = Vector2.Max(max, thing.Position + thing.Size / 2);
        }
        room = Vector2.Max(max - min, Vector2.One);
    }

    public void ParallaxMove(float distance)
    {
        for (var i = 0; i < Object.Children.Count; i++)
        {
            var thing = Object.Children[i];
            var place = thing.Position + layerMoveStep * distance - min;
            thing.Position = min + new Vector2(Wrap(place.X, room.X), Wrap(place.Y, room.Y));
        }
    }

    static float Wrap(float place, float length) => place - length * MathF.Floor(place / length);
}
