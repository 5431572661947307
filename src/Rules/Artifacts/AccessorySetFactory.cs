using System.Text.Json;
using Game.Characters;

namespace Game.Artifacts;

/// Each faction has a plain set of accessories, and one of each group. Those give their bonus for a single piece.
static class AccessorySetFactory
{
    /// Above the numbers that are written in sets.json.
    const int FIRST_ID = 1001, IDS_PER_FACTION = 10;

    public static int IdOf(CharacterFaction faction, ArtifactGroupId groupId) => FIRST_ID + IDS_PER_FACTION * (int)faction + (int)groupId;

    /// Whoever asks for a faction's set gets its first, the plain one.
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
            Origin = ArtifactOrigin.Dungeons,
        };
}
