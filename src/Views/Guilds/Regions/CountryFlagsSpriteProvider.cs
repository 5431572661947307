using System.Diagnostics.CodeAnalysis;
using Engine.Drawing;
using Game.Art;
using Infrastructure.Content;

namespace Game.Guilds.Regions;

public interface ICountryFlagsSpriteProvider
{
    bool TryGetFlagSprite(string? countryCodeOrKey, [NotNullWhen(true)] out StaticSprite? sprite);
}

public sealed class CountryFlagsSpriteProvider : ICountryFlagsSpriteProvider
{
    public bool TryGetFlagSprite(string? countryCodeOrKey, [NotNullWhen(true)] out StaticSprite? sprite)
    {
        var name = countryCodeOrKey?.Trim().ToLowerInvariant() ?? "";
        sprite = CountryFlagDesign.All.ContainsKey(name) ? new FlagPicture(name) : null;
        return sprite is not null;
    }
}

/// A country's flag, for the region of a guild. Consists of stripes of equal width, either horizontal (Across) or vertical (Upright), and of marks from back
/// to front. The coordinates of marks refer to a size of 60 × 40.
[Rows("guilds/flags", IsReadAlone = true)]
public sealed class CountryFlagDesign
{
    public static Rows<CountryFlagDesign> All { get; } = ContentFileReader.Rows<CountryFlagDesign>();

    public IReadOnlyList<RgbColor> Across { get; init; } = [];
    public IReadOnlyList<RgbColor> Upright { get; init; } = [];
    public IReadOnlyList<Mark> Marks { get; init; } = [];

    /// A shape on a flag, defined by one of these: path data; a box (x, y, width, height); a disc (x, y, radius); a star (x, y, radius, rotation).
    public sealed class Mark
    {
        public required RgbColor Color { get; init; }
        public string? Path { get; init; }
        public float[]? Box { get; init; }
        public float[]? Disc { get; init; }
        public float[]? Star { get; init; }
    }
}
