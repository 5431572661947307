using Game.Offers;
using Game.Stickers;
using Infrastructure.Clocks;
using Infrastructure.Content;

namespace Game.Players.Seasons;

/// The calendar: seasons.json.
[Table("players/seasons.json")]
public sealed class SeasonConfigsContainer
{
    /// Those that come once, with dates of their own.
    public IReadOnlyList<SeasonConfig> seasonConfigs { get; init; } = [];

    public IReadOnlyList<YearlySeason> Yearly { get; init; } = [];

    /// Of the season that includes this moment, in whichever year.
    public StickerAlbumConfigObject? AlbumAt(DateTime moment) =>
        Yearly.Where(season => season.Includes(moment)).Select(season => season.Season.StickerAlbum?.Of(season.RunAt(moment))).FirstOrDefault();
}

public sealed record YearlySeason : YearlyDateRange
{
    public required SeasonConfig Season { get; init; }

    /// Each run is a season of its own, with offers and an album of its own.
    public SeasonConfig RunOf(int year)
    {
        var (start, end) = In(year);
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
