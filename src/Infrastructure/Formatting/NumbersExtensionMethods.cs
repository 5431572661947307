using System.Globalization;
using Infrastructure.Localization;
using static Infrastructure.Formatting.GameStringShortenFormatCondition;

namespace Infrastructure.Formatting;

/// Numbers as players read them, with the separators of their language.
public static class NumbersExtensionMethods
{
    static CultureInfo Culture => Texts.Language.GetCulture();

    public static string ToGameString(this int number, GameStringShortenFormatCondition shortenFormatConditionCondition = From100K,
        bool allowRounding = true, int? maxDecimalPlacesOverride = null)
        => ((long)number).ToGameString(shortenFormatConditionCondition, allowRounding, maxDecimalPlacesOverride);

    /// Without rounding millions are cut, and small thousands are written out where K would lose a digit.
    public static string ToGameString(this long number, GameStringShortenFormatCondition shortenFormatConditionCondition = From100K,
        bool allowRounding = true, int? maxDecimalPlacesOverride = null)
    {
        var thousands = number / 1000d;
        var isWhole = allowRounding || number % 1000 == 0;
        return shortenFormatConditionCondition switch
        {
            not None when number >= 1_000_000 => $"{Short(allowRounding ? number / 1_000_000d : number / 10_000 / 100d, 2)}M",
            not None when number >= 100_000 => $"{Short(thousands, isWhole ? 0 : 1)}K",
            From1K or From10K when number >= 10_000 => $"{Short(thousands, isWhole ? 0 : 2)}K",
            From1K when number >= 1_000 && allowRounding => $"{Short(thousands, number % 1000 == 0 ? 0 : number % 100 == 0 ? 1 : 2)}K",
            From1K when number >= 1_000 => number % 10 == 0 ? $"{Short(thousands, 2)}K" : number.ToString(Culture),
            _ => number.ToString("N0", Culture),
        };

        string Short(double value, int places) => UpTo(places == 0 ? 0 : maxDecimalPlacesOverride ?? places, value);
    }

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

    static string UpTo(int places, double value) => value.ToString(Format(places), Culture);
    static string Format(int places) => "0." + new string('#', places);
}
