using System.Numerics;
using SkiaSharp;

namespace Engine.Drawing;

/// Shows a sprite, or draws with a method in every frame.
public sealed class SpriteGraphic : Graphic
{
    readonly Action<SKCanvas, Vector2>? paint;
    Func<StaticSprite>? choose;
    StaticSprite? staticSprite, last;

    /// Creates a graphic that shows nothing until Show is called.
    public SpriteGraphic() { }

    /// Creates a graphic that this method draws anew in every frame, for moving content.
    public SpriteGraphic(Action<SKCanvas, Vector2> paint) => this.paint = paint;

    /// Creates a graphic whose sprite depends on a state, such as a pressed button's.
    public SpriteGraphic(Func<StaticSprite> choose) => this.choose = choose;

    /// The sprite that the graphic shows now. Null if it shows none.
    public StaticSprite? Picture => choose is null ? staticSprite : choose();

    /// The visible share of the sprite, from 0 to 1, beginning at one side.
    public float Amount { get; set; } = 1;
    public FillOrigin FillsFrom { get; init; }

    /// Keeps the sprite's proportions instead of stretching it.
    public bool KeepsAspect { get; init; }

    public override bool IsOpaque => Amount >= 1 && !KeepsAspect && Ready(this.VisibleSize)?.IsOpaque == true;
    protected internal override bool AppliesEffectPaint => paint is null;

    /// Shows this sprite from now on, even if a function has selected the sprite until now.
    public void Show(StaticSprite newStill) => (choose, staticSprite) = (null, newStill);
    public void Show(Func<StaticSprite> newChoice) => choose = newChoice;

    public void Clear() => (choose, staticSprite, last) = (null, null, null);

    public override void Prepare(Vector2 size)
    {
        if (Picture is { } picture) Pictures.Prepare(picture, Room(picture, size));
    }

    protected internal override object? VisualState(Vector2 size) => paint is null && Amount >= 1 ? Ready(size) ?? (object)this : null;

    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        if (Amount < 1) Cut(canvas, size);
        if (Ready(size) is { } picture)
        {
            var room = Room(picture, size);
            canvas.Translate((size.X - room.X) / 2, (size.Y - room.Y) / 2);
            Pictures.Draw(canvas, picture, room, EffectPaint);
        }
        paint?.Invoke(canvas, size);
    }

    /// The sprite to draw: the previous one until the next is ready. Null if neither is ready in this size.
    StaticSprite? Ready(Vector2 size)
    {
        if (Picture is not { } next) return null;
        if (Pictures.IsReady(next, Room(next, size))) last = next;
        return last is not null && Pictures.IsReady(last, Room(last, size)) ? last : null;
    }

    Vector2 Room(StaticSprite picture, Vector2 size)
        => KeepsAspect && picture.OwnSize is { } own ? own * Math.Min(size.X / own.X, size.Y / own.Y) : size;

    void Cut(SKCanvas canvas, Vector2 size)
    {
        var (width, height) = (size.X * Amount, size.Y * Amount);
        if (FillsFrom == FillOrigin.Turn) CutTurn(canvas, size);
        else
            canvas.ClipRect(FillsFrom switch
            {
                FillOrigin.Left => SKRect.Create(width, size.Y),
                FillOrigin.Right => SKRect.Create(size.X - width, 0, width, size.Y),
                FillOrigin.Top => SKRect.Create(size.X, height),
                _ => SKRect.Create(0, size.Y - height, size.X, height),
            });
    }

    void CutTurn(SKCanvas canvas, Vector2 size)
    {
        var (middle, reach) = (new SKPoint(size.X / 2, size.Y / 2), size.Length());
        using var builder = new SKPathBuilder();
        builder.MoveTo(middle);
        builder.ArcTo(SKRect.Create(middle.X - reach, middle.Y - reach, 2 * reach, 2 * reach), -90, 360 * Math.Max(Amount, 0), false);
        builder.Close();
        using var path = builder.Detach();
        canvas.ClipPath(path, SKClipOperation.Intersect, antialias: true);
    }
}
