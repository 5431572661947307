using System.Globalization;

namespace Engine.Typography;

/// Finds the order in which the parts of a line stand when Hebrew or Arabic is mixed with numbers or other scripts: a short form of the Unicode bidirectional
/// algorithm, without control characters.
static class WritingDirection
{
    enum Kind { Neutral, Left, Right, Number }

    public static bool IsRightToLeft(char letter) => letter is >= '\u0590' and <= '\u08FF' or >= '\uFB1D' and <= '\uFDFF' or >= '\uFE70' and <= '\uFEFC';

    /// True if the first letter of the text is Hebrew or Arabic.
    public static bool StartsRight(IEnumerable<char> text) => text.FirstOrDefault(char.IsLetter) is var first && IsRightToLeft(first);

    /// Splits a line into parts of one direction, in the order from left to right.
    public static List<MeasuredTextSpan> Order(IReadOnlyList<MeasuredTextSpan> line, bool startsRight)
    {
        var levels = LevelsOf(string.Concat(line.Select(part => part.Text)), startsRight);
        List<(MeasuredTextSpan Part, int Level)> parts = [];
        var start = 0;
        foreach (var part in line)
        {
            for (int from = 0, to = 1; to <= part.Text.Length; to++)
            {
                var level = levels[start + from];
                if (to < part.Text.Length && levels[start + to] == level) continue;
                var cut = to - from == part.Text.Length ? part : MeasuredTextSpan.Measure(part.Piece, part.Font, part.Text[from..to]);
                parts.Add((cut with { IsRightToLeft = level % 2 == 1 }, level));
                from = to;
            }
            start += part.Text.Length;
        }
        for (var level = 2; level > 0; level--)
        {
            for (int from = 0, to; from < parts.Count; from = to + 1)
            {
                for (to = from; to < parts.Count && parts[to].Level >= level;) to++;
                parts.Reverse(from, to - from);
            }
        }
        return [.. parts.Select(part => part.Part)];
    }

    /// The depth of each character: odd where the text runs from right to left.
    static int[] LevelsOf(string text, bool startsRight)
    {
        var kinds = new Kind[text.Length];
        var (own, last) = (startsRight ? Kind.Right : Kind.Left, startsRight ? Kind.Right : Kind.Left);
        for (var i = 0; i < text.Length; i++)
        {
            kinds[i] = KindAt(text, i);
            if (kinds[i] == Kind.Number && last == Kind.Left) kinds[i] = Kind.Left;
            if (kinds[i] is Kind.Left or Kind.Right) last = kinds[i];
        }
        for (int from = 0, to; from < text.Length; from = to)      // neutral characters follow their neighbours if both agree
        {
            for (to = from; to < text.Length && kinds[to] == Kind.Neutral;) to++;
            var (before, after) = (from == 0 ? own : kinds[from - 1], to == text.Length ? own : kinds[to]);
            var common = before == Kind.Left == (after == Kind.Left) ? before == Kind.Left ? Kind.Left : Kind.Right : own;
            kinds.AsSpan(from, to - from).Fill(common);
            if (to == from) to++;
        }
        for (var i = 0; i < text.Length; i++)                     // a bracket stands on the side of its partner
            if (text[i] == ')' && text.LastIndexOf('(', i) is >= 0 and var opening) kinds[i] = kinds[opening];
        return [.. kinds.Select(kind => kind switch { Kind.Right => 1, Kind.Left when !startsRight => 0, _ => 2 })];
    }

    static Kind KindAt(string text, int index)
    {
        var sign = text[index];
        if (char.IsDigit(sign)) return Kind.Number;
        if (char.GetUnicodeCategory(sign) == UnicodeCategory.NonSpacingMark && index > 0) return KindAt(text, index - 1);
        if (IsRightToLeft(sign)) return Kind.Right;
        if (char.IsLetter(sign)) return Kind.Left;
        var (before, after) = (index > 0 && char.IsDigit(text[index - 1]), index + 1 < text.Length && char.IsDigit(text[index + 1]));
        return before && after && ":.,/-+".Contains(sign) || (before || after) && "%$€£°".Contains(sign) ? Kind.Number : Kind.Neutral;
    }
}
