/*
 * Collects every music track named by the campaign, the exploration zones and the yearly seasons,
 * and reports those missing from the sound library. Each entry carries the place that names it, so
 * a track missing in two places gives two messages.
 */
using Game.Explore;
using Game.Players.Seasons;
using Game.StaticData;
using Game.Widgets.Audio;
using Infrastructure.Content;

namespace Game.Sounds;

/// Checks that all music named in tables exists.
sealed class MusicValidator(IGameStaticDataContainer content, Rows<ExploreZoneData> zones, SeasonConfigsContainer seasons) : IContentValidator
{
    /// <summary>
    /// The query runs only when the result is enumerated. Entries without a track are skipped,
    /// since music is optional there.
    /// </summary>
    public IEnumerable<string> Mistakes() =>
        from named in (IEnumerable<(string Place, string? Track)>)
        [
            .. content.Campaign.Indices.Select(episode => ($"campaign/campaign.json: episode {episode.episodeNumber}", episode.backgroundMusicRef)),
            .. content.Campaign.Stages.Values.SelectMany(stage => stage.BackgroundMusicClipReferences
                .Select(track => ($"campaign/campaign.json: {stage.StageID}", (string?)track))),
            .. zones.SelectMany(zone => zone.Value.backgroundMusicClipReferences.Select(track => ($"explore/zones: {zone.Key}", (string?)track))),
            .. seasons.Yearly.Select(yearly => ($"players/seasons.json: {yearly.Season.Id}", yearly.Season.KingdomScreenMusic)),
        ]
        where named.Track is not null && !SoundsLibraryObject.All.ContainsKey(named.Track)
        select $"{named.Place}: there is no music \"{named.Track}\"";
}
