using Game.StaticData.Tables;
using Infrastructure.Content;

namespace Game.Artifacts;

/// The rank, level and sub-stats of the artifacts that enemies wear.
[Table("artifacts/enemy-artifacts.json")]
public sealed class EnemiesArtifactCreationData
{
    public PerDifficultyData<int> DesiredArtifactRank { get; init; } = new();

    /// How many sub-stats of an enemy's artifact are counted twice, beginning with the first one, by difficulty.
    public PerDifficultyData<int> ExtraSubModifiersPerDifficulty { get; init; } = new();
    public int DesiredArtifactLevel { get; init; }
    public PerCharacterRoleData<PerArtifactTypeData<IReadOnlyList<ArtifactModifier>?>?> SubModifiers { get; init; } = new();
}
