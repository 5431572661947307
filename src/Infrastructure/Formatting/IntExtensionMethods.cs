/*
 * Turns whole numbers into short English or Roman forms for display, using the decimal digits as
 * table indexes or switch cases.
 */
namespace Infrastructure.Formatting;

public static class IntExtensionMethods
{
    /// <summary>
    /// Indexed by digit: 94 takes entry 9 here and entry 4 of romanUnits, giving "XCIV".
    /// </summary>
    static readonly string[] romanTens = ["", "X", "XX", "XXX", "XL", "L", "LX", "LXX", "LXXX", "XC"];
    static readonly string[] romanUnits = ["", "I", "II", "III", "IV", "V", "VI", "VII", "VIII", "IX"];

    /// <summary>
    /// The order of the cases matters: 11 to 13 must be tested before the last digit, so that 111
    /// gives "111th" but 121 gives "121st". Numbers below 1 get no suffix.
    /// </summary>
    public static string AddOrdinalSuffix(this int number) => (number % 100, number % 10) switch
    {
        _ when number < 1 => $"{number}",
        (11 or 12 or 13, _) => $"{number}th",
        (_, 1) => $"{number}st",
        (_, 2) => $"{number}nd",
        (_, 3) => $"{number}rd",
        _ => $"{number}th",
    };

    /// Roman numerals up to 99.
    public static string IntToRoman(this int num) => romanTens[num / 10 % 10] + romanUnits[num % 10];

    /// <summary>
    /// Only exactly 1 is singular, so 0 and -1 get the suffix.
    /// </summary>
    public static string Pluralize(this int num, string noun, string pluralSuffix = "s") => num == 1 ? noun : noun + pluralSuffix;
}
