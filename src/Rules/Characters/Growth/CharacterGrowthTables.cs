/*
 * Computes the growth tables from formulas, once, when the class is first used. Level, Rank and
 * Ascension each build one entry, and the three public properties collect these into lists for
 * heroes and for dragons. RankForLevel and DragonRankForLevel go the other way, from a level to
 * the rank that contains it. The stat bonuses are factors, relative to 1 at the first step.
 */
using Game.Rewards.Items;
using Game.StaticData.Tables;
using static Game.Characters.CharacterModifier;
using static Game.Wording.GameConsts.Characters;

namespace Game.Characters.Growth;

/// The stat bonuses and the costs of levels, ranks and ascensions.
public static class CharacterGrowthTables
{
    public const int HIGHEST_HERO_LEVEL = PLAYER_MAX_LEVEL, HIGHEST_DRAGON_LEVEL = MAX_DRAGON_LEVEL;

    /// The highest level of enemies. It is higher than that of heroes, since enemies have no artifacts.
    public const int HIGHEST_ENEMY_LEVEL = CONFIG_MAX_LEVEL;

    /// The last level of each rank.
    static readonly int[] heroRankEnds = [10, 30, 60, 100, 150, HIGHEST_HERO_LEVEL], dragonRankEnds = [20, 35, 50, 65, 80, HIGHEST_DRAGON_LEVEL];

    /// <summary>
    /// Static initializers run from top to bottom, so this array and the rank ends must stay above
    /// the properties that use them.
    /// </summary>
    static readonly ModifierType[] strengths =
        [ModifierType.ModifyMaxHealth, ModifierType.ModifyAttack, ModifierType.ModifyDefense,
            ModifierType.ModifyCriticalDamage, ModifierType.ModifyBlockDamage];

    public static CharacterPerLevelProgressionObject Levels { get; } = new(
        [.. Enumerable.Range(1, HIGHEST_ENEMY_LEVEL).Select(level => Level(level, steepness: Math.Max(1, level / 12f)))],
        [.. Enumerable.Range(1, HIGHEST_DRAGON_LEVEL).Select(level => Level(level, steepness: 1))]);

    /// The ranks of heroes and dragons. Dragons can gain a rank at any level, so their displayed level doesn't restart.
    public static CharacterPerRankProgressionObject Ranks { get; } = new(
        [.. Enumerable.Range(MIN_RANK, MAX_RANK).Select(rank => Rank(rank, heroRankEnds, baseLevel: 1 + heroRankEnds.ElementAtOrDefault(rank - 2)))],
        [.. Enumerable.Range(MIN_RANK, MAX_RANK).Select(rank => Rank(rank, dragonRankEnds, baseLevel: 1))]);

    /// <summary>
    /// The index is the number of ascensions, starting at 0. Dragons have a single entry without
    /// bonuses or prices.
    /// </summary>
    public static CharacterPerAscensionProgressionObject Ascensions { get; } = new(
        [.. Enumerable.Range(0, MAX_ASCENSION_LEVEL + 1).Select(Ascension)],
        [new()]);

    /// The rank that a hero or an enemy of this level needs.
    public static int RankForLevel(int level) => Math.Min(MAX_RANK, 1 + heroRankEnds.Count(end => end < level));

    /// <summary>
    /// Counts the ranks that end before this level: 20 is still rank 1, and 21 is rank 2. Levels
    /// above the last end stay at the highest rank.
    /// </summary>
    public static int DragonRankForLevel(int level) => Math.Min(MAX_RANK, 1 + dragonRankEnds.Count(end => end < level));

    /// <summary>
    /// The divisor makes the factor exactly 1 at level 1, as (44 + 150) / 194. A hero's steepness
    /// exceeds 1 only after level 12: at level 24, the 240 XP are doubled to 480, while a dragon
    /// needs 240.
    /// </summary>
    static CharacterPerLevelConfig Level(int level, float steepness) => new()
    {
        XpForNextLevel = (int)((24 + 6 * level + level * level / 8) * steepness),
        statModifiers = CreateMultipliers((44 * level + 150) / 194f),
    };

    /// <summary>
    /// For heroes, baseLevel follows the end of the previous rank: rank 1 covers 1 to 10, rank 2
    /// covers 11 to 30. The gold grows with the cube of the rank, so rank 3 costs 27000.
    /// </summary>
    static CharacterPerRankConfig Rank(int rank, int[] ends, int baseLevel) => new()
    {
        SacrificesForNextLevel = rank,
        SacrificeRank = rank,
        GoldCost = 1000 * rank * rank * rank,
        BaseLevel = baseLevel,
        MaxLevel = ends[rank - 1],
        AuraModifier = 1 + .2f * (rank - 1),
        statModifiers = CreateMultipliers(1 + .03f * (rank - 1)),
    };

    /// <summary>
    /// The potion type rises with every second ascension up to Superior. With rarity index 2 and
    /// ascension 3, the price is 8 * 4 = 32 class potions and 4 * 4 = 16 potions of courage.
    /// </summary>
    static CharacterPerAscensionConfig Ascension(int ascension)
    {
        var costs = new PerRarityData<CharacterAscensionCostConfig>();
        foreach (var rarity in ObjectRarityExtension.OBJECT_RARITY_ORDER) costs.Add(rarity, new()
        {
            classedPotionType = (PotionType)Math.Min(ascension / 2, (int)PotionType.Superior),
            classedPotionsNeeded = (4 + 2 * rarity.RarityIndex()) * (1 + ascension),
            couragePotionType = (PotionType)Math.Min(ascension / 2, (int)PotionType.Superior),
            couragePotionsNeeded = (2 + rarity.RarityIndex()) * (1 + ascension),
        });
        return new() { CostForNextLevelPerRarity = costs, statModifiers = CreateMultipliers(1 + .02f * ascension) };
    }

    static CharacterModifier[] CreateMultipliers(float factor)
        => [.. strengths.Select(strength => new CharacterModifier(strength, ModifyOperationType.Multiply, factor))];
}
