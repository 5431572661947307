using System.Text;
using System.Text.RegularExpressions;

namespace Infrastructure.Formatting;

public static partial class StringExtensionMethods
{
    public static string EncodeTo64(this string toEncode) => Convert.ToBase64String(Encoding.ASCII.GetBytes(toEncode));
    public static string DecodeFrom64(this string encodedData) => Encoding.ASCII.GetString(Convert.FromBase64String(encodedData));

    public static string LastPathComponent(this string path) => path[(path.LastIndexOf('/') + 1)..];

    public static string FirstLetterToUpperCase(this string s) => string.IsNullOrEmpty(s) ? s : char.ToUpperInvariant(s[0]) + s[1..];
    public static string FirstLetterToLowerCase(this string s) => string.IsNullOrEmpty(s) ? s : char.ToLowerInvariant(s[0]) + s[1..];
    public static string CapitalizeFirstLetter(this string input) => input.FirstLetterToUpperCase();

    public static StringBuilder UpperCaseByIndex(this StringBuilder s, int index)
    {
        if (index < s.Length) s[index] = char.ToUpperInvariant(s[index]);
        return s;
    }

    /// "MaxHealthBonus" becomes "Max Health Bonus". With preserveAcronyms, "XPBoost" becomes "XP Boost"; without it, it stays as it is.
    public static string PutSpacesBeforeCapitalLetters(this string input, bool preserveAcronyms)
    {
        if (string.IsNullOrWhiteSpace(input)) return "";
        var spaced = new StringBuilder().Append(input[0]);
        for (var i = 1; i < input.Length; i++)
        {
            if (char.IsUpper(input[i]) && BeginsWord(i)) spaced.Append(' ');
            spaced.Append(input[i]);
        }
        return spaced.ToString();

        bool BeginsWord(int i) => char.IsUpper(input[i - 1])
            ? preserveAcronyms && i < input.Length - 1 && !char.IsUpper(input[i + 1])
            : input[i - 1] != ' ';
    }

    /// Puts a space before each capital: "XPBoost" becomes "X P Boost".
    public static string AddSpacesToCamelCase(this string str) => Capital().Replace(str, " $0").TrimStart();

    public static string RemoveWhiteSpaces(this string? input) => WhiteSpace().Replace(input ?? "", "");

    /// The index of the n-th occurrence of the character, counted from 1. -1 if there are fewer.
    public static int IndexOfN(this string s, char c, int n)
    {
        var index = s.IndexOf(c);
        for (; n > 1 && index >= 0; n--) index = s.IndexOf(c, index + 1);
        return index;
    }

    public static string Repeat(this string? str, int times) => string.Concat(Enumerable.Repeat(str, times));

    public static string EscapeCsvString(this string input)
        => input.AsSpan().IndexOfAny(",\n\r\"") < 0 ? input : $"\"{input.Replace("\"", "\"\"")}\"";

    /// True if players may type this character. Names allow fewer than other texts.
    public static bool IsCharInputSupported(this char ch, bool isNameInput)
        => char.IsAsciiLetter(ch) || char.IsDigit(ch) || " '‘".Contains(ch) || SupportedPunctuation(isNameInput).Contains(ch);

    /// The special characters that players may type, for the message that lists them.
    public static string SupportedPunctuation(bool isNameInput) => isNameInput ? "-_.’" : @"-_.’!&(),/:@\";

    [GeneratedRegex("[A-Z]")]
    private static partial Regex Capital();

    [GeneratedRegex(@"\s+")]
    private static partial Regex WhiteSpace();
}
