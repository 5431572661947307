using System.Diagnostics.CodeAnalysis;
using Game.Arena.Bots;
using Game.Characters;

namespace Game.Artifacts;

/// Stores the artifacts of opponents. Negative ids are assigned by the code that creates an artifact, all others here.
public interface IEnemiesArtifactsManager : IBotArtifactManager
{
    void DeleteEnemyArtifact(int serialId);
    void AddArtifactToEnemies(ArtifactInstanceData artifact);
    bool IsValidEnemyArtifactId(int artifactId);
    bool TryGetEnemyArtifact(int artifactSerialId, [NotNullWhen(true)] out ArtifactInstanceData? artifact);

    /// Creates an artifact with exactly these values.
    ArtifactInstanceData CreateSpecificArtifactForEnemy(int serialId, int artifactSetId, ArtifactType artifactType, int rank, int level,
        CharacterStatType requestedPrimaryModifierStatType, IReadOnlyList<ArtifactModifier> requestedSubModifiers);
}
