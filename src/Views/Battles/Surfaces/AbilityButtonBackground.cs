using Game.Art;
using Game.Kit.Surfaces;
using SkiaSharp;

namespace Game.Battles.Surfaces;

/// The background of an ability's button. Golden if the ability is selected.
sealed record AbilityButtonBackground(bool IsChosen, bool IsRound = false) : WidgetSprite
{
    public const float Roundness = 44;

    public static RoundedBox Shape(SKSize size, bool isRound) => new(size, isRound ? size.Width / 2 : Roundness);

    protected override void Draw(SurfacePainter pen, SKSize size)
    {
        var room = pen.Frame(Shape(size, IsRound), IsChosen ? (Tone)0xF5A52E : (Tone)0x4F3B80);
        var middle = new SKPoint(size.Width / 2, size.Height * .3f);
        SKColor[] colors = IsChosen ? [(Tone)0xFFE9A0, (Tone)0xF5A52E] : [(Tone)0x9A83D0, (Tone)0x4F3B80];
        using var light = SKShader.CreateRadialGradient(middle, size.Width * .8f, colors, SKShaderTileMode.Clamp);
        pen.Fill(room, light);
        pen.Edge(room, -8, IsChosen ? (Tone)0xC9701C : (Tone)0x35255C, shrink: 6);
        pen.Edge(room, 0, IsChosen ? (Tone)0xFFF2C4 : (Tone)0xA994DC, shrink: 6);
    }
}
