using System.Numerics;
using Engine.Drawing;
using Game.Art;
using Game.Empire.Catalogue;
using Game.Empire.Land;
using Game.StaticData;
using SkiaSharp;

namespace Game.Empire.Buildings;

/// The picture of a building at a certain level, scaled to the available space. Tones replaces colours of the drawing. Wheel and Smoke are the positions of a
/// mill wheel and of smoke, or null for buildings without them.
public sealed record StructurePicture(string Prop, float Zoom, IReadOnlyDictionary<string, RgbColor>? Tones, Vector2? Wheel, Vector2? Smoke) : StaticSprite
{
    public const string WheelProp = "mill-wheel";

    public static StructurePicture Of(EmpireStructureInstance slot, int level)
    {
        var mapConfig = DataLoader.Table<KingdomMapConfig>();
        var look = mapConfig.Looks[slot.Type];
        var stage = Math.Clamp((look.From ?? mapConfig.LookFromLevel).Count(from => from <= level) - 1, 0, look.Props.Count - 1);
        return new(look.Props[stage], look.Zoom, mapConfig.Slots[slot.StructureId].PropColors, Point(look.Wheel), Point(look.Smoke));

        Vector2? Point(string points) => points == "" ? null : KingdomMapConfig.Points(points)[stage];
    }

    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        var (house, wheel) = (DrawingLibrary.Prop(Prop).Recolored(Tones), DrawingLibrary.Prop(WheelProp));
        var bounds = house.Bounds;
        if (Wheel is { } hub) bounds.Right = Math.Max(bounds.Right, hub.X + wheel.Bounds.Right);
        canvas.Translate(size.X / 2, size.Y / 2);
        canvas.Scale(Math.Min(size.X / bounds.Width, size.Y / bounds.Height));
        canvas.Translate(-bounds.MidX, -bounds.MidY);
        house.Draw(canvas);
        if (Wheel is not { } at) return;
        canvas.Translate(at.X, at.Y);
        wheel.Draw(canvas);
    }
}
