/*
 * Draws a board of 3 by 3 tiles from a string of nine letters chosen by the targeting type. Draw
 * reads the string row by row, so every string must have nine letters to fill the board.
 */
using Game.Art;
using Game.Characters.Abilities;
using Game.Kit;
using Game.Kit.Surfaces;
using SkiaSharp;

namespace Game.Screens.Tooltips;

/// The icon for the target type of an ability: a part of the board with the acting character in blue and its targets in red.
sealed record TargetPatternPicture(AbilityTargetingType Type) : WidgetSprite
{
    /// <summary>
    /// The letters run from left to right and then down: ".x.xox.x." puts the character in the
    /// middle and targets on its four sides.
    /// </summary>
    string Tiles => Type switch
    {
        AbilityTargetingType.Self => "....o....",
        AbilityTargetingType.Single => "....x....",
        AbilityTargetingType.Adjacent => ".x.xox.x.",
        AbilityTargetingType.AOE => ".x.xxx.x.",
        AbilityTargetingType.AllInRange => "xxxxoxxxx",
        AbilityTargetingType.Chain => "..x.xxox.",
        AbilityTargetingType.Piercing => ".x..x..o.",
        AbilityTargetingType.LineToTarget => "...oxx...",
        _ => "xxxxxxxxx",
    };

    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        const float gap = 3;
        painter.Fill(new RoundedRect(size, size.Width * .18f), RgbColor.Ink);
        // At a width of 99 the step is 32 and a tile 29, so the last tile ends at 96 and leaves
        // the same gap of 3.
        var step = (size.Width - gap) / 3;
        for (var i = 0; i < Tiles.Length; i++)
        {
            var tile = SKRect.Create(gap + i % 3 * step, gap + i / 3 * step, step - gap, step - gap);
            painter.Fill(new RoundedRect(tile, step * .25f), Tiles[i] switch { 'o' => Palette.Blue, 'x' => Palette.Red, _ => Palette.Lilac });
        }
    }
}
