/*
 * Picks one of three fixed outlines by the class relation, fits it to the painted width and
 * centres it, then draws an ink line beneath a fill in Tone.
 */
using Game.Art;
using Game.Characters;
using Game.Kit.Surfaces;
using SkiaSharp;

namespace Game.Battles.Board.Overlay;

/// Shows whether the actor's class is strong (up), weak (down) or neutral (equals sign) against the target's.
sealed record ClassAdvantageArrow(RgbColor Tone, CharacterClassRelation Relation) : WidgetSprite
{
    const float DrawnSize = 24;
    /// <summary>
    /// Negating y moves the tip from -11 to 11, which turns the same outline upside down.
    /// </summary>
    static readonly VectorPath up = VectorPath.Data("M0 -11L11 1L4.5 1L4.5 11L-4.5 11L-4.5 1L-11 1Z"), down = up.Scale(1, -1);
    static readonly VectorPath even = VectorPath.Data("M-8 -7L8 -7L8 -2L-8 -2ZM-8 2L8 2L8 7L-8 7Z");

    protected override float Reach => 6;

    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        var zoom = size.Width / DrawnSize;
        var sign = Relation switch
        {
            CharacterClassRelation.Advantage => up,
            CharacterClassRelation.Disadvantage => down,
            _ => even,
        };
        // Scaling comes first because the outlines are centred on 0,0; after the move it would
        // shift them off centre.
        sign = sign.Scale(zoom, zoom).Move(size.Width / 2, size.Height / 2);
        painter.Canvas.Line(sign, 9, RgbColor.Ink);
        painter.Canvas.Fill(sign, Tone.Light(.3), Tone);
    }
}
