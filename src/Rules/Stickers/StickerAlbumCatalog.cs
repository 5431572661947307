using Game.Characters;
using Game.Players.Seasons;
using Infrastructure.Clocks;

namespace Game.Stickers;

public interface IStickerAlbumCatalog
{
    /// Finds the sticker album with this id, even if its season is over. Null if there is none.
    StickerAlbumConfigObject? GetAlbumConfig(int albumId);

    /// The gold that the player gets for unopened sticker packs of an album that has ended.
    int GetPackGoldValue(int albumId, ObjectRarity rarity, int amount);

    /// The id of the sticker album of the current season, or of the last season that had one. 0 if there was none yet.
    int LastAlbumId { get; }

    /// The season to which the sticker album belongs. Null if there is no such album.
    SeasonConfig? GetSeason(int albumId);
}

/// All past and future sticker albums. Each season has one.
public sealed class StickerAlbumCatalog(ISeasonConfigManager seasons, SeasonConfigsContainer seasonConfigs, ITimeProvider clock) : IStickerAlbumCatalog
{
    readonly Dictionary<int, SeasonConfig?> older = [];

    public int LastAlbumId =>
        seasons.AllSeasons.Where(season => season.StickerAlbum != null && season.StartDate.IsInPastOrEqual(clock))
            .MaxBy(season => season.StartDate)?.StickerAlbum!.AlbumId ?? 0;

    public StickerAlbumConfigObject? GetAlbumConfig(int albumId) => GetSeason(albumId)?.StickerAlbum;

    public SeasonConfig? GetSeason(int albumId)
    {
        if (seasons.AllSeasons.FirstOrDefault(season => season.StickerAlbum?.AlbumId == albumId) is { } known) return known;
        if (older.TryGetValue(albumId, out var found)) return found;
        return older[albumId] = seasonConfigs.Yearly.Select(season => season.Season.StickerAlbum?.YearOf(albumId) is { } year
            ? season.CreateForYear(year) : null)
            .FirstOrDefault(season => season != null);
    }

    public int GetPackGoldValue(int albumId, ObjectRarity rarity, int amount) =>
        (GetAlbumConfig(albumId)?.GetPack(rarity)?.GoldAfterSeason ?? StickerPackData.DefaultGoldAfterSeason(rarity)) * Math.Max(0, amount);
}
