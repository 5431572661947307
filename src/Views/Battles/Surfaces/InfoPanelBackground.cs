using Game.Art;
using Game.Kit.Surfaces;
using SkiaSharp;

namespace Game.Battles.Surfaces;

/// The dark background behind portraits and behind the description of an ability, in the panel below the battle map.
sealed record InfoPanelBackground : WidgetSprite
{
    public static readonly RgbColor Dark = 0x23163B;

    protected override void Draw(SurfacePainter painter, SKSize size) => painter.Fill(new RoundedRect(size, 24), Dark);
}
