using Engine;
using Engine.Drawing;
using Game.Art.Landscapes;

namespace Game.Shell.Loading;

/// Places the landscape of the splash screen so that its castle is visible. In wide windows, it is moved down, since there is no text below it.
public sealed class SplashBackgroundLayout : Component, ILayout
{
    public const float Lowered = 190;
    const float BesideName = 1.5f;
    float aside;

    public required SpriteGraphic Picture { get; init; }

    public required LandscapePicture Landscape
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Show();
        }
    }

    public void LayOut()
    {
        var (column, beside) = (Object.Parent!, SplashContentLayout.OffsetIn(this));
        var distance = -(beside > 0 ? beside : (this.WindowSize.X - this.StageSize.X) / 2 * BesideName) / column.Scale.X;
        if (distance == aside) return;
        aside = distance;
        column.Position = column.Position with { Y = beside > 0 ? -Lowered : 0 };
        Show();
    }

    void Show() => Picture.Show(Landscape with { Zoom = 1, OffsetX = aside });
}
