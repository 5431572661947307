using System.Numerics;
using Engine.Drawing;
using SkiaSharp;

namespace Game.Art.Landscapes;

/// A picture that leaves out the moving parts of the objects in it.
public interface IMovingScenery
{
    /// The objects, in the coordinates of a picture of this size. Empty if the picture contains their moving parts.
    IEnumerable<PlacedProp> PropsIn(Vector2 size);
}

/// Draws the moving parts of a scenery, such as the flames of a campfire. Belongs to the same object as its picture.
sealed class SceneryMotion(SpriteGraphic scenery) : Graphic
{
    static readonly object still = new();
    MovingParts parts = new([]);
    (StaticSprite? Picture, Vector2 Size) shown;
    bool isInSight;

    protected override bool AppliesEffectPaint => true;

    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        var picture = scenery.Picture;
        if (!ReferenceEquals(shown.Picture, picture) || shown.Size != size)
            (shown, parts) = ((picture, size), new(picture is IMovingScenery moving ? moving.PropsIn(size) : []));
        if (!(isInSight = scenery.Enabled && parts.IsInSight(canvas))) return;
        (Tint, Material) = (scenery.Tint, scenery.Material);
        parts.Draw(canvas, Pictures, Loop.UnscaledTime, EffectPaint);
    }

    protected override object? VisualState(Vector2 size) => isInSight ? null : still;
}
