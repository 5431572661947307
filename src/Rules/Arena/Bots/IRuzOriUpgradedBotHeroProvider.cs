using Game.Characters;
using Game.StaticData.Tables;

namespace Game.Arena.Bots;

/// Raises and dresses one hero as a player of some age would have.
public interface IRuzOriUpgradedBotHeroProvider
{
    ICharacter CreateUpgradedCharacter(RuzOriBotSelectionConfiguration botConfiguration, int baseId, int xpBaseline, int potionsBaseline, int daysPlayed);

    void SelectRandomEnemyArtifacts(RuzOriBotSelectionConfiguration botConfiguration, ICharacter enemyCharacter, int numOfArtifacts,
        IReadOnlyList<Weighted<ObjectRarity>> weightedSetRarities, float accessoryProbabilityBaseline,
        float artifactRankScoreBaseline, float artifactLevelScoreBaseline);
}
