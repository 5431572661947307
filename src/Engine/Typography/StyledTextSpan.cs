using System.Globalization;
using SkiaSharp;

namespace Engine.Typography;

/// A part of a text with one style, or an icon.
sealed record StyledTextSpan(string Text, TextStyle Style)
{
    /// The placeholder character for an icon in a text.
    public const char IconSign = '\uFFFC';

    public string? Icon { get; init; }
    public SKColor? Tint { get; init; }
    public string? Link { get; init; }

    /// If true, the text is never broken across lines.
    public bool Unbroken { get; init; }

    public StyledTextSpan Capitalised()
        => Style.Capitals ? this with { Text = CultureInfo.GetCultureInfo(FontStack.Language).TextInfo.ToUpper(Text) } : this;
}
