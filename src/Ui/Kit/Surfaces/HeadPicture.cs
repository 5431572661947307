using SkiaSharp;

namespace Game.Kit.Surfaces;

/// Head and shoulders of somebody, without any ground.
sealed record HeadPicture(string Name) : Likeness
{
    protected override void Draw(Pen pen, SKSize size) => pen.Portrait(Name, new RoundBox(size, 0));
}
