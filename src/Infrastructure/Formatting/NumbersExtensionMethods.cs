using System.Globalization;
using Infrastructure.Localization;

namespace Infrastructure.Formatting;

/// Numbers as players read them, with the separators of their language.
public static class NumbersExtensionMethods
{
    static CultureInfo Culture => Texts.Language.GetCulture();

    /// How much there is of something: from 100,000 on in thousands, then in millions. Cut, so that nobody sees more than there is.
    public static string ToGameString(this long number) => number switch
    {
        >= 1_000_000 => $"{(number / 10_000 / 100d).ToString(Format(2), Culture)}M",
        >= 100_000 => $"{number / 1000}K",
        _ => number.InFull(),
    };

    public static string ToGameString(this int number) => ((long)number).ToGameString();

    /// To the last digit, where that is what one wants to know.
    public static string InFull(this long number) => number.ToString("N0", Culture);
    public static string InFull(this int number) => ((long)number).InFull();

    /// For factors: decimals only where there are any.
    public static string ToGameString(this float number, int maxDecimalPlaces = 1)
    {
        var whole = MathF.Round(number);
        return Math.Abs(number - whole) <= 0.001f ? whole.ToString("F0", Culture) : number.ToString(Format(maxDecimalPlaces), Culture);
    }

    /// "20%", with the sign where the language has it. Nothing happens to what is no percentage.
    public static string InPercent(this string number, bool isPercentage = true) => isPercentage ? number.With('%') : number;

    public static int ToNicePrice(this int number, int mod = 5) => mod == 0 ? 0 : number / mod * mod;

    public static bool IsZero(this float number) => Math.Abs(number) < 8 * float.Epsilon;

    /// English only. What players read has "{[heroes|hero|heroes]}" in its text.
    public static string FormatWithPluralS(this string toFormat, bool isPlural, string pluralPostfix = "s") => isPlural ? toFormat + pluralPostfix : toFormat;
    public static string FormatWithPluralS(this string toFormat, int number, string pluralPostfix = "s") => toFormat.FormatWithPluralS(number >= 2, pluralPostfix);
    public static string FormatWithPluralS(this string toFormat, float number, string pluralPostfix = "s") => toFormat.FormatWithPluralS(number >= 2, pluralPostfix);

    /// For what must not round to nothing, such as damage.
    public static int SafeRound(this float value) => float.IsFinite(value) ? Math.Max(1, (int)MathF.Round(value)) : 1;

    /// A shield that takes all of it leaves nothing.
    public static int SafeShieldRound(this float value, int shieldDamageReduction) => shieldDamageReduction >= 100 ? 0 : value.SafeRound();

    /// What a progress bar shows: a beginning can always be seen.
    public static int AdjustedVisualProgressValue(this int currentValue, int maxValue, float minProgressPercentage = 0.05f)
        => currentValue > 0 ? Math.Max(currentValue, (int)(maxValue * minProgressPercentage)) : currentValue;

    static string Format(int places) => "0." + new string('#', places);
}
