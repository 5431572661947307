using Game.Characters;
using Game.StaticData.Tables;

namespace Game.Arena.Bots;

/// Gives a hero of an arena bot the level, rank and artifacts that he would have if a real player had played for this number of days.
public interface IRuzOriUpgradedBotHeroProvider
{
    ICharacter CreateUpgradedCharacter(RuzOriBotSelectionConfiguration botConfiguration, int baseId, int xpBaseline, int potionsBaseline, int daysPlayed);

    void SelectRandomEnemyArtifacts(RuzOriBotSelectionConfiguration botConfiguration, ICharacter enemyCharacter, int numOfArtifacts,
        IReadOnlyList<Weighted<ObjectRarity>> weightedSetRarities, float accessoryProbabilityBaseline,
        float artifactRankScoreBaseline, float artifactLevelScoreBaseline);
}
