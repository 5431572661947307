/*
 * Converts colours between four bytes and hexadecimal text. Six digits are read as opaque; writing
 * gives eight, which TryParse reads back unchanged.
 */
using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace Game.StaticData.Colors;

/// A colour. Its text format is "#RRGGBB" or "#RRGGBBAA".
public readonly record struct RgbaColor(byte R, byte G, byte B, byte A) : IParsable<RgbaColor>
{
    public static RgbaColor Parse(string text, IFormatProvider? provider) =>
        TryParse(text, provider, out var color) ? color : throw new FormatException($"No color: {text}");

    public static bool TryParse([NotNullWhen(true)] string? text, IFormatProvider? provider, out RgbaColor color)
    {
        color = default;
        // Padding adds the missing alpha: "#FF8000" becomes FF8000FF, hence 255, 128, 0, 255. On
        // failure the result stays at four zeros.
        if (text is not (['#', .. { Length: 6 or 8 } digits]) || !uint.TryParse(digits.PadRight(8, 'F'), NumberStyles.HexNumber, provider, out var value))
            return false;
        color = new((byte)(value >> 24), (byte)(value >> 16), (byte)(value >> 8), (byte)value);
        return true;
    }

    public override string ToString() => $"#{R:X2}{G:X2}{B:X2}{A:X2}";
}
