using System.Numerics;
using Engine.Drawing;
using SkiaSharp;

namespace Game.Art.Landscapes;

/// A picture with objects that have moving parts, such as the flames of a campfire. It covers everything below it.
public interface IMovingScenery
{
    /// The areas in which something moves, in the coordinates of a picture of this size.
    IEnumerable<SKRect> MovingAreas(Vector2 size);

    /// Draws the whole picture at a moment of its motion, from 0 to 1, after which the motion repeats.
    void Draw(SKCanvas canvas, Vector2 size, float moment);
}

/// Shows the moving areas of a scenery over its picture. Belongs to the same object as that. All frames of an area are drawn in the background, side by side;
/// nothing moves before they are ready, nor where pictures are waited for, as in tests.
sealed class SceneryMotion(SpriteGraphic scenery) : Graphic
{
    /// The seconds before anything moves, so that the frames don't delay a page that opens.
    const double Delay = .4;
    static readonly object still = new();
    (StaticSprite? Picture, Vector2 Size, float Density) shown;
    Task<FrameStrip[]>? strips;
    double since;
    bool isInSight = true;

    protected override bool AppliesEffectPaint => true;

    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        if (Pictures.WaitsForSprites) return;
        if (!ReferenceEquals(shown.Picture, scenery.Picture) || (shown.Size, shown.Density) != (size, Pictures.Density))
            (shown, since, strips, isInSight) = ((scenery.Picture, size, Pictures.Density), Loop.UnscaledTime, null, true);
        if (Loop.UnscaledTime - since < Delay || !(strips ??= FindStrips(scenery.Picture, size, Pictures.Density)).IsCompleted) return;
        isInSight = false;
        (Tint, Material) = (scenery.Tint, scenery.Material);
        foreach (var strip in strips.GetAwaiter().GetResult())
        {
            if (!scenery.Enabled || canvas.QuickReject(strip.Area)) continue;
            isInSight = true;
            if (!Pictures.IsReady(strip, strip.Size)) continue;
            canvas.Save();
            canvas.ClipRect(strip.Area);
            canvas.Translate(strip.Cell.Left - strip.Cell.Width * PropMotion.FrameAt(Loop.UnscaledTime, strip.Area.Left), strip.Cell.Top);
            Pictures.Draw(canvas, strip, strip.Size, EffectPaint);
            canvas.Restore();
        }
    }

    protected override object? VisualState(Vector2 size) => isInSight ? null : still;

    protected override void OnEnable() => (since, isInSight) = (Loop.UnscaledTime, true);

    Task<FrameStrip[]> FindStrips(StaticSprite? picture, Vector2 size, float density) => picture is IMovingScenery moving
        ? Pictures.Prepare(() => moving.MovingAreas(size).Select(area => new FrameStrip(moving, size, OnPixels(area, density), Gap: 2 / density)).ToArray())
        : Task.FromResult<FrameStrip[]>([]);

    /// Enlarges an area to whole pixels, so that it fits the picture below exactly.
    static SKRect OnPixels(SKRect area, float density)
    {
        var pixels = SKRectI.Ceiling(SKMatrix.CreateScale(density, density).MapRect(area), outwards: true);
        return new(pixels.Left / density, pixels.Top / density, pixels.Right / density, pixels.Bottom / density);
    }

    /// The frames of an area. Each is drawn with a gap around it, so that it isn't mixed with its neighbours when it is scaled.
    sealed record FrameStrip(IMovingScenery Scenery, Vector2 Whole, SKRect Area, float Gap) : StaticSprite
    {
        public SKRect Cell => SKRect.Inflate(Area, Gap, Gap);
        public Vector2 Size => new(Cell.Width * PropMotion.Frames, Cell.Height);
        public override float Margin => 0;
        public override bool LoadsAsynchronously => true;

        public override void Draw(SKCanvas canvas, Vector2 size)
        {
            for (var frame = 0; frame < PropMotion.Frames; frame++)
            {
                canvas.Save();
                canvas.ClipRect(SKRect.Create(frame * Cell.Width, 0, Cell.Width, Cell.Height));
                canvas.Translate(frame * Cell.Width - Cell.Left, -Cell.Top);
                Scenery.Draw(canvas, Whole, frame / (float)PropMotion.Frames);
                canvas.Restore();
            }
        }
    }
}
