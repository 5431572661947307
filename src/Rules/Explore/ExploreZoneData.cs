using Infrastructure.Content;

namespace Game.Explore;

/// A land to walk through, as it is written: its drawing, and all that can be met there.
[Rows("explore/zones", NameMember = "name")]
public sealed class ExploreZoneData
{
    /// Saves know it by this name.
    public string Name { get; init; } = "";

    /// North on top, a sign for each tile. Letters and digits name places; ExploreTileMap tells where one can walk.
    public IReadOnlyList<string> Map { get; init; } = [];

    public IReadOnlyList<string> backgroundMusicClipReferences { get; init; } = [];

    /// The campaign's episode whose party walks through the land.
    public int relatedCampaignEpisode { get; init; }

    public bool ShouldPartyLookRight { get; init; } = true;

    /// By their ids, which saves keep: they are unique over all lands and never change.
    public IReadOnlyDictionary<string, ExploreObjectData> Objects { get; init; } = new Dictionary<string, ExploreObjectData>();

    public ExploreTileMap Ground => field ??= new(Map);
}
