using System.Numerics;
using Engine.Drawing;
using Infrastructure.Content;
using SkiaSharp;

namespace Game.Art.Landscapes;

/// The background of a screen, defined by a file in content/landscapes with layers from back to front. In wide windows, it is continued at both sides.
public sealed record LandscapePicture(string Name) : StaticSprite, IMovingScenery
{
    internal const float DrawnWidth = 720;

    /// The factor by which the repeated parts of a landscape are widened, so that they overlap slightly and no gaps are visible.
    const float Wider = 1.01f;

    /// The scale of the landscape. Null to fit the width.
    public float? Zoom { get; init; }

    /// The distance by which the landscape in a screen's background is moved to the right.
    public float OffsetX { get; init; }

    /// The share of this landscape's width, from the right, that is covered by a list. No objects are drawn there, since they would protrude from behind it.
    public float CoveredShare { get; init; }

    /// The height in the landscape below which no objects are drawn, because the lower part of the screen is covered by other content.
    public float Floor { get; init; } = float.PositiveInfinity;

    /// The layers to draw instead of those in the landscape's file.
    internal Layer[]? Layers { get; init; }

    /// True to draw only the colour gradients of the landscape. The caller draws its other parts.
    public bool IsBare { get; init; }

    /// True to draw the landscape without lights and objects.
    public bool IsEmpty { get; init; }

    public override float Margin => 0;
    public override bool IsOpaque => true;

    public override void Draw(SKCanvas canvas, Vector2 size) => Draw(canvas, size, moment: null);
    void IMovingScenery.Draw(SKCanvas canvas, Vector2 size, float moment) => Draw(canvas, size, moment);

    public IEnumerable<SKRect> MovingAreas(Vector2 size)
    {
        if (IsBare || IsEmpty) return [];
        var (place, edge) = PlaceIn(size);
        return ReadLayers().OfType<PlacedProp>().Where(prop => IsShown(prop, edge)).SelectMany(prop => prop.MovingAreas()).Select(place.MapRect);
    }

    void Draw(SKCanvas canvas, Vector2 size, float? moment)
    {
        var (place, edge) = PlaceIn(size);
        var wing = place.TransX / place.ScaleX - OffsetX;
        canvas.Concat(place);
        foreach (var layer in ReadLayers())
        {
            if ((IsBare || IsEmpty && layer is PlacedProp or Light) && layer is not GradientLayer) continue;
            if (layer is PlacedProp prop)
            {
                foreach (var thing in wing > 1 ? [.. prop.Beside(), prop] : new[] { prop })
                    if (IsShown(thing, edge)) (thing with { Moment = moment }).Draw(canvas);
            }
            else if (wing > 1 && layer.RepeatsSideways) DrawOnAndOn(canvas, layer);
            else layer.Draw(canvas);
        }
    }

    bool IsShown(PlacedProp prop, float edge) => prop.Y <= Floor && !prop.ReachesBeyond(edge);

    /// Where the coordinates of the landscape's file are in a picture of this size, and at which of them a list covers it.
    (SKMatrix Place, float Edge) PlaceIn(Vector2 size)
    {
        var zoom = Zoom ?? (size.X - 2 * SideMargin(size.X)) / DrawnWidth;
        var left = (size.X / zoom - DrawnWidth) / 2 + OffsetX;
        return (SKMatrix.CreateScaleTranslation(zoom, zoom, left * zoom, 0),
            CoveredShare > 0 ? size.X * (1 - CoveredShare) / zoom - left : float.PositiveInfinity);
    }

    /// Repeats a layer of the landscape to the left and to the right, for wide windows. Each part is clipped where the next one begins, so that transparent
    /// layers aren't drawn twice.
    static void DrawOnAndOn(SKCanvas canvas, Layer layer)
    {
        for (var part = -2; part <= 2; part++)
        {
            canvas.Save();
            canvas.ClipRect(canvas.LocalClipBounds with { Left = part * DrawnWidth, Right = (part + 1) * DrawnWidth });
            if (layer.Every is { } step) canvas.Translate(part * step, 0);
            else if (part % 2 == 0) canvas.Translate(part * DrawnWidth, 0);
            else canvas.Scale(-1, 1, (part + 1) * DrawnWidth / 2, 0);
            if (layer.Every is null) canvas.Scale(Wider, 1, DrawnWidth / 2, 0);
            if (!canvas.IsClipEmpty) layer.Draw(canvas);
            canvas.Restore();
        }
    }

    internal Layer[] ReadLayers() => Layers ?? ContentFileReader.Read<Layer[]>($"landscapes/{Name}.json");
}
