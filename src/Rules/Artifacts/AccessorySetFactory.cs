using System.Text.Json;
using Game.Characters;

namespace Game.Artifacts;

/// Creates the sets of accessories for each faction: a plain one, and one for each value of ArtifactGroupId, such as Mending. The latter give their bonus for
/// a single piece.
static class AccessorySetFactory
{
    /// The first id of accessory sets, above all ids in sets.json.
    const int FIRST_ID = 1001, IDS_PER_FACTION = 10;

    public static int IdOf(CharacterFaction faction, ArtifactGroupId groupId) => FIRST_ID + IDS_PER_FACTION * (int)faction + (int)groupId;

    /// All accessory sets. A faction's plain set comes first, since lookups by faction return the first one.
    public static IEnumerable<ArtifactSetData> All(ArtifactSetsIndex index) =>
        from faction in CharacterFactionExtenstion.BOOK_SORTED_FACTIONS
        from groupId in Enum.GetValues<ArtifactGroupId>()
        let data = index.artifactGroupDataPerId[groupId]
        where data.bonusStatus != null
        select new ArtifactSetData
        {
            Id = IdOf(faction, groupId),
            Name = groupId == ArtifactGroupId.NoGroup ? $"{faction}" : $"{faction}{groupId}",
            GroupId = groupId,
            SetType = ArtifactSetType.Accessories,
            Rarity = data.rarity,
            Faction = faction,
            PieceCount = groupId == ArtifactGroupId.NoGroup ? 0 : 1,
            BonusStatus = data.bonusStatus,
            BackgroundColor = data.backgroundColor,
            Sprite = $"crest-{JsonNamingPolicy.KebabCaseLower.ConvertName($"{faction}")}",
            Origin = ArtifactSetOrigin.Dungeons,
        };
}
