using Game.Campaign;
using Game.Characters;

namespace Game.Artifacts;

/// Dresses enemies in what suits them.
public interface IPveRecommendedArtifactsManager
{
    void AddRecommendedArtifactsToEnemies(IReadOnlyList<ICharacter> enemies, SagaDifficulty difficulty);

    /// They are dressed anew from the present content.
    void ClearArtifactInstanceCache();
}
