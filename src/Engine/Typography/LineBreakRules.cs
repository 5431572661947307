namespace Engine.Typography;

/// Rules for line breaks: at spaces, and between Chinese or Japanese characters, except before closing punctuation.
static class LineBreakRules
{
    const string NeverFirst = "、。，．！？：；・」』）】》〉ー々ぁぃぅぇぉっゃゅょァィゥェォッャュョ,.!?:;)]}%…”’";
    const string NeverLast = "「『（【《〈([{“‘";
    const string Marks = "、。，．！？：；・」』）】》〉…";

    public static bool CanBreakBetween(char before, char after)
    {
        if (before is ' ' or '\n' || after is ' ' or '\n') return before != after || before == '\n';
        return (IsUnspaced(before) || IsUnspaced(after)) && !NeverFirst.Contains(after) && !NeverLast.Contains(before);
    }

    /// True if a break here is good style in languages without spaces: after punctuation, or after a Japanese particle.
    public static bool EndsPhrase(char before, char after)
        // お and ご are polite prefixes, which belong to the next word
        => Marks.Contains(before) || before == 'を' || (IsHiragana(before) && !IsHiragana(after) && before is not ('お' or 'ご'));

    /// True if these characters should stay in one line despite a space between them: a number and its unit, a dash and the word before it.
    public static bool KeepTogether(char before, char after)
        => (char.IsDigit(before) && after != '(') || (char.IsDigit(after) && !char.IsPunctuation(before)) || after is '—' or '–';

    public static bool IsAsian(char character) => IsUnspaced(character) || character is >= '\u1100' and <= '\u11FF' or >= '\uAC00' and <= '\uD7AF';

    static bool IsHiragana(char character) => character is >= '\u3040' and <= '\u309F';

    static bool IsUnspaced(char character) => character
        is >= '\u3000' and <= '\u30FF'
        or >= '\u3400' and <= '\u9FFF'
        or >= '\uF900' and <= '\uFAFF'
        or >= '\uFF00' and <= '\uFF60';
}
