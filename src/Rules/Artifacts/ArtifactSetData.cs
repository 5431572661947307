using Game.Characters;
using Game.Characters.Statuses;
using Game.StaticData;
using Game.StaticData.Colors;
using Game.Wording;
using Infrastructure.Content;
using Infrastructure.Localization;

namespace Game.Artifacts;

/// An artifact set with its bonus: a row of sets.json, or a faction's accessories.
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
    public ArtifactSetOrigin Origin { get; init; }

    /// The roles that benefit most from the set's bonus.
    public IReadOnlyList<CharacterRole> Roles { get; init; } = [];

    public bool HasGroup => GroupId != ArtifactGroupId.NoGroup;
    public bool HasSetBonus => Faction is null || BonusStatus.IsArtifactStatus;
    public string? InlineSprite => GameConsts.InlineSprites.ArtifactSetSpriteName(Name);

    /// The set's name. That of accessories consists of faction and group.
    public string LocalizedName => (Faction, HasGroup) switch
    {
        (null, _) => TextKey.TryTranslate() ?? Name,
        ({ } faction, true) => $"{faction.Translate().With(':')} {$"ArtifactSets.{GroupId}".Translate()}",
        ({ } faction, false) => faction.Translate(),
    };

    /// The key of the set's texts: its name without spaces and punctuation, such as "ArtifactSets.MarshalsGuard".
    public string TextKey => field ??= $"ArtifactSets.{string.Concat(Name.Where(char.IsLetter))}";
}
