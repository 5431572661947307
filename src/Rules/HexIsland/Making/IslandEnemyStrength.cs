using Game.Campaign;
using Game.Characters.Growth;

namespace Game.HexIsland.Making;

/// The strength of the enemies on a tile of the hex island. It increases with the distance from the start tile.
public readonly record struct IslandEnemyStrength(float RelativeDistance, SagaDifficulty Difficulty)
{
    const float FIRST = 10, GROWTH = 190, STEEPNESS = 1.2f;
    const int LEVELS_PER_DIFFICULTY = 45, LEVELS_PER_RANK = 45;

    /// The level that heroes need to win the battle on this tile of the Mystery Island. Can be above the highest level that heroes can reach.
    public int Level => (int)MathF.Round(FIRST + GROWTH * MathF.Pow(RelativeDistance, STEEPNESS)) + LEVELS_PER_DIFFICULTY * (int)Difficulty;
    public int HeroLevel => Math.Min(CharacterGrowthTables.HIGHEST_HERO_LEVEL, Level);

    /// The rank of the artifacts that the battle on this tile of the Mystery Island can give: the same as in a campaign stage of this difficulty.
    public int ArtifactRank => Math.Min(Wording.GameConsts.Artifacts.MAX_RANK, 1 + HeroLevel / LEVELS_PER_RANK);
}
