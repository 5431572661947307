using System.Numerics;
using Engine;

namespace Game.Empire.Land;

/// On the layer of the map's signs: what lies over the map's lower part.
sealed class NameBars : Component
{
    /// Each covers what it fills.
    public SceneObject[] Bars { get; set; } = [];

    /// Each covers what those fill that are put in it.
    public SceneObject[] Places { get; set; } = [];

    public bool AreOver(Vector2 min, Vector2 max)
    {
        foreach (var bar in Bars)
            if (IsOver(bar, min, max)) return true;
        foreach (var place in Places)
            for (var i = 0; i < place.Children.Count; i++)
                if (IsOver(place.Children[i], min, max)) return true;
        return false;
    }

    static bool IsOver(SceneObject bar, Vector2 min, Vector2 max)
    {
        if (!bar.IsActive) return false;
        var (from, to) = bar.Bounds;
        return from.X < max.X && to.X > min.X && from.Y < max.Y && to.Y > min.Y;
    }
}
