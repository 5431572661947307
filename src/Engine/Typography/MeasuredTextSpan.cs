using System.Globalization;

namespace Engine.Typography;

/// A measured part of a text span, in one font.
sealed record MeasuredTextSpan(StyledTextSpan Piece, Font Font, string Text, float Width)
{
    const float IconWidth = 1.25f;

    public bool IsRightToLeft { get; init; }

    public static MeasuredTextSpan Measure(StyledTextSpan piece, Font font, string text)
        => new(piece, font, text, piece.Icon is null ? font.Width(text, piece.Style.Size) : piece.Style.Size * IconWidth);

    /// True if the next span has the same style and font, so that both are shaped together.
    public bool CanJoin(MeasuredTextSpan next) => ReferenceEquals(Piece, next.Piece) && Font == next.Font;
    public MeasuredTextSpan Join(MeasuredTextSpan next) => this with { Text = Text + next.Text, Width = Width + next.Width };

    public IEnumerable<MeasuredTextSpan> TextElements() => TextElementsOf(Text).Select(sign => Measure(Piece, Font, sign));

    /// As many characters as fit with an ellipsis, or only whole words if that removes little more. Null if nothing fits.
    public MeasuredTextSpan? Shorten(float width)
    {
        if (Piece.Icon is not null) return null;
        var starts = StringInfo.ParseCombiningCharacters(Text);
        var (least, most) = (1, starts.Length);
        while (least <= most)
        {
            var count = (least + most) / 2;
            if (UpTo(EndOf(count)).Width <= width) least = count + 1;
            else most = count - 1;
        }
        if (most == 0) return null;
        var end = EndOf(most);
        var blank = end < Text.Length ? Text.LastIndexOf(' ', end) : -1;
        return UpTo(blank * 2 >= end ? blank : end);

        int EndOf(int count) => count < starts.Length ? starts[count] : Text.Length;
        MeasuredTextSpan UpTo(int end) => Measure(Piece, Font, Text[..end].TrimEnd(' ', ',') + "…");
    }

    /// Splits a text into what readers see as single characters, which may consist of several code points, such as é or a flag.
    public static IEnumerable<string> TextElementsOf(string text)
    {
        var characters = StringInfo.GetTextElementEnumerator(text);
        while (characters.MoveNext()) yield return characters.GetTextElement();
    }
}
