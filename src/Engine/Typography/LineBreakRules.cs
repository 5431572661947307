namespace Engine.Typography;

/// Where a line may end: at blanks, and between any two Chinese or Japanese signs save before closing marks.
static class LineBreakRules
{
    const string NeverFirst = "、。，．！？：；・」』）】》〉ー々ぁぃぅぇぉっゃゅょァィゥェォッャュョ,.!?:;)]}%…”’";
    const string NeverLast = "「『（【《〈([{“‘";
    const string Marks = "、。，．！？：；・」』）】》〉…";

    public static bool Between(char before, char after)
    {
        if (before is ' ' or '\n' || after is ' ' or '\n') return before != after || before == '\n';
        return (IsUnspaced(before) || IsUnspaced(after)) && !NeverFirst.Contains(after) && !NeverLast.Contains(before);
    }

    /// Where a line that may end anywhere ends best: after a mark, or after the small signs with which Japanese ends a phrase.
    public static bool EndsPhrase(char before, char after)
        // these begin a word politely
        => Marks.Contains(before) || before == 'を' || (IsHiragana(before) && !IsHiragana(after) && before is not ('お' or 'ご'));

    /// Which signs with a blank between them belong in one line: a number and the words of its phrase, a dash and what it follows.
    public static bool KeepTogether(char before, char after)
        => (char.IsDigit(before) && after != '(') || (char.IsDigit(after) && !char.IsPunctuation(before)) || after is '—' or '–';

    public static bool IsAsian(char sign) => IsUnspaced(sign) || sign is >= '\u1100' and <= '\u11FF' or >= '\uAC00' and <= '\uD7AF';

    static bool IsHiragana(char sign) => sign is >= '\u3040' and <= '\u309F';

    static bool IsUnspaced(char sign) => sign
        is >= '\u3000' and <= '\u30FF'
        or >= '\u3400' and <= '\u9FFF'
        or >= '\uF900' and <= '\uFAFF'
        or >= '\uFF00' and <= '\uFF60';
}
