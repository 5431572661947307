using Game.Campaign;
using Game.Characters.Growth;

namespace Game.HexIsland.Making;

/// How strong the enemies are at a place of the island: near the tent anybody can win, at the rim hardly anyone.
public readonly record struct IslandEnemyStrength(float RelativeDistance, SagaDifficulty Difficulty)
{
    const float FIRST = 10, GROWTH = 190, STEEPNESS = 1.2f;
    const int LEVELS_PER_DIFFICULTY = 45, LEVELS_PER_RANK = 45;

    /// Of the heroes who are to win there.
    public int Level => (int)MathF.Round(FIRST + GROWTH * MathF.Pow(RelativeDistance, STEEPNESS)) + LEVELS_PER_DIFFICULTY * (int)Difficulty;
    public int HeroLevel => Math.Min(CharacterGrowthTables.HIGHEST_HERO_LEVEL, Level);

    /// As in the campaign where it is as hard.
    public int ArtifactRank => Math.Min(Wording.GameConsts.Artifacts.MAX_RANK, 1 + HeroLevel / LEVELS_PER_RANK);
}
