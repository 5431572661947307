using Game.Characters;
using Game.StaticData.Tables;

namespace Game.Artifacts;

/// What suits each role.
public sealed class ArtifactRecommendationData
{
    public PerCharacterRoleData<PerArtifactTypeData<ArtifactRecommendation>?> recommendations { get; init; } = new();
}

public readonly record struct ArtifactRecommendation(int artifactSetId, CharacterStatType primaryStat);
