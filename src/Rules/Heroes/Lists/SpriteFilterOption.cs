namespace Game.Heroes.Lists;

/// An option of a filter. Sprite is the name of an icon. An option without data matches all characters. CollapsedText replaces Text on the filter's button
/// while the option is selected.
public sealed record SpriteFilterOption(int Id, string? Sprite, string Text, object? Data = null, string? CollapsedText = null)
{
    public const int All = -1;

    /// The text on the filter's button while the option is selected.
    public string CollapsedTitle => CollapsedText ?? Text;
}
