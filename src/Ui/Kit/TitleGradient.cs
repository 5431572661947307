using Game.Art;

namespace Game.Kit;

/// The colours of a large title, from top to bottom, and of its outline.
public sealed record TitleGradient(RgbColor Upper, RgbColor Middle, RgbColor Lower, RgbColor Edge)
{
    public static readonly TitleGradient Gold = new(0xFFFBE0, 0xFFD84D, 0xFF9F2A, 0xB5521C);
    public static readonly TitleGradient Cream = new(0xFFFFFF, 0xFFF2CF, 0xFFD27A, 0x8A2440);
    public static readonly TitleGradient Ice = new(0xFFFFFF, 0xE6F8FF, 0x9FDCFF, 0x1D4AA0);
    public static readonly TitleGradient Steel = new(0xF4F6FF, 0xB8C4F0, 0x7A86C8, 0x2F2F6E);
}
