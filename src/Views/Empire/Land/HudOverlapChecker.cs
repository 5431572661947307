using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Empire.Land;

/// Checks whether the HUD covers a part of the map.
sealed class HudOverlapChecker : Component
{
    /// The time between two updates of the covered areas, which change rarely.
    const double SecondsBetweenLooks = .1;

    readonly List<(Vector2 Min, Vector2 Max)> covered = [];
    double nextLook;

    /// HUD elements that cover their own area.
    public SceneObject[] Bars { get; set; } = [];

    /// HUD containers that cover the areas of their children, including everything that extends beyond them.
    public SceneObject[] Places { get; set; } = [];

    /// True if the HUD or the window's edge covers a part of this area.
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

    /// Adds the area of an element. Empty or inactive ones cover nothing.
    void Add(SceneObject part)
    {
        var (min, max) = part.Bounds;
        if (part.IsActive && min.X < max.X && min.Y < max.Y) covered.Add((min, max));
    }
}
