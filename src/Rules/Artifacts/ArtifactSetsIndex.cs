using Game.Characters;
using Game.Characters.Statuses;
using Game.StaticData.Colors;
using Infrastructure.Content;

namespace Game.Artifacts;

/// What concerns all sets.
[Table("artifacts/index.json")]
public sealed class ArtifactSetsIndex
{
    public IReadOnlyList<ArtifactSetData> anvilSetsWhitelist { get; init; } = [];

    /// The accessories of all factions are made of these.
    public PerArtifactGroupIdData<ArtifactGroupData> artifactGroupDataPerId { get; init; } = new();
}

public readonly record struct ArtifactGroupData(string groupNameTerm, ObjectRarity rarity, RgbaColor backgroundColor, CharacterStatusBaseData bonusStatus);
