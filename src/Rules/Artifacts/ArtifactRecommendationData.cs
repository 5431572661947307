using Game.Characters;
using Game.StaticData.Tables;
using Infrastructure.Content;

namespace Game.Artifacts;

/// Recommended artifacts for the heroes of each role: a set and a primary stat for each type of artifact.
[Table("artifacts/recommendations.json")]
public sealed class ArtifactRecommendationData
{
    public PerCharacterRoleData<PerArtifactTypeData<ArtifactRecommendation>?> recommendations { get; init; } = new();
}

public readonly record struct ArtifactRecommendation(int artifactSetId, CharacterStatType primaryStat);
