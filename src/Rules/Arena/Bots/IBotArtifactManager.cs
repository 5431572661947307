using Game.Artifacts;
using Game.Characters;

namespace Game.Arena.Bots;

/// Creates and stores the artifacts of bots, the computer-controlled opponents in the arena.
public interface IBotArtifactManager
{
    ArtifactInstanceData CreateAndAddNewArtifactToEnemies(int artifactSetId, ArtifactType artifactType, int rank);
    void UpgradeEnemyArtifact(ArtifactInstanceData artifact, int times);
    void EquipArtifactToEnemy(ICharacter enemy, ArtifactInstanceData artifact);
}
