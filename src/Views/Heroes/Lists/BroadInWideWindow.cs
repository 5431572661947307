using Engine;
using Engine.Drawing;

namespace Game.Heroes.Lists;

/// Where the window has room for it, twice as many heroes stand side by side.
sealed class BroadInWideWindow : Component, ILayout
{
    const float Margins = 100;

    public required AllHeroesVisuals Grid { get; init; }

    public void LayOut() => Grid.Breadth = this.WindowSize.X >= 2 * Grid.Object.Size.X / Grid.Breadth + Margins ? 2 : 1;
}
