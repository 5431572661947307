using System.Collections.Concurrent;
using Engine.Drawing;
using Game.Artifacts;
using Game.Characters;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.StaticData.Icons;

namespace Game.Widgets.Artifacts;

/// The images of an artifact. Cached for each type and set, so that scrolling lists don't allocate.
public sealed record ArtifactPictures
{
    const string NoSet = "help";
    static readonly ConcurrentDictionary<(ArtifactType, int), ArtifactPictures> looks = [];
    static readonly StarRow[] stars = [.. Enumerable.Range(0, 7).Select(rank => new StarRow(rank, Ascended: 0))];

    ArtifactPictures(ArtifactType type, ArtifactSetData? set)
    {
        var rarity = Palette.Rarity(set?.Rarity ?? ObjectRarity.Common);
        var rgbColor = set is { BackgroundColor: { A: > 0 } own } ? own.ToRgbColor() : rarity;
        IsSpecific = type != ArtifactType.RandomArtifact;
        Ground = new RewardCellBackground(IsSpecific ? rgbColor : rarity, Gems: set?.Rarity);
        Sign = new IconPicture(set?.Sprite ?? NoSet);
        SignGround = new TagBackground(rarity);
        Piece = IsSpecific ? new ArtifactPicture(IconNameConverter.FromEnum(type), rarity.Light(.25)) : Sign;
        Signed = IsSpecific && set is not null ? new ArtifactPicture(IconNameConverter.FromEnum(type), rgbColor.Light(.25), set.Sprite) : Piece;
        InCell = IsSpecific && set is not null ? new ArtifactPicture(IconNameConverter.FromEnum(type), rarity.Light(.25), set.Sprite, rarity) : Piece;
    }

    /// True if the type of the artifact is known. Otherwise, the icon of its set is shown.
    public bool IsSpecific { get; }
    public StaticSprite Ground { get; }
    public StaticSprite Piece { get; }

    /// The artifact with its set's icon, for use outside of cells.
    public StaticSprite Signed { get; }

    /// The artifact with its set's icon, for cells whose background has the colour of the set.
    public StaticSprite InCell { get; }
    public StaticSprite Sign { get; }
    public StaticSprite SignGround { get; }

    /// The images for an artifact type in a set. `set` can be null if the set no longer exists.
    public static ArtifactPictures Of(ArtifactType type, ArtifactSetData? set)
        => looks.TryGetValue((type, set?.Id ?? 0), out var look) ? look : looks[(type, set?.Id ?? 0)] = new(type, set);

    public static StaticSprite Stars(int rank) => stars[Math.Clamp(rank, 0, stars.Length - 1)];
}
