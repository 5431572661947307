/*
 * Pairs a placeholder's name, without brackets or plural forms, with its text. The conversions let
 * callers pass plain tuples such as ("days", 3).
 */
using Infrastructure.Formatting;

namespace Infrastructure.Localization;

/// A value that replaces a placeholder in a text.
public readonly record struct PlaceholderValue(string Name, string Value)
{
    public static implicit operator PlaceholderValue((string Name, string Value) given) => new(given.Name, given.Value);
    /// <summary>
    /// 2055 becomes "2,055". Placeholders parses this text back to choose the plural form, so it
    /// must stay readable as a number.
    /// </summary>
    public static implicit operator PlaceholderValue((string Name, int Value) given) => new(given.Name, given.Value.InFull());
    public static implicit operator PlaceholderValue((string Name, long Value) given) => new(given.Name, given.Value.InFull());
}
