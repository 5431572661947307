/*
 * Splits enum names into words with a generated regex, and tests flags on the raw 32-bit values.
 */
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace Infrastructure.Spare;

public static partial class EnumExtensionMethods
{
    /// The member's name as separate words: "XPBoost" becomes "XP Boost".
    public static string EnumToString<TEnum>(this TEnum enumValue) where TEnum : struct, Enum
        => WordStart().Replace(enumValue.ToString(), "$2 $1$3");

    /// <summary>
    /// The enum must be 4 bytes wide, or BitCast throws. Values 6 and 3 share bit 2, which gives
    /// true; flags of 0 give false.
    /// </summary>
    public static bool HasAnyFlag<TEnum>(this TEnum value, TEnum flags) where TEnum : struct, Enum
        => (Unsafe.BitCast<TEnum, int>(value) & Unsafe.BitCast<TEnum, int>(flags)) != 0;

    /// <summary>
    /// The first branch splits before a capital that ends a run, the second between small and
    /// capital: "RankUp" becomes "Rank Up".
    /// </summary>
    [GeneratedRegex(@"(\B[A-Z][a-z])|([a-z])([A-Z])")]
    private static partial Regex WordStart();
}
