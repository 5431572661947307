using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Empire.Land;

/// On the layer of the map's signs: what lies over the map.
sealed class MapOcclusionChecker : Component
{
    /// The map glides below them all the time, but they themselves seldom change.
    const double SecondsBetweenLooks = .1;

    readonly List<(Vector2 Min, Vector2 Max)> covered = [];
    double nextLook;

    /// Each covers what it fills.
    public SceneObject[] Bars { get; set; } = [];

    /// Each covers what those fill that are put in it, with all that hangs on them: the clock below a medal is wider than the medal.
    public SceneObject[] Places { get; set; } = [];

    /// Or the window ends there.
    public bool IsCovered(Vector2 min, Vector2 max)
    {
        if (Loop.UnscaledTime >= nextLook) LookAround();
        var edge = this.WindowSize.X / 2;
        if (min.X < -edge || max.X > edge) return true;
        foreach (var (from, to) in covered)
            if (from.X < max.X && to.X > min.X && from.Y < max.Y && to.Y > min.Y) return true;
        return false;
    }

    void LookAround()
    {
        nextLook = Loop.UnscaledTime + SecondsBetweenLooks;
        covered.Clear();
        foreach (var bar in Bars) Add(bar);
        foreach (var place in Places) AddParts(place);
    }

    void AddParts(SceneObject whole)
    {
        for (var i = 0; i < whole.Children.Count; i++)
        {
            var part = whole.Children[i];
            if (!part.IsActive) continue;
            Add(part);
            AddParts(part);
        }
    }

    /// An empty row covers nothing, wherever it stands.
    void Add(SceneObject part)
    {
        var (min, max) = part.Bounds;
        if (part.IsActive && min.X < max.X && min.Y < max.Y) covered.Add((min, max));
    }
}
