namespace Game.Heroes.Lists;

/// One choice of a filter. The sprite is the name of an icon; the choice without data lets everybody through.
public sealed record SpriteFilterOption(int Id, string? Sprite, string Text, object? Data = null, string? CollapsedText = null)
{
    public const int All = -1;

    /// On the filter's button while it is chosen.
    public string CollapsedTitle => CollapsedText ?? Text;
}
