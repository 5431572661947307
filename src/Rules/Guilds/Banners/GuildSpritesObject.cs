/*
 * Supplies the banner parts and default guild icon from guilds/banners.json through
 * IGuildSpritesProvider, and reports content that the lookups in GuildBannerSprites couldn't
 * handle.
 */
using Infrastructure.Content;

namespace Game.Guilds.Banners;

public interface IGuildSpritesProvider
{
    GuildBannerSprites BannerSprites { get; }

    /// The default icon for guilds.
    string IconSprite { get; }
}

[Table("guilds/banners.json")]
public sealed class GuildSpritesObject : IGuildSpritesProvider
{
    public GuildBannerSprites BannerSprites { get; init; } = new();
    public string IconSprite { get; init; } = "";
}

sealed class GuildSpritesValidator(GuildSpritesObject sprites) : IContentValidator
{
    public IEnumerable<string> Mistakes()
    {
        var parts = sprites.BannerSprites;
        // GetSymbolByValue and GetShapeByValue fall back to index 0, which throws if the list is
        // empty.
        if (parts.Shapes.Count == 0 || parts.Colors.Count == 0 || parts.Symbols.Count == 0)
            yield return "guilds/banners.json: a banner needs a shape, a color and a symbol";
        // Lookups return the first match, so a second shape with the same value could never be
        // found by its saved number.
        foreach (var duplicate in parts.Shapes.CountBy(shape => shape.Value).Where(count => count.Value > 1))
            yield return $"guilds/banners.json: two shapes have the value {duplicate.Key}";
        foreach (var duplicate in parts.Symbols.CountBy(symbol => symbol.Value).Where(count => count.Value > 1))
            yield return $"guilds/banners.json: two symbols have the value {duplicate.Key}";
    }
}
