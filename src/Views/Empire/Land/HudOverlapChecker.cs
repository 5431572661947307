using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Empire.Land;

/// Checks whether the HUD covers a part of the map.
sealed class HudOverlapChecker : Component
{
    /// The seconds between two updates of the list of areas that the HUD covers. These areas change rarely.
    const double SecondsBetweenChecks = .1;

    readonly List<(Vector2 Min, Vector2 Max)> covered = [];
    double nextCheck;

    /// Elements of the HUD whose own rectangle covers the map. Containers whose children cover it belong to Places.
    public SceneObject[] Bars { get; set; } = [];

    /// HUD containers whose children cover the map. Children count with their complete area, even if they extend beyond the container.
    public SceneObject[] Places { get; set; } = [];

    /// True if the HUD or the window's edge covers a part of this area of the kingdom's screen. The corners are in world coordinates.
    public bool IsCovered(Vector2 min, Vector2 max)
    {
        if (Loop.UnscaledTime >= nextCheck) FindCoveredAreas();
        var edge = this.WindowSize.X / 2;
        if (min.X < -edge || max.X > edge) return true;
        foreach (var (from, to) in covered)
            if (from.X < max.X && to.X > min.X && from.Y < max.Y && to.Y > min.Y) return true;
        return false;
    }

    void FindCoveredAreas()
    {
        nextCheck = Loop.UnscaledTime + SecondsBetweenChecks;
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

    /// Adds the area of a HUD element to the areas in which the map is covered. Empty or inactive elements are ignored.
    void Add(SceneObject part)
    {
        var (min, max) = part.Bounds;
        if (part.IsActive && min.X < max.X && min.Y < max.Y) covered.Add((min, max));
    }
}
