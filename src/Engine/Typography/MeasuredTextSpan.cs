using System.Globalization;

namespace Engine.Typography;

/// A measured stretch of a piece, in one font.
sealed record MeasuredTextSpan(StyledTextSpan Piece, Font Font, string Text, float Width)
{
    const float IconWidth = 1.25f;

    public static MeasuredTextSpan Measure(StyledTextSpan piece, Font font, string text)
        => new(piece, font, text, piece.Icon is null ? font.Width(text, piece.Style.Size) : piece.Style.Size * IconWidth);

    /// Neighbours of one look and font are shaped together.
    public bool GoesOnIn(MeasuredTextSpan next) => ReferenceEquals(Piece, next.Piece) && Font == next.Font;
    public MeasuredTextSpan Join(MeasuredTextSpan next) => this with { Text = Text + next.Text, Width = Width + next.Width };

    public IEnumerable<MeasuredTextSpan> Signs() => SignsOf(Text).Select(sign => Measure(Piece, Font, sign));

    /// As many signs as fit with an ellipsis, or whole words if that leaves off little; none where not even one sign fits.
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

    /// What the reader takes for one sign may be several characters: é, a flag, a family.
    public static IEnumerable<string> SignsOf(string text)
    {
        var signs = StringInfo.GetTextElementEnumerator(text);
        while (signs.MoveNext()) yield return signs.GetTextElement();
    }
}
