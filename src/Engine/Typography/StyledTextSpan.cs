using System.Globalization;
using SkiaSharp;

namespace Engine.Typography;

/// A stretch of text in one look, or an icon.
sealed record StyledTextSpan(string Text, TextStyle Style)
{
    /// Stands for an icon among the signs of a text.
    public const char IconSign = '\uFFFC';

    public string? Icon { get; init; }
    public SKColor? Tint { get; init; }
    public string? Link { get; init; }

    /// Stays in one line as a whole.
    public bool Unbroken { get; init; }

    public StyledTextSpan Capitalised()
        => Style.Capitals ? this with { Text = CultureInfo.GetCultureInfo(FontStack.Language).TextInfo.ToUpper(Text) } : this;
}
