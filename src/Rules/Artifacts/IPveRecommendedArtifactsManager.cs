using Game.Campaign;
using Game.Characters;

namespace Game.Artifacts;

/// Equips enemies with suitable artifacts.
public interface IPveRecommendedArtifactsManager
{
    void AddRecommendedArtifactsToEnemies(IReadOnlyList<ICharacter> enemies, SagaDifficulty difficulty);

    /// Forgets the artifacts that were created for enemies, so that enemies are equipped again from the current content.
    void ClearArtifactInstanceCache();
}
