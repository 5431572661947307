using System.Numerics;
using Engine.Drawing;
using SkiaSharp;

namespace Game.Art.Landscapes;

/// Draws the moving parts of a landscape, such as the flames of a campfire, if its picture leaves them out. Belongs to the same object as that picture.
sealed class LandscapeMotion(SpriteGraphic landscape) : Graphic
{
    static readonly object still = new();
    MovingParts parts = new([]);
    (LandscapePicture? Land, Vector2 Size) shown;
    bool isInSight;

    protected override bool AppliesEffectPaint => true;

    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        var land = landscape.Picture as LandscapePicture;
        if (shown != (land, size)) (shown, parts) = ((land, size), new(land is { IsWithoutMovingParts: true } ? land.PropsIn(size) : []));
        land?.Place(canvas, size);
        if (!(isInSight = parts.IsInSight(canvas))) return;
        (Tint, Material) = (landscape.Tint, landscape.Material);
        parts.Draw(canvas, Pictures, Loop.UnscaledTime, EffectPaint);
    }

    protected override object? VisualState(Vector2 size) => isInSight ? null : still;
}
