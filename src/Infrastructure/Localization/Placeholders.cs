using System.Globalization;
using System.Runtime.CompilerServices;

namespace Infrastructure.Localization;

/// Fills placeholders: {[hero]} becomes its value, {[days|day|days]} the plural form for that number. Unknown ones stay as they are.
static class Placeholders
{
    public static string Fill(string text, GameLanguages language, ReadOnlySpan<PlaceholderValue> values)
    {
        if (values.IsEmpty || !text.Contains("{[")) return text;
        var filled = new DefaultInterpolatedStringHandler(0, 0, null, stackalloc char[256]);
        var remaining = text.AsSpan();
        while (remaining.IndexOf("{[") is var start and >= 0 && remaining[start..].IndexOf("]}") is var length and > 0)
        {
            var value = Value(remaining.Slice(start, length + 2), language, values);
            if (language == GameLanguages.French && IsElided(remaining[..start], value))
            {
                filled.AppendFormatted(remaining[..(start - 2)]);
                filled.AppendLiteral("’");
            }
            else filled.AppendFormatted(remaining[..start]);
            filled.AppendFormatted(value);
            remaining = remaining[(start + length + 2)..];
        }
        filled.AppendFormatted(remaining);
        return filled.ToStringAndClear();
    }

    static ReadOnlySpan<char> Value(ReadOnlySpan<char> placeholder, GameLanguages language, ReadOnlySpan<PlaceholderValue> values)
    {
        var name = placeholder[2..^2];
        var words = name.IndexOf('|');
        foreach (var value in values)
            if (value.Name.AsSpan().SequenceEqual(words < 0 ? name : name[..words]))
                return words < 0 ? value.Value : Word(name[(words + 1)..], PluralForm(language, value.Value));
        return placeholder;
    }

    /// True if the French word before the value must be shortened, as in "d’Ilse" and "qu’Ilse". The value may begin with markup.
    static bool IsElided(ReadOnlySpan<char> before, ReadOnlySpan<char> value)
    {
        while (value is ['<', ..] && !value.StartsWith("<sprite") && value.IndexOf('>') is > 0 and var end) value = value[(end + 1)..];
        return value is [var first, ..] && "aeiouàâéèêëîïôûœæ".Contains(char.ToLowerInvariant(first))
            && before[(before.TrimEnd(' ').LastIndexOf(' ') + 1)..] is "de " or "que ";
    }

    static ReadOnlySpan<char> Word(ReadOnlySpan<char> words, int form)
    {
        for (; form > 0 && words.IndexOf('|') is var end and >= 0; form--) words = words[(end + 1)..];
        return words.IndexOf('|') is var last and >= 0 ? words[..last] : words;
    }

    /// The index of the plural form that the language uses for this amount.
    static int PluralForm(GameLanguages language, string amount)
    {
        // an abbreviated number such as "1.2M" counts as many
        var number = long.TryParse(amount, NumberStyles.Integer | NumberStyles.AllowThousands, language.GetCulture(), out var parsed) ? Math.Abs(parsed) : 5;
        return language switch
        {
            GameLanguages.Turkish => 0,
            GameLanguages.French => number < 2 ? 0 : 1,
            GameLanguages.Ukrainian or GameLanguages.Russian => (number % 10, number % 100) switch
            {
                (1, not 11) => 0,
                ( >= 2 and <= 4, < 12 or > 14) => 1,
                _ => 2,
            },
            _ when language.IsAsianLanguage() => 0,
            _ => number == 1 ? 0 : 1,
        };
    }
}
