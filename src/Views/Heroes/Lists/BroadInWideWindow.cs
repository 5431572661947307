using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Heroes.Lists;

/// Where the window has room for it, twice as many heroes stand side by side.
sealed class BroadInWideWindow : Component, ILayout
{
    const float Margins = 100;

    public required AllHeroesVisuals Grid { get; init; }

    /// What the list stands on grows with it.
    public SceneObject? Sheet { get; init; }

    public void LayOut()
    {
        var width = Grid.Object.SizeDelta.X;
        Grid.Breadth = this.WindowSize.X >= 2 * width / Grid.Breadth + Margins ? 2 : 1;
        Sheet?.SizeDelta += new Vector2(Grid.Object.SizeDelta.X - width, 0);
    }
}
