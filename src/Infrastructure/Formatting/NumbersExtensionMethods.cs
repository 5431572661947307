using System.Globalization;
using Infrastructure.Localization;
using static Infrastructure.Formatting.NumbersExtensionMethods.GameStringShortenFormatCondition;

namespace Infrastructure.Formatting;

/// Numbers as players read them, in all languages alike: "2,055", "1.23M".
public static class NumbersExtensionMethods
{
    /// From which size on a count is written in thousands. From a million on it is in millions, unless it is written in full.
    public enum GameStringShortenFormatCondition { None, From1K, From10K, From100K }

    static CultureInfo Culture => CultureInfo.InvariantCulture;

    /// How much there is of something. What isn't rounded has decimals: prices and rewards that look like more or less would mislead.
    public static string ToGameString(
        this long number, GameStringShortenFormatCondition shorten = From100K, bool allowRounding = true, int? maxDecimalPlaces = null)
    {
        return (shorten, number) switch
        {
            (None, _) => number.InFull(),
            (_, >= 1_000_000) => $"{(allowRounding ? number / 1_000_000d : number / 10_000 / 100d).ToString(Format(maxDecimalPlaces ?? 2), Culture)}M",
            (_, >= 100_000) => Thousands(allowRounding ? 0 : maxDecimalPlaces ?? 1),
            (From1K or From10K, >= 10_000) => Thousands(allowRounding ? 0 : maxDecimalPlaces ?? 2),
            (From1K, >= 1000) when allowRounding || number % 10 == 0 => Thousands(maxDecimalPlaces ?? 2),
            (From1K, >= 1000) => number.ToString(Culture),
            _ => number.InFull(),
        };

        string Thousands(int places) => $"{(number / 1000d).ToString(Format(places), Culture)}K";
    }

    public static string ToGameString(
        this int number, GameStringShortenFormatCondition shorten = From100K, bool allowRounding = true, int? maxDecimalPlaces = null)
        => ((long)number).ToGameString(shorten, allowRounding, maxDecimalPlaces);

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
    public static string FormatWithPluralS(this string toFormat, int number, string pluralPostfix = "s")
        => toFormat.FormatWithPluralS(number >= 2, pluralPostfix);
    public static string FormatWithPluralS(this string toFormat, float number, string pluralPostfix = "s")
        => toFormat.FormatWithPluralS(number >= 2, pluralPostfix);

    /// For what must not round to nothing, such as damage.
    public static int SafeRound(this float value) => float.IsFinite(value) ? Math.Max(1, (int)MathF.Round(value)) : 1;

    /// A shield that takes all of it leaves nothing.
    public static int SafeShieldRound(this float value, int shieldDamageReduction) => shieldDamageReduction >= 100 ? 0 : value.SafeRound();

    /// What a progress bar shows: a beginning can always be seen.
    public static int AdjustedVisualProgressValue(this int currentValue, int maxValue, float minProgressPercentage = 0.05f)
        => currentValue > 0 ? Math.Max(currentValue, (int)(maxValue * minProgressPercentage)) : currentValue;

    static string Format(int places) => "0." + new string('#', places);
}
