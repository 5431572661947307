/*
 * Paints a stage marker as a stack of flattened ovals: a translucent shadow, dark outlines, a
 * shaded rim and the coloured face. Each oval covers part of the ones before it, so the order of
 * the calls in Draw makes the visible edges. DrawHalo runs first so that its bright centre ends up
 * under the disc.
 */
using Game.Art;
using Game.Kit.Surfaces;
using SkiaSharp;

namespace Game.Campaign.Lands;

/// The disc that marks a stage. The next stage has a halo.
sealed record StageMarkerDisc(RgbColor Color, bool HasHalo) : WidgetSprite
{
    public static readonly RgbColor Gold = 0xFFB52E;

    const float Flatness = .86f;

    protected override float Reach => 70;

    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        var radius = size.Width / 2;
        if (HasHalo) DrawHalo(painter, radius);
        DrawOval(painter, radius, -7, radius * .4f, new RgbColor(0x0F2F52).Alpha(.28));
        DrawOval(painter, radius, -3, radius * .2f, RgbColor.Ink);
        DrawOval(painter, radius, 3, radius * .2f, Color.Dark(.4));
        DrawOval(painter, radius, -3, 0, RgbColor.Ink);
        DrawOval(painter, radius, 4, 0, Color.Light(.5));
        DrawOval(painter, radius, 13, 3, Color.Dark(.12));
        DrawOval(painter, radius, 13, 7, Color);
    }

    static void DrawHalo(SurfacePainter painter, float radius)
    {
        RgbColor light = 0xFFF4A8;
        var reach = radius * 1.9f;
        // The light keeps its full strength up to .3 of the reach, which is .57 of the radius and
        // lies under the disc, then fades to nothing at 1.9 radii.
        using var halo = SKShader.CreateRadialGradient(
            new(radius, radius), reach, [light.Alpha(.95), light.Alpha(0)], [.3f, 1], SKShaderTileMode.Clamp);
        painter.Fill(new RoundedRect(SKRect.Create(radius - reach, radius - reach, 2 * reach, 2 * reach), reach), halo);
    }

    static void DrawOval(SurfacePainter painter, float radius, float inset, float lower, SKColor color)
    {
        // A negative inset grows the oval. With radius 36 and inset 13, the half axes are 23 and
        // 36 * .86 - 13 = 17.96.
        var (width, height) = (radius - inset, radius * Flatness - inset);
        using var oval = SurfacePainter.Oval(new(radius - width, radius + lower - height, radius + width, radius + lower + height));
        painter.Fill(oval, color);
    }
}
