using Game.Characters;
using Game.StaticData.Tables;

namespace Game.Arena.Bots;

/// Gives a bot's hero the level, rank and artifacts that match the days played.
public interface IRuzOriUpgradedBotHeroProvider
{
    ICharacter CreateUpgradedCharacter(RuzOriBotSelectionConfiguration botConfiguration, int baseId, int xpBaseline, int potionsBaseline, int daysPlayed);

    void SelectRandomEnemyArtifacts(RuzOriBotSelectionConfiguration botConfiguration, ICharacter enemyCharacter, int numOfArtifacts,
        IReadOnlyList<Weighted<ObjectRarity>> weightedSetRarities, float accessoryProbabilityBaseline,
        float artifactRankScoreBaseline, float artifactLevelScoreBaseline);
}
