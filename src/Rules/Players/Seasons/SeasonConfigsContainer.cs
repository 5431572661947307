using Game.Offers;
using Game.Stickers;
using Infrastructure.Clocks;
using Infrastructure.Content;

namespace Game.Players.Seasons;

/// The calendar of seasons, from seasons.json. A season is a period with its own heroes, offers and events.
[Table("players/seasons.json")]
public sealed class SeasonConfigsContainer
{
    /// Seasons that take place only once.
    public IReadOnlyList<SeasonConfig> seasonConfigs { get; init; } = [];

    public IReadOnlyList<YearlySeason> Yearly { get; init; } = [];

    /// The sticker album of the yearly season that includes this time. Null without a season, or if the season has no album.
    public StickerAlbumConfigObject? AlbumAt(DateTime moment) =>
        Yearly.Where(season => season.Includes(moment)).Select(season => season.Season.StickerAlbum?.Of(season.GetStartYear(moment))).FirstOrDefault();
}

public sealed record YearlySeason : YearlyDateRange
{
    public required SeasonConfig Season { get; init; }

    /// Creates this yearly season for a certain year, with offers and a sticker album whose ids differ from those of other years.
    public SeasonConfig CreateForYear(int year)
    {
        var (start, end) = GetRange(year);
        return Season with
        {
            Id = $"{Season.Id}-{year}",
            StartDate = start.toTimestamp(),
            EndDate = end.toTimestamp(),
            Offers = [.. Season.Offers.Select(Offer)],
            MiniEventDataObjects = Season.MiniEventDataObjects is { Count: > 0 } events ? [events[year % events.Count]] : [],
            StickerAlbum = Season.StickerAlbum?.Of(year),
        };

        OfferData Offer(OfferData offer)
        {
            var own = offer.Copy();
            own.uniqueId = $"{offer.UniqueIdWithFallback}.{year}";
            if (Season.StickerAlbum?.Of(year) is { } album) own.rewards = own.rewards?.ConvertAll(reward => reward.InAlbum(album.AlbumId));
            return own;
        }
    }
}
