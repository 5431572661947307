using System.Diagnostics.CodeAnalysis;
using Engine.Drawing;
using Game.Art;
using Infrastructure.Content;

namespace Game.Guilds.Regions;

public interface ICountryFlagsSpriteProvider
{
    bool TryGetFlagSprite(string? countryCodeOrKey, [NotNullWhen(true)] out StaticSprite? sprite);
}

public sealed class CountryFlags : ICountryFlagsSpriteProvider
{
    public bool TryGetFlagSprite(string? countryCodeOrKey, [NotNullWhen(true)] out StaticSprite? sprite)
    {
        var name = countryCodeOrKey?.Trim().ToLowerInvariant() ?? "";
        sprite = FlagDesign.All.ContainsKey(name) ? new FlagPicture(name) : null;
        return sprite is not null;
    }
}

/// The cloth is 60 wide and 40 high. Its stripes are equally wide and lie across or stand upright; the marks follow from back to front.
[Rows("guilds/flags", IsReadAlone = true)]
public sealed class FlagDesign
{
    public static Rows<FlagDesign> All { get; } = ContentFile.Rows<FlagDesign>();

    public IReadOnlyList<Tone> Across { get; init; } = [];
    public IReadOnlyList<Tone> Upright { get; init; } = [];
    public IReadOnlyList<Mark> Marks { get; init; } = [];

    /// One of these: path data; x, y, width and height; x, y and radius; the same of a star, and by how much it is turned.
    public sealed class Mark
    {
        public required Tone Color { get; init; }
        public string? Path { get; init; }
        public float[]? Box { get; init; }
        public float[]? Disc { get; init; }
        public float[]? Star { get; init; }
    }
}
