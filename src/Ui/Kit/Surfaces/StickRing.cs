/*
 * Fills a translucent ink shape whose corner radius is half its height, which makes a square a
 * disc.
 */
using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

sealed record StickRing : Surface
{
    protected override void Draw(Pen pen, SKSize size) => pen.Fill(new RoundBox(size, size.Height / 2), Tone.Ink.Alpha(.36));
}
