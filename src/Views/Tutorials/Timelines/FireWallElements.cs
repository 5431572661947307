using Engine;
using Engine.Building;
using Game.Art;
using Game.Kit;

namespace Game.Tutorials.Timelines;

public static class FireWallElements
{
    /// The distance by which the wall of flames in a cutscene extends above the screen.
    internal const float OverflowHeight = 420;

    const int Rows = 9;
    const float RowHeight = 560, Step = 225, Side = 90, Sway = 56;
    static readonly RgbColor smoke = 0xE0452E, centerColor = 0xFFD84D;

    /// Creates animated flames that cover the whole window. To hide them, move them down by the window's height plus OverflowHeight.
    public static SceneObject FireWall(this ISceneElement parent)
    {
        var wall = parent.Child("FireWall").Fill().FromEdgeToEdge();
        for (var row = 0; row < Rows; row++)
        {
            var (fire, sway) = (smoke.Mix(centerColor, row / (Rows - 1f)), row % 2 == 0 ? Sway : -Sway);
            var flames = wall.Paint(new FlameRowPicture(fire, Seed: row)).DockTop(RowHeight);
            flames.Object.SizeDelta = flames.Object.SizeDelta with { X = 2 * Side };
            flames.Move(x: -sway / 2, y: OverflowHeight - row * Step).Swings(new(sway, 24), seconds: 1.1f + row % 3 * .25f);
        }
        return wall;
    }
}
