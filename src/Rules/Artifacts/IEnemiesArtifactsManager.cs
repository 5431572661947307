using System.Diagnostics.CodeAnalysis;
using Game.Arena.Bots;
using Game.Characters;

namespace Game.Artifacts;

/// Keeps what the player's opponents wear. Numbers below 0 are given by whoever makes an artifact, the others here.
public interface IEnemiesArtifactsManager : IBotArtifactManager
{
    void DeleteEnemyArtifact(int serialId);
    void AddArtifactToEnemies(ArtifactInstanceData artifact);
    bool IsValidEnemyArtifactId(int artifactId);
    bool TryGetEnemyArtifact(int artifactSerialId, [NotNullWhen(true)] out ArtifactInstanceData? artifact);

    /// Nothing about it is random.
    ArtifactInstanceData CreateSpecificArtifactForEnemy(int serialId, int artifactSetId, ArtifactType artifactType, int rank, int level,
        CharacterStatType requestedPrimaryModifierStatType, IReadOnlyList<ArtifactModifier> requestedSubModifiers);
}
