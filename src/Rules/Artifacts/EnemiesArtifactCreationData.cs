using Game.StaticData.Tables;
using Infrastructure.Content;

namespace Game.Artifacts;

/// What enemies wear.
[Table("artifacts/enemy-artifacts.json")]
public sealed class EnemiesArtifactCreationData
{
    public PerDifficultyData<int> DesiredArtifactRank { get; init; } = new();

    /// So many of the first attributes count twice.
    public PerDifficultyData<int> ExtraSubModifiersPerDifficulty { get; init; } = new();
    public int DesiredArtifactLevel { get; init; }
    public PerCharacterRoleData<PerArtifactTypeData<IReadOnlyList<ArtifactModifier>?>?> SubModifiers { get; init; } = new();
}
