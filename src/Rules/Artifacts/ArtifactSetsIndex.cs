using Game.Characters;
using Game.Characters.Statuses;
using Game.StaticData.Colors;
using Infrastructure.Content;

namespace Game.Artifacts;

/// Settings that concern several artifact sets: the sets that anvils (rewards of random artifacts) can give, and the groups from which accessory sets are
/// created.
[Table("artifacts/index.json")]
public sealed class ArtifactSetsIndex
{
    public IReadOnlyList<ArtifactSetData> anvilSetsWhitelist { get; init; } = [];

    /// The kinds of accessory sets, with name, rarity and bonus. Each faction has one set of each kind.
    public PerArtifactGroupIdData<ArtifactGroupData> artifactGroupDataPerId { get; init; } = new();
}

public readonly record struct ArtifactGroupData(string groupNameTerm, ObjectRarity rarity, RgbaColor backgroundColor, CharacterStatusBaseData bonusStatus);
