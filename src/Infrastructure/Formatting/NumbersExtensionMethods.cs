using System.Globalization;
using Infrastructure.Localization;
using static Infrastructure.Formatting.NumbersExtensionMethods.GameStringShortenFormatCondition;

namespace Infrastructure.Formatting;

/// Formats numbers for players, the same in all languages: "2,055", "1.23M".
public static class NumbersExtensionMethods
{
    /// The size from which a number is shortened to thousands. From a million on it is shortened to millions, unless it is None.
    public enum GameStringShortenFormatCondition { None, From1K, From10K, From100K }

    static CultureInfo Culture => CultureInfo.InvariantCulture;

    /// Formats an amount, shortened if it is large. If rounding isn't allowed, thousands keep decimals and millions are rounded down, so that prices and
    /// rewards aren't misleading.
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

    /// The number with all digits, not shortened.
    public static string InFull(this long number) => number.ToString("N0", Culture);
    public static string InFull(this int number) => ((long)number).InFull();

    /// Formats a factor, with decimals only if it has any.
    public static string ToGameString(this float number, int maxDecimalPlaces = 1)
    {
        var whole = MathF.Round(number);
        return Math.Abs(number - whole) <= 0.001f ? whole.ToString("F0", Culture) : number.ToString(Format(maxDecimalPlaces), Culture);
    }

    /// Adds a percent sign, where the language puts it. Returns the text unchanged if it isn't a percentage.
    public static string InPercent(this string number, bool isPercentage = true) => isPercentage ? number.With('%') : number;

    public static int ToNicePrice(this int number, int mod = 5) => mod == 0 ? 0 : number / mod * mod;

    public static bool IsZero(this float number) => Math.Abs(number) < 8 * float.Epsilon;

    /// Adds an English plural ending. Texts for players use "{[heroes|hero|heroes]}" instead.
    public static string FormatWithPluralS(this string toFormat, bool isPlural, string pluralPostfix = "s") => isPlural ? toFormat + pluralPostfix : toFormat;
    public static string FormatWithPluralS(this string toFormat, int number, string pluralPostfix = "s")
        => toFormat.FormatWithPluralS(number >= 2, pluralPostfix);
    public static string FormatWithPluralS(this string toFormat, float number, string pluralPostfix = "s")
        => toFormat.FormatWithPluralS(number >= 2, pluralPostfix);

    /// Rounds, but to at least 1, for values such as damage.
    public static int SafeRound(this float value) => float.IsFinite(value) ? Math.Max(1, (int)MathF.Round(value)) : 1;

    /// Rounds damage, but to at least 1. 0 if a shield absorbs everything.
    public static int SafeShieldRound(this float value, int shieldDamageReduction) => shieldDamageReduction >= 100 ? 0 : value.SafeRound();

    /// The value for a progress bar, raised to a minimum so that any progress is visible.
    public static int AdjustedVisualProgressValue(this int currentValue, int maxValue, float minProgressPercentage = 0.05f)
        => currentValue > 0 ? Math.Max(currentValue, (int)(maxValue * minProgressPercentage)) : currentValue;

    static string Format(int places) => "0." + new string('#', places);
}
