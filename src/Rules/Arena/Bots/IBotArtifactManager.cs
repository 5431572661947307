using Game.Artifacts;
using Game.Characters;

namespace Game.Arena.Bots;

/// Where the gear of made-up heroes is made and kept.
public interface IBotArtifactManager
{
    ArtifactInstanceData CreateAndAddNewArtifactToEnemies(int artifactSetId, ArtifactType artifactType, int rank);
    void UpgradeEnemyArtifact(ArtifactInstanceData artifact, int times);
    void EquipArtifactToEnemy(ICharacter enemy, ArtifactInstanceData artifact);
}
