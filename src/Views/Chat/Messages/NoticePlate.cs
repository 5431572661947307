using Game.Kit.Surfaces;
using SkiaSharp;

namespace Game.Chat.Messages;

/// Dark, behind what nobody has said.
sealed record NoticePlate : Surface
{
    protected override float Reach => 0;

    protected override void Draw(Pen pen, SKSize size) => pen.Fill(new RoundBox(size, 34), new SKColor(0x18, 0x0C, 0x2C, 215));
}
