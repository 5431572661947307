using Infrastructure.Formatting;

namespace Infrastructure.Localization;

/// What takes the place of its name in a text.
public readonly record struct TextValue(string Name, string Value)
{
    public static implicit operator TextValue((string Name, string Value) given) => new(given.Name, given.Value);
    public static implicit operator TextValue((string Name, int Value) given) => new(given.Name, given.Value.InFull());
    public static implicit operator TextValue((string Name, long Value) given) => new(given.Name, given.Value.InFull());
}
