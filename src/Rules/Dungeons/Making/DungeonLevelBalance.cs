using Game.Campaign;
using Game.Campaign.Episodes;
using Game.Characters.Growth;

namespace Game.Dungeons.Making;

/// One level of a dungeon: the strength of its enemies, its price and its rewards. Number is counted from 1 here, and Of is the dungeon's number of levels.
public readonly record struct DungeonLevelBalance(RovuvodeCategory Category, int Number, int Of, SagaDifficulty Difficulty)
{
    const float FIRST = 10, GROWTH = 190, STEEPNESS = 1.2f, HARDER = 45;
    const int BASE_ENERGY = 6, ENERGY_OF_DIFFICULTY = 4;

    /// The position of the dungeon level between the dungeon's first and last, from 0 to 1. For a seasonal boss, counted across all difficulties.
    public float Progress => Category == RovuvodeCategory.SeasonalBoss ? ((int)Difficulty + (float)Number / Of) / Category.Difficulties.Count
        : (float)Number / Of;

    /// The level of the enemies, at which heroes of the same level can win. Except for seasonal bosses, a harder difficulty starts where the easier one ends.
    public int EnemyLevel => (int)MathF.Round(Category == RovuvodeCategory.SeasonalBoss || Difficulty == SagaDifficulty.Normal
        ? FIRST + GROWTH * MathF.Pow(Progress, STEEPNESS)
        : FIRST + GROWTH + HARDER * Progress);

    public int HeroLevel => Math.Min(CharacterGrowthTables.HIGHEST_HERO_LEVEL, EnemyLevel);
    public int Xp => StageBalance.XpAt(HeroLevel);
    public int Gold => StageBalance.GoldAt(HeroLevel);

    /// The price of a battle on this level, in the currency of the dungeon's category.
    public int Price => Category switch
    {
        RovuvodeCategory.Phantom => 1,
        RovuvodeCategory.SeasonalBoss => 1 + (int)Difficulty,
        _ => BASE_ENERGY + Number / 2 + ENERGY_OF_DIFFICULTY * (int)Difficulty,
    };
}
