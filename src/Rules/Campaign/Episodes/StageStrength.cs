using Game.Characters.Growth;

namespace Game.Campaign.Episodes;

/// How strong the enemies of a stage are, and what it costs and brings.
public readonly record struct StageStrength(int Episode, int Stage, SagaDifficulty Difficulty)
{
    const int STAGES_PER_EPISODE = 12, LEVELS_PER_DIFFICULTY = 45, LEVELS_PER_ENEMY = 12, FIRST_LED_PLACE = 36, LAST_LED_PLACE = 80, LEVEL_OF_OWN_HEROES = 80;
    const float LEAD = .9f;

    int Place => STAGES_PER_EPISODE * (Episode - 1) + Stage;
    int Progress => (int)MathF.Round(1 + .45f * Place);
    int PrizeLevel => Math.Min(GrowthLadders.HIGHEST_HERO_LEVEL, Progress + LEVELS_PER_DIFFICULTY * (int)Difficulty);

    /// The hardest difficulty lets only those fight who are at home in the land, and most of them have stayed there until then: it asks for less of each.
    int Growth => Progress + (Difficulty == SagaDifficulty.UltraNightmare ? LEVEL_OF_OWN_HEROES : LEVELS_PER_DIFFICULTY * (int)Difficulty);

    /// No higher than heroes can be. What gear adds to those is left to the corrections of each stage.
    public int Level => Math.Min(GrowthLadders.HIGHEST_HERO_LEVEL, Growth);

    /// So many more come in place of the levels that they can't have.
    public int EnemiesForLevels => (Growth - Level) / LEVELS_PER_ENEMY;

    /// What sets, talents, rare heroes and dragons are worth to those who get here, in levels of the enemies: they keep up with them from the fourth land on.
    public int PlayersLead =>
        (int)MathF.Round(Level * LEAD * (Difficulty > SagaDifficulty.Normal ? 1 : Math.Clamp((Place - FIRST_LED_PLACE) / (float)(LAST_LED_PLACE - FIRST_LED_PLACE), 0, 1)));

    public int Ascension => AscensionAt(Level);

    /// By how far the player has come, not by whom the stage is won.
    public int Xp => XpAt(PrizeLevel);
    public int Gold => GoldAt(PrizeLevel);

    public static int AscensionAt(int level) => Math.Clamp((level - 45) / 20, 0, GrowthLadders.RankForLevel(level));
    public static int XpAt(int level) => 40 + 9 * level;
    public static int GoldAt(int level) => 150 + 35 * level;
    public static int EnergyOfEpisode(int episode) => 4 + (episode + 2) / 3;
}
