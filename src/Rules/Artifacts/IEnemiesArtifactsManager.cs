using Game.Characters;

namespace Game.Artifacts;

/// Keeps what the player's opponents wear.
public interface IEnemiesArtifactsManager
{
    ArtifactInstanceData CreateAndAddNewArtifactToEnemies(int artifactSetId, ArtifactType artifactType, int rank);
    void UpgradeEnemyArtifact(ArtifactInstanceData artifact, int times);
    void EquipArtifactToEnemy(ICharacter enemy, ArtifactInstanceData artifact);
}
