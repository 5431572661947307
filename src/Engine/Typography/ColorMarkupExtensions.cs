/*
 * Wraps text in a six-digit hex colour tag, so alpha is lost.
 */
using SkiaSharp;

namespace Engine.Typography;

public static class ColorMarkupExtensions
{
    public static string WithHTMLColor(this string text, SKColor color) => $"<color=#{color.Red:X2}{color.Green:X2}{color.Blue:X2}>{text}</color>";
}
