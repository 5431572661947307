using Game.Stickers;
using SkiaSharp;

namespace Game.Art;

/// Draws the picture of a sticker: one or two figures and an object. The centre of the ground is at (0, 0).
public sealed class StickerArtPainter(StickerArtConfig art)
{
    public const float Width = 170;
    const float MaxHeight = 112, MaxWidth = 118, MaxThing = 92, BesideEachOther = 43;

    /// The height of the sticker's picture. Figures that fly, stand on an object or have it above them need more space.
    public float Height => art.Pose == "Fly" || art.Place is StickerPropPositionKind.On or StickerPropPositionKind.Over ? 185 : 150;

    /// The position and scale of the object on the sticker. They depend on the number of figures.
    (SKPoint Foot, float Zoom) ThingOf(bool isPair) => art.Place switch
    {
        StickerPropPositionKind.By => (isPair ? new(0, 12) : new(46, 8), isPair ? .8f : 1),
        StickerPropPositionKind.Behind => (new(isPair ? 0 : 16, -14), 1.3f),
        StickerPropPositionKind.In => (new(0, 8), 1.1f),
        StickerPropPositionKind.On => (new(0, 6), 1.15f),
        StickerPropPositionKind.Over => (new(isPair ? 0 : 12, -58), .85f),
        _ => (new(isPair ? 0 : 34, -26), .66f),
    };

    /// The position of a figure on the sticker. `side` is -1 for the left one of two figures, 1 for the right one, and 0 for a single one. A single figure
    /// stands beside the object, and lies or falls in some poses.
    SKPoint FootOf(int side) => (side, art.Pose, art.Place) switch
    {
        (not 0, _, _) => new(side * BesideEachOther, 0),
        (_, "Death", _) => new(52, -10),
        (_, "Hit", StickerPropPositionKind.By) => new(-5, 0),
        (_, _, StickerPropPositionKind.By) => new(-22, 0),
        _ => default,
    };

    public static bool HasThing(string name) => DrawingLibrary.HasProp(name) || DrawingLibrary.HasIcon(name);

    public void Draw(SKCanvas canvas)
    {
        var isPair = art.Who.Count > 1;
        var isThingInFront = art.Place is not (StickerPropPositionKind.Behind or StickerPropPositionKind.On);
        if (!isThingInFront) DrawThing(canvas, isPair);
        for (var i = 0; i < art.Who.Count; i++) DrawFigure(canvas, art.Who[i], isPair ? i * 2 - 1 : 0);
        if (isThingInFront) DrawThing(canvas, isPair);
    }

    /// Draws a figure of the sticker. `side` is -1 for the left one, 1 for the right one, which is mirrored, and 0 for a single one.
    void DrawFigure(SKCanvas canvas, string name, int side)
    {
        var skeletalFigure = Cast.Figure(name);
        var act = Act.All[art.Pose];
        canvas.Save();
        var foot = FootOf(side);
        var up = art.Place switch { StickerPropPositionKind.In => 20, StickerPropPositionKind.On => RiseOn(), _ => 0 };
        canvas.Translate(foot.X, foot.Y - up);
        canvas.Scale(Math.Min(MaxHeight / skeletalFigure.Height, (side == 0 ? MaxWidth : MaxWidth * .62f) / skeletalFigure.ShadowBounds.Width));
        if (side > 0) canvas.Scale(-1, 1);
        skeletalFigure.Draw(canvas, new Pose().Take(act.Motion, act.Moment), hasShadow: up == 0);
        canvas.Restore();
    }

    float RiseOn() => art.Prop is { } name && DrawingLibrary.HasProp(name) ? Math.Min(46, -DrawingLibrary.Prop(name).Sketch.Bounds.Top * .62f) : 0;

    void DrawThing(SKCanvas canvas, bool isPair)
    {
        if (art.Prop is not { } name) return;
        var (foot, zoom) = ThingOf(isPair);
        canvas.Save();
        canvas.Translate(foot.X, foot.Y);
        if (DrawingLibrary.HasProp(name))
        {
            var prop = DrawingLibrary.Prop(name);
            var bounds = prop.Sketch.Bounds;
            canvas.Scale(zoom * Math.Min(1, MaxThing / Math.Max(bounds.Width, bounds.Height)));
            if (art.Place is StickerPropPositionKind.Held or StickerPropPositionKind.Over)
                prop.Sketch.Draw(canvas, SkeletalFigure.OuterInk, SkeletalFigure.InnerInk);
            else prop.Draw(canvas);
        }
        else
        {
            canvas.Translate(0, -24 * zoom);
            canvas.Scale(zoom * .8f);
            DrawingLibrary.Icon(name).Draw(canvas, SkeletalFigure.OuterInk, SkeletalFigure.InnerInk);
        }
        canvas.Restore();
    }
}
