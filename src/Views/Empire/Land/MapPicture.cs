using System.Numerics;
using Engine.Drawing;
using SkiaSharp;

namespace Game.Empire.Land;

/// A picture on the map. Seen from near, it is drawn once more, twice as fine; until that is ready the plain one is stretched.
/// That begins once the map has rested: much only passes by while it comes nearer, and the dialog for which it does soon hides the rest.
public sealed class MapPicture : Graphic
{
    const float Finer = 2, Near = 1.2f;
    const double Rest = .3;

    Still plain, fine;
    Still? last;
    float lastZoom;
    double restsSince;

    public MapPicture(Still picture) => (plain, fine) = (picture, new Magnified(picture));

    public Still Picture
    {
        get => plain;
        set => (plain, fine, last) = (value, new Magnified(value), null);
    }

    protected override bool UsesLight => true;

    public override void Prepare(Vector2 size) => Pictures.Prepare(plain, size);

    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        var place = canvas.TotalMatrix;
        var zoom = float.Hypot(place.ScaleX, place.SkewY);
        if (zoom != lastZoom) (lastZoom, restsSince) = (zoom, Loop.UnscaledTime);
        var isNear = zoom > Near * Pictures.Density;
        if (isNear && Pictures.IsReady(fine, size * Finer, mayBegin: Loop.UnscaledTime - restsSince > Rest))
        {
            canvas.Scale(1 / Finer);
            Pictures.Draw(canvas, fine, size * Finer, Light);
            last = fine;
        }
        else
        {
            Pictures.Draw(canvas, plain, size, Light);
            last = isNear ? null : plain;
        }
    }

    /// Where it still waits for the finer one, it may change.
    protected override object? Look(Vector2 size) => last;

    sealed record Magnified(Still Picture) : Still
    {
        public override float Margin => Picture.Margin * Finer;
        public override bool MayComeLate => true;

        public override void Draw(SKCanvas canvas, Vector2 size)
        {
            canvas.Scale(Finer);
            Picture.Draw(canvas, size / Finer);
        }
    }
}
