using Infrastructure.Content;

namespace Game.Explore;

/// The definition of a land that can be explored, with its map and objects.
[Rows("explore/zones", NameMember = "name")]
public sealed class ExploreZoneData
{
    /// The land's name, under which the player's changes to its map are saved.
    public string Name { get; init; } = "";

    /// The map as text, with one character for each tile and north at the top. Letters and digits are named positions. ExploreTileMap defines the other
    /// characters.
    public IReadOnlyList<string> Map { get; init; } = [];

    public IReadOnlyList<string> backgroundMusicClipReferences { get; init; } = [];

    /// The campaign episode whose party explores the land.
    public int relatedCampaignEpisode { get; init; }

    public bool ShouldPartyLookRight { get; init; } = true;

    /// The objects on the map of this land by id. Ids are saved, so they must be unique across the maps of all lands and never change.
    public IReadOnlyDictionary<string, ExploreObjectData> Objects { get; init; } = new Dictionary<string, ExploreObjectData>();

    public ExploreTileMap Ground => field ??= new(Map);
}
