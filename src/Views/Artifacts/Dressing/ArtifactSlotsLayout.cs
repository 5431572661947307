/*
 * Places the child slots along one side of their parent, shrinking them if needed but never
 * enlarging them. It compares the scale that a column and a row would allow.
 */
using System.Numerics;
using Engine;

namespace Game.Artifacts.Dressing;

/// Arranges the artifact slots at one side of the hero, as a column or as a row, whichever is larger.
sealed class ArtifactSlotsLayout(bool isRight, float size) : Component, ILayout
{
    const float Gap = 14, Edge = 24;

    public void LayOut()
    {
        var (places, room) = (Object.Children, Object.Size);
        var length = places.Count * (size + Gap) - Gap;
        var (down, across) = (room.Y / length, Math.Min((room.X - Edge) / length, room.Y / size));
        var scale = Math.Min(1, Math.Max(down, across));
        // A row is used only if a column must shrink and the row shrinks less. Three slots of 112
        // need 364, so a room of 600 by 273 gives down .75 and across 1.58: a row at full scale.
        var (isRow, step) = (down < Math.Min(1, across), scale * (size + Gap));
        var side = isRight ? 1 : 0;
        for (var i = 0; i < places.Count; i++)
        {
            // Counting backwards on the right keeps the first slot leftmost on both sides.
            var (fromEdge, fromMiddle) = isRow ? (step * (isRight ? places.Count - 1 - i : i), 0f) : (0f, step * ((places.Count - 1) / 2f - i));
            places[i].AnchorMin = places[i].AnchorMax = new(side, .5f);
            places[i].Scale = new(scale);
            places[i].Position = new Vector2((Edge + scale * size / 2 + fromEdge) * (1 - 2 * side), fromMiddle);
        }
    }
}
