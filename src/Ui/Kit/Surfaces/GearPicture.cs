using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// A thing to wear in the colour of its set; what is gold on it stays so. It may have the set's sign at its upper left.
sealed record GearPicture(string Icon, Tone Main, string? Sign = null) : Surface
{
    protected override float Reach => 16;

    protected override void Draw(Pen pen, SKSize size)
    {
        var dyed = Drawings.Icon(Icon).Dyed(part => part switch { "main" => Main, "accent" => Main.Dark(.45), _ => null });
        pen.Icon(dyed, size.Width / 2, size.Height / 2, size.Width);
        if (Sign is not null) pen.Icon(Sign, size.Width * .16f, size.Height * .16f, size.Width * .46f);
    }
}
