using Game.Campaign;
using Game.Campaign.Episodes;
using Game.Characters.Growth;

namespace Game.Dungeons.Making;

/// How strong the enemies of a level are, and what it costs and brings. Levels count from 1 here, as players do.
public readonly record struct DungeonLevel(RovuvodeCategory Category, int Number, int Of, SagaDifficulty Difficulty)
{
    const float FIRST = 10, GROWTH = 190, STEEPNESS = 1.2f, HARDER = 45;
    const int BASE_ENERGY = 6, ENERGY_OF_DIFFICULTY = 4;

    /// How far this level is on the way from the first to the last. For a seasonal boss, the way leads through all his difficulties.
    public float Progress => Category == RovuvodeCategory.SeasonalBoss ? ((int)Difficulty + (float)Number / Of) / Category.Difficulties.Count
        : (float)Number / Of;

    /// The level of heroes who can win it. Except for seasonal bosses, a harder difficulty begins where the easier one ends.
    public int EnemyLevel => (int)MathF.Round(Category == RovuvodeCategory.SeasonalBoss || Difficulty == SagaDifficulty.Normal
        ? FIRST + GROWTH * MathF.Pow(Progress, STEEPNESS)
        : FIRST + GROWTH + HARDER * Progress);

    public int HeroLevel => Math.Min(CharacterGrowthTables.HIGHEST_HERO_LEVEL, EnemyLevel);
    public int Xp => StageBalance.XpAt(HeroLevel);
    public int Gold => StageBalance.GoldAt(HeroLevel);

    /// The price in the currency of the dungeon's category.
    public int Price => Category switch
    {
        RovuvodeCategory.Phantom => 1,
        RovuvodeCategory.SeasonalBoss => 1 + (int)Difficulty,
        _ => BASE_ENERGY + Number / 2 + ENERGY_OF_DIFFICULTY * (int)Difficulty,
    };
}
