using Engine;
using Engine.Drawing;
using Game.Art.Landscapes;

namespace Game.Shell.Loading;

/// Its castle stands behind the heroes. Beside the name, where nothing stands below them, they come down to the edge.
sealed class SplashLand : Component, ILayout
{
    public const float Lowered = 190;
    float aside;

    public required Painting Picture { get; init; }
    public required string Name { get; init; }

    public void LayOut()
    {
        var way = -Aside.In(this) / Object.Parent!.Scale.X;
        if (way == aside) return;
        aside = way;
        var column = Object.Parent!;
        column.Position = column.Position with { Y = way == 0 ? 0 : -Lowered };
        Picture.Show(new Landscape(Name) { Zoom = 1, Aside = way });
    }
}
