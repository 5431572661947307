/*
 * Paints a button in layers: a frame, a radial light in its interior, then two edges on top, with
 * golden or purple colours depending on IsChosen.
 */
using Game.Art;
using Game.Kit.Surfaces;
using SkiaSharp;

namespace Game.Battles.Surfaces;

/// The background of an ability's button. Golden if the ability is selected.
sealed record AbilityButtonBackground(bool IsChosen, bool IsRound = false) : WidgetSprite
{
    public const float Roundness = 44;

    /// <summary>
    /// AbilityCooldownShade uses the same shape, so the shade keeps to the button's outline. A
    /// round button 120 wide gets a radius of 60, which makes a circle only if it is as high as it
    /// is wide.
    /// </summary>
    public static RoundedRect Shape(SKSize size, bool isRound) => new(size, isRound ? size.Width / 2 : Roundness);

    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        var interior = painter.Frame(Shape(size, IsRound), IsChosen ? (RgbColor)0xF5A52E : (RgbColor)0x4F3B80);
        var middle = new SKPoint(size.Width / 2, size.Height * .3f);
        SKColor[] colors = IsChosen ? [(RgbColor)0xFFE9A0, (RgbColor)0xF5A52E] : [(RgbColor)0x9A83D0, (RgbColor)0x4F3B80];
        using var light = SKShader.CreateRadialGradient(middle, size.Width * .8f, colors, SKShaderTileMode.Clamp);
        painter.Fill(interior, light);
        painter.Edge(interior, -8, IsChosen ? (RgbColor)0xC9701C : (RgbColor)0x35255C, shrink: 6);
        painter.Edge(interior, 0, IsChosen ? (RgbColor)0xFFF2C4 : (RgbColor)0xA994DC, shrink: 6);
    }
}
