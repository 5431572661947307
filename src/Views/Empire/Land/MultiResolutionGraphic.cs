using System.Numerics;
using Engine.Drawing;
using Game.Widgets.Maps;
using SkiaSharp;

namespace Game.Empire.Land;

/// A picture on the map. When zoomed in, it is replaced by one with twice the resolution. That is only rendered when the zoom has stopped changing; until
/// then, the normal one is scaled.
public sealed class MultiResolutionGraphic : Graphic
{
    const float Finer = 2, Coarser = .25f, Near = 1.2f;
    const double SettleSeconds = .3;

    StaticSprite plain, fine, coarse;
    StaticSprite? last;
    bool isLate;
    float lastZoom;
    double lastZoomTime;

    public MultiResolutionGraphic(StaticSprite picture) => (plain, fine, coarse) = Of(picture);

    /// The map whose ground this picture shows. While the map is scrolling fast, a low-resolution picture is shown until the normal one is rendered. Null for
    /// all other pictures.
    public PinchableScrollRect? ScrollingMap { get; init; }

    public StaticSprite Picture
    {
        get => plain;
        set => ((plain, fine, coarse), last) = (Of(value), null);
    }

    protected override bool AppliesEffectPaint => true;

    public override void Prepare(Vector2 size) => Pictures.Prepare(plain, size);

    /// Renders the map picture in low resolution, as shown while the zoom changes. Must be called regularly to keep it in the cache.
    public void PrepareLowResolution() => Pictures.Prepare(coarse, Object.Size * Coarser);

    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        if (ScrollingMap is not null && IsDeferred(size))
        {
            canvas.Scale(1 / Coarser);
            Pictures.Draw(canvas, coarse, size * Coarser, EffectPaint);
            last = null;
            return;
        }
        var place = canvas.TotalMatrix;
        var zoom = float.Hypot(place.ScaleX, place.SkewY);
        if (zoom != lastZoom) (lastZoom, lastZoomTime) = (zoom, Loop.UnscaledTime);
        var isNear = zoom > Near * Pictures.Density;
        if (isNear && Pictures.IsReady(fine, size * Finer, mayBegin: Loop.UnscaledTime - lastZoomTime > SettleSeconds))
        {
            canvas.Scale(1 / Finer);
            Pictures.Draw(canvas, fine, size * Finer, EffectPaint);
            last = fine;
        }
        else
        {
            Pictures.Draw(canvas, plain, size, EffectPaint);
            last = isNear ? null : plain;
        }
    }

    /// The picture that is currently shown, by which the renderer recognises changes. Null while a low-resolution picture is shown, since a better one will
    /// soon replace it.
    protected override object? VisualState(Vector2 size) => last;

    bool IsDeferred(Vector2 size)
    {
        isLate = !Pictures.WaitsForSprites && (isLate || ScrollingMap!.IsGliding)
            && !Pictures.Ready(plain, size).IsCompleted && Pictures.Ready(coarse, size * Coarser).IsCompleted;
        return isLate;
    }

    static (StaticSprite Plain, StaticSprite Fine, StaticSprite Coarse) Of(StaticSprite picture)
        => (picture, new Enlarged(picture, Finer), new Enlarged(picture, Coarser));

    sealed record Enlarged(StaticSprite Picture, float Zoom) : StaticSprite
    {
        public override float Margin => Picture.Margin * Zoom;
        public override bool LoadsAsynchronously => true;

        public override void Draw(SKCanvas canvas, Vector2 size)
        {
            canvas.Scale(Zoom);
            Picture.Draw(canvas, size / Zoom);
        }
    }
}
