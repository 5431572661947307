/*
 * Draws a stat's icon over a round glow, with a ring and small circles around it. The stat picks
 * the glow's color, and the measures inside the picture are shares of one radius, so it keeps its
 * proportions at any size.
 */
using Game.Art;
using Game.Characters;
using Game.Kit.Surfaces;
using Game.StaticData.Icons;
using SkiaSharp;

namespace Game.Dragons;

/// The icon of the stat that a dragon's aura increases for his side, in a glowing ring.
sealed record AuraIconPicture(CharacterStatType Stat) : WidgetSprite
{
    const int Runes = 8;
    /// <summary>
    /// The icon's size as a share of the full diameter: a radius of 60 gives 120 * .64 = 76.8.
    /// </summary>
    const float IconShare = .64f;

    RgbColor Glow => Stat switch
    {
        CharacterStatType.Attack or CharacterStatType.Pierce => 0xFF7A6E,
        CharacterStatType.Defense or CharacterStatType.ShieldEfficiency => 0x6FC0FF,
        CharacterStatType.MaxHealth => 0x9BEF7A,
        CharacterStatType.CriticalDamage or CharacterStatType.CriticalRate => 0xFFC84A,
        CharacterStatType.BlockDamage or CharacterStatType.BlockRate => 0x7AE8DC,
        _ => 0xF0A0FF,
    };

    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        // The radius is half of the shorter side, so the circle fits into a picture that isn't
        // square.
        var (x, y, reach) = (size.Width / 2, size.Height / 2, Math.Min(size.Width, size.Height) / 2);
        // The glow fades from .95 in the center to .55 at 55% of the radius and to nothing at the
        // edge.
        using var light = SKShader.CreateRadialGradient(new(x, y), reach,
            [Glow.Alpha(.95), Glow.Alpha(.55), Glow.Alpha(0)], [0, .55f, 1], SKShaderTileMode.Clamp);
        painter.Fill(new RoundedRect(size, reach), light);
        using var ring = SurfacePainter.Oval(SKRect.Create(x - reach * .86f, y - reach * .86f, reach * 1.72f, reach * 1.72f));
        painter.Line(ring, reach * .07f, Glow.Light(.5).Alpha(.9));
        for (var i = 0; i < Runes; i++)
        {
            // The half step turns the circles by 22.5 degrees, so with eight of them none lies
            // straight above, below or beside the center.
            var (sin, cos) = MathF.SinCos((i + .5f) * MathF.Tau / Runes);
            using var rune = SurfacePainter.Oval(SKRect.Create(x + cos * reach * .86f - reach * .07f, y + sin * reach * .86f - reach * .07f,
                reach * .14f, reach * .14f));
            painter.Line(rune, reach * .08f, SKColors.White);
        }
        painter.Icon(CharacterStatsConfig.GetStatSprite(Stat) ?? "star", x, y, reach * 2 * IconShare);
    }
}
