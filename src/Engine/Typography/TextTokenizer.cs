namespace Engine.Typography;

/// Splits a text into words and finds their fonts: one for the whole text if any has all its characters.
sealed class TextTokenizer(IReadOnlyList<StyledTextSpan> pieces)
{
    readonly string letters = WithoutPictures(string.Concat(pieces.Select(piece => piece.Text)));
    readonly Dictionary<FontStack, Font?> fonts = [];
    readonly List<TextWord> words = [];
    readonly List<(StyledTextSpan Piece, string Text)> word = [];

    public IReadOnlyList<TextWord> Tokenize()
    {
        (char Sign, bool Unbroken) before = default;
        foreach (var piece in pieces)
        {
            var start = 0;
            for (var i = 0; i < piece.Text.Length; i++)
            {
                var sign = (piece.Text[i], piece.Unbroken);
                if (IsBetweenWords(before, sign))
                {
                    Take(piece, start, i);
                    FinishWord();
                    start = i;
                }
                before = sign;
            }
            Take(piece, start, piece.Text.Length);
        }
        FinishWord();
        return words;
    }

    static bool IsBetweenWords((char Sign, bool Unbroken) before, (char Sign, bool Unbroken) after)
        => before.Unbroken && after.Unbroken
            ? before.Sign == '\n' || after.Sign == '\n'
            : LineBreakRules.CanBreakBetween(before.Sign, after.Sign);

    /// The text without emojis, so that a single ❤ doesn't change the font of all words.
    static string WithoutPictures(string text)
        => text.EnumerateRunes().Any(Font.IsPicture) ? string.Concat(text.EnumerateRunes().Where(rune => !Font.IsPicture(rune))) : text;

    void Take(StyledTextSpan piece, int start, int end)
    {
        if (end > start) word.Add((piece, piece.Text[start..end]));
    }

    void FinishWord()
    {
        if (word.Count == 0) return;
        var whole = string.Concat(word.Select(part => part.Text));
        words.Add(new([.. word.SelectMany(part => Measure(part.Piece, part.Text, whole))]));
        word.Clear();
    }

    /// Measures a word. If no font has all its characters, such as in a name with an emoji, each character gets its own font.
    IEnumerable<MeasuredTextSpan> Measure(StyledTextSpan piece, string part, string word)
    {
        var fontStack = piece.Style.Face;
        if (!fonts.TryGetValue(fontStack, out var font)) fonts[fontStack] = font = fontStack.TryFind(letters);
        font ??= fontStack.TryFind(WithoutPictures(word));
        if (IsFor(part)) return [MeasuredTextSpan.Measure(piece, font!, part)];
        return MeasuredTextSpan.TextElementsOf(part).Select(sign => MeasuredTextSpan.Measure(piece, IsFor(sign) ? font! : fontStack.Find(sign), sign));

        bool IsFor(string text) => font?.HasAll(text) == true && !text.EnumerateRunes().Any(Font.IsPicture);
    }
}
