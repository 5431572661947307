using Game.Characters.Growth;

namespace Game.Campaign.Episodes;

/// The strength of a stage's enemies, its price and its rewards.
public readonly record struct StageBalance(int Episode, int Stage, SagaDifficulty Difficulty)
{
    const int STAGES_PER_EPISODE = 12, STAGES_PER_DIFFICULTY = 144, PRIZE_LEVELS_PER_DIFFICULTY = 45, FIRST_LEVEL_OF_OWN_HEROES = 154;
    const float PRIZE_LEVELS_PER_STAGE = .45f, LEVELS_OF_OWN_HEROES = .855f;

    /// The expected hero level at each stage, with the stages numbered across all difficulties. Up to stage 42 heroes wear no artifacts; later levels assume
    /// plain heroes with good artifacts. After a change, tune the campaign again.
    static readonly (int Stage, float Level)[] road =
    [
        (0, 1), (42, 19.9f), (43, 13), (54, 28), (66, 46), (79, 62), (88, 71), (100, 81), (116, 96), (124, 103), (136, 105.5f), (148, 112.5f),
        (156, 119), (168, 129), (180, 143), (192, 156), (204, 165), (216, 169), (228, 178.5f), (240, 184), (252, 186), (264, 190), (276, 197), (288, 199),
        (300, 201), (312, 205), (324, 213), (336, 220), (348, 226), (360, 230), (372, 237), (384, 239), (396, 240), (408, 244), (420, 251), (432, 258),
        (444, 265), (456, 273), (468, 281), (480, 289), (492, 297), (504, 303), (576, 337),
    ];

    int Place => STAGES_PER_EPISODE * (Episode - 1) + Stage;
    int PrizeLevel
        => Math.Min(CharacterGrowthTables.HIGHEST_HERO_LEVEL, (int)MathF.Round(1 + PRIZE_LEVELS_PER_STAGE * Place)
            + PRIZE_LEVELS_PER_DIFFICULTY * (int)Difficulty);

    /// The level at which plain heroes can win the stage. Artifact sets, talents, rarity and dragons count as levels, too, so it can exceed the highest hero
    /// level. It is lower on the hardest difficulty, where only heroes of the episode's faction may fight.
    public int Level => (int)MathF.Round(Difficulty == SagaDifficulty.UltraNightmare
        ? FIRST_LEVEL_OF_OWN_HEROES + LEVELS_OF_OWN_HEROES * Place : InterpolateLevel(Place + STAGES_PER_DIFFICULTY * (int)Difficulty));

    public int Ascension => AscensionAt(Level);

    /// The experience for a victory in this campaign stage. Depends on the stage's place in the campaign, not on the level needed to win.
    public int Xp => XpAt(PrizeLevel);
    public int Gold => GoldAt(PrizeLevel);

    public static int AscensionAt(int level) => Math.Clamp((level - 45) / 20, 0, CharacterGrowthTables.RankForLevel(level));
    public static int XpAt(int level) => 40 + 9 * level;
    public static int GoldAt(int level) => 150 + 35 * level;
    public static int EnergyOfEpisode(int episode) => 4 + (episode + 2) / 3;

    static float InterpolateLevel(int stage)
    {
        var next = Array.FindIndex(road, 1, knot => knot.Stage >= stage);
        var (from, to) = (road[next - 1], road[next]);
        return float.Lerp(from.Level, to.Level, (stage - from.Stage) / (float)(to.Stage - from.Stage));
    }
}
