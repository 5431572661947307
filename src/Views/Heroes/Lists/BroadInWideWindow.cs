using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Heroes.Lists;

/// Where the window has room for it, twice as many heroes stand side by side.
sealed class BroadInWideWindow : Component, ILayout
{
    const float Margins = 100;

    public required AllHeroesVisuals Grid { get; init; }

    /// The frame in which they stand grows with them.
    public SceneObject? Frame { get; init; }

    public void LayOut()
    {
        var before = Grid.Object.Size.X;
        Grid.Breadth = this.WindowSize.X >= 2 * before / Grid.Breadth + Margins ? 2 : 1;
        Frame?.SizeDelta += new Vector2(Grid.Object.Size.X - before, 0);
    }
}
