using Engine;
using Engine.Drawing;
using Game.Art.Landscapes;

namespace Game.Shell.Loading;

/// Its castle stands behind the heroes.
sealed class SplashLand : Component, ILayout
{
    float aside;

    public required Painting Picture { get; init; }
    public required string Name { get; init; }

    public void LayOut()
    {
        var way = -Aside.In(this) / Object.Parent!.Scale.X;
        if (way == aside) return;
        aside = way;
        Picture.Show(new Landscape(Name) { Zoom = 1, Aside = way });
    }
}
