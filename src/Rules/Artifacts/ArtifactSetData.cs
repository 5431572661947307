using Game.Characters;
using Game.Characters.Statuses;
using Game.StaticData;
using Game.StaticData.Colors;
using Game.Wording;
using Infrastructure.Content;
using Infrastructure.Localization;

namespace Game.Artifacts;

/// Artifacts that give a status to who wears enough of them: a row of sets.json, or one of a faction's accessories.
[Rows("artifacts/sets", NameMember = "name")]
public sealed class ArtifactSetData
{
    public required int Id { get; init; }
    public string Name { get; init; } = "";
    public ArtifactGroupId GroupId { get; init; }
    public DataAvailability Availability { get; init; }
    public ArtifactSetType SetType { get; init; }
    public required ObjectRarity Rarity { get; init; }
    public CharacterFaction? Faction { get; init; }
    public required int PieceCount { get; init; }
    public required CharacterStatusBaseData BonusStatus { get; init; }
    public RgbaColor BackgroundColor { get; init; }
    public required string Sprite { get; init; }
    public ArtifactOrigin Origin { get; init; }

    /// Whom its bonus helps most.
    public IReadOnlyList<CharacterRole> Roles { get; init; } = [];

    public bool HasGroup => GroupId != ArtifactGroupId.NoGroup;
    public bool HasSetBonus => Faction is null || BonusStatus.IsArtifactStatus;
    public string? InlineSprite => GameConsts.InlineSprites.ArtifactSetSpriteName(Name);

    /// Accessories go by their faction and their group.
    public string LocalizedName => (Faction, HasGroup) switch
    {
        (null, _) => TextKey.TryTranslate() ?? Name,
        ({ } faction, true) => $"{faction.Translate().With(':')} {$"ArtifactSets.{GroupId}".Translate()}",
        ({ } faction, false) => faction.Translate(),
    };

    /// Without blanks and signs: "ArtifactSets.MarshalsGuard".
    public string TextKey => field ??= $"ArtifactSets.{string.Concat(Name.Where(char.IsLetter))}";
}
