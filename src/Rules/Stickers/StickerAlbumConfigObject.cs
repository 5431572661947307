using System.Diagnostics.CodeAnalysis;
using Game.Characters;
using Game.Rewards;
using Infrastructure.Content;

namespace Game.Stickers;

/// A sticker album with nine sets of nine stickers. Its season is repeated every year with a new album, which has another id but the same pictures.
[Rows("stickers/albums")]
public sealed record StickerAlbumConfigObject
{
    public const int FIRST_ALBUM_ID = 401, SETS_PER_ALBUM = 9, STICKERS_PER_SET = 9, ALBUMS_A_YEAR = 4;
    public const int DEFAULT_MAX_HELD_JOKERS = 2, DEFAULT_JOKER_DIAMOND_VALUE = 1000;

    Dictionary<int, (StickerData Sticker, StickerSetData Set)>? lookup;

    /// The id of the sticker album. The server also uses it to record the stickers from its packs.
    public int AlbumId { get; init; } = FIRST_ALBUM_ID;

    /// The year of the first season with this sticker album.
    public int FirstYear { get; init; }

    public string AnalyticsName { get; init; } = "";
    public string TitleLocKey { get; init; } = "";
    public IReadOnlyList<StickerSetData> Sets { get; init; } = [];
    public IReadOnlyList<PlayerReward> AlbumRewards { get; init; } = [];

    /// The settings that all sticker albums share, such as the available packs and the value of duplicates.
    public StickerEconomyConfig Goods { get; init; } = new();
    public IReadOnlyList<StickerPackData> Packs => Goods.Packs;
    public IReadOnlyList<StickerVaultOfferData> VaultOffers => Goods.VaultOffers;
    public IReadOnlyList<int> StarWeights => Goods.StarWeights;
    public int NearCompleteThreshold => Goods.NearCompleteThreshold;
    public int NearCompleteWeightMultiplier => Math.Max(1, Goods.NearCompleteWeightMultiplier);
    public int FrostPityLegendaryPacks => Goods.FrostPityLegendaryPacks;
    public int StarDustPerStar => Goods.StarDustPerStar;
    public int GoldPerStarDust => Goods.GoldPerStarDust;
    public string StarDustIcon => Goods.StarDustIcon;
    public int MaxHeldJokers => Math.Max(0, Goods.MaxHeldJokers);
    public int JokerDiamondValue => Math.Max(0, Goods.JokerDiamondValue);
    public string JokerIcon => Goods.JokerIcon;
    public string JokerRewardBackgroundColorKey => Goods.JokerRewardBackgroundColorKey;
    public string StarDustRewardBackgroundColorKey => Goods.StarDustRewardBackgroundColorKey is { Length: > 0 } own ? own : JokerRewardBackgroundColorKey;

    public int StickerCount => Sets.Sum(set => set.Stickers.Count);
    public IEnumerable<StickerData> AllStickers => Sets.SelectMany(set => set.Stickers);

    public static int StickerIdOf(int setId, int slot) => setId * 100 + slot;

    /// The album with the same pictures in another year. Null for years before the first one.
    public StickerAlbumConfigObject? Of(int year) => year < FirstYear ? null : this with { AlbumId = AlbumId + (year - FirstYear) * ALBUMS_A_YEAR };

    /// The year of the sticker album with the given id, if that is this album or one of its repetitions. An album returns each year with the same pictures
    /// and a new id. Null for other albums.
    public int? YearOf(int albumId) =>
        albumId >= AlbumId && (albumId - AlbumId) % ALBUMS_A_YEAR == 0 ? FirstYear + (albumId - AlbumId) / ALBUMS_A_YEAR : null;

    public bool TryGetSticker(int stickerId, [MaybeNullWhen(false)] out StickerData sticker, [MaybeNullWhen(false)] out StickerSetData set)
    {
        lookup ??= (from part in Sets from card in part.Stickers select (card, part)).ToDictionary(entry => entry.card.Id);
        var isThere = lookup.TryGetValue(stickerId, out var found);
        (sticker, set) = found;
        return isThere;
    }

    public StickerPackData? GetPack(ObjectRarity rarity) => Packs.FirstOrDefault(pack => pack.Rarity == rarity);
    public StickerSetData? GetSet(int setId) => Sets.FirstOrDefault(set => set.Id == setId);
    public StickerVaultOfferData? GetVaultOffer(int offerId) => VaultOffers.FirstOrDefault(offer => offer.Id == offerId);
    public int GetStarWeight(int stars) => stars >= 1 && stars <= StarWeights.Count ? Math.Max(0, StarWeights[stars - 1]) : 0;

    /// The amount of star dust, the currency of the sticker album's shop, that the player gets for a duplicate of this sticker.
    public int GetDuplicateStarDust(StickerData? sticker) => sticker is null ? 0 : sticker.Stars * StarDustPerStar * (sticker.IsFrost ? 2 : 1);
}

/// Settings that apply to all sticker albums: packs, drop chances, and the offers of the shop in which the player pays with star dust.
[Rows("stickers/goods")]
public sealed class StickerEconomyConfig
{
    public IReadOnlyList<StickerPackData> Packs { get; init; } = [];
    public IReadOnlyList<StickerVaultOfferData> VaultOffers { get; init; } = [];

    /// The relative chances of stickers with one to five stars in a sticker pack.
    public IReadOnlyList<int> StarWeights { get; init; } = [380, 280, 230, 210, 70];

    /// From this number of owned stickers on, the missing ones of a set are more likely by the factor NearCompleteWeightMultiplier.
    public int NearCompleteThreshold { get; init; } = 7;
    public int NearCompleteWeightMultiplier { get; init; } = 3;

    /// Of this number of legendary sticker packs in a row, at least one contains a five-star sticker that the player didn't have.
    public int FrostPityLegendaryPacks { get; init; } = 10;

    public int StarDustPerStar { get; init; } = 1;
    public int GoldPerStarDust { get; init; } = 100;
    public string StarDustIcon { get; init; } = "star-dust";
    public int MaxHeldJokers { get; init; } = StickerAlbumConfigObject.DEFAULT_MAX_HELD_JOKERS;
    public int JokerDiamondValue { get; init; } = StickerAlbumConfigObject.DEFAULT_JOKER_DIAMOND_VALUE;
    public string JokerIcon { get; init; } = "joker";

    /// The key of the background colour for rewards that are jokers, which can replace any missing sticker. If empty, the colour of their rarity is used.
    public string JokerRewardBackgroundColorKey { get; init; } = "";
    public string StarDustRewardBackgroundColorKey { get; init; } = "";
}

public sealed record StickerSetData
{
    public int Id { get; init; }
    public string TitleLocKey { get; init; } = "";
    public string Color { get; init; } = "#4096D6";
    public StickerArtConfig? HeaderArt { get; init; }
    public IReadOnlyList<StickerData> Stickers { get; init; } = [];
    public IReadOnlyList<PlayerReward> Rewards { get; init; } = [];

    /// The picture of a sticker set: its own one, otherwise that of its last sticker.
    public StickerArtConfig Cover => HeaderArt ?? Stickers[^1].Art;
}

public sealed record StickerData
{
    public int Id { get; init; }
    public string NameLocKey { get; init; } = "";
    public int Stars { get; init; } = StickerStars.MIN;
    public StickerArtConfig Art { get; init; } = new();

    /// True for five-star stickers, which have a glitter effect.
    public bool IsFrost => Stars == StickerStars.MAX;
    public ObjectRarity Rarity => StickerStars.ToRarity(Stars);
}

/// The picture of a sticker: one or two figures with an object in a landscape.
public sealed record StickerArtConfig
{
    public IReadOnlyList<string> Who { get; init; } = [];
    public string Pose { get; init; } = "Idle";
    public string? Prop { get; init; }
    public StickerPropPositionKind Place { get; init; }
    public string Land { get; init; } = "meadow";
}

/// The position of the object on a sticker in relation to the figures.
public enum StickerPropPositionKind { By, In, On, Behind, Over, Held }

public sealed record StickerPackData
{
    public ObjectRarity Rarity { get; init; }
    public int StickerCount { get; init; } = 2;
    public string Icon { get; init; } = "";

    /// The key of the background colour for the sticker pack when it is shown as a reward. If empty, the colour of its rarity is used.
    public string RewardBackgroundColorKey { get; init; } = "";

    /// The gold that the player gets for an unopened sticker pack after the album has ended.
    public int GoldAfterSeason { get; init; } = 1000;

    /// The minimum number of stars of the first sticker in a pack.
    public int GuaranteedMinStars => StickerStars.FromRarity(Rarity);

    public static int DefaultGoldAfterSeason(ObjectRarity rarity) => rarity switch
    {
        ObjectRarity.Uncommon => 1000,
        ObjectRarity.Rare => 2500,
        ObjectRarity.Epic => 5000,
        ObjectRarity.Legendary => 10000,
        _ => 500,
    };
}

public sealed record StickerVaultOfferData
{
    public int Id { get; init; }
    public string TitleLocKey { get; init; } = "";
    public string Icon { get; init; } = "";
    public string GlowColor { get; init; } = "#FFD966";
    public int Cost { get; init; } = 50;

    /// How often this offer can be bought per album. 0 if unlimited.
    public int MaxPurchases { get; init; }
    public IReadOnlyList<PlayerReward> Rewards { get; init; } = [];

    public bool IsLimited => MaxPurchases > 0;
}
