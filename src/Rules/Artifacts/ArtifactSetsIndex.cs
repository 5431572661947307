using Game.Characters;
using Game.Characters.Statuses;
using Game.StaticData.Colors;
using Infrastructure.Content;

namespace Game.Artifacts;

/// Settings for all artifact sets.
[Table("artifacts/index.json")]
public sealed class ArtifactSetsIndex
{
    public IReadOnlyList<ArtifactSetData> anvilSetsWhitelist { get; init; } = [];

    /// The groups from which each faction's accessory sets are created.
    public PerArtifactGroupIdData<ArtifactGroupData> artifactGroupDataPerId { get; init; } = new();
}

public readonly record struct ArtifactGroupData(string groupNameTerm, ObjectRarity rarity, RgbaColor backgroundColor, CharacterStatusBaseData bonusStatus);
