/*
 * Builds tables of levels, ranks and ascensions from formulas when the class is first used. Heroes
 * and dragons share the formulas for levels and differ only in their highest level, which also
 * ends their last rank. Each step multiplies the same five stats by one factor, which is 1 at the
 * first step of each ladder.
 */
using Game.Rewards.Items;
using Game.StaticData.Tables;
using static Game.Characters.CharacterModifier;

namespace Game.Characters.Growth;

/// How strong each step of the three ladders makes a character, and what it costs.
public static class GrowthLadders
{
    const int RANKS = 6, ASCENSIONS = 6;
    const int LEVELS_PER_RANK = 10, HIGHEST_HERO_LEVEL = 210, HIGHEST_DRAGON_LEVEL = 100;

    /// Enemies climb higher than heroes can.
    const int HIGHEST_LEVEL = 600;

    /// <summary>
    /// Must stay above the properties, whose initializers already read it through Times.
    /// </summary>
    static readonly ModifierType[] strengths =
        [ModifierType.ModifyMaxHealth, ModifierType.ModifyAttack, ModifierType.ModifyDefense, ModifierType.ModifyCriticalDamage, ModifierType.ModifyBlockDamage];

    public static CharacterPerLevelProgressionObject Levels { get; } = new(
        [.. Enumerable.Range(1, HIGHEST_LEVEL).Select(Level)],
        [.. Enumerable.Range(1, HIGHEST_DRAGON_LEVEL).Select(Level)]);

    /// <summary>
    /// Ranks 1 to 5 have ten levels each. Rank 6 runs from 51 to 210 for heroes, and from 51 to 100
    /// for dragons.
    /// </summary>
    public static CharacterPerRankProgressionObject Ranks { get; } = new(
        [.. Enumerable.Range(1, RANKS).Select(rank => Rank(rank, HIGHEST_HERO_LEVEL))],
        [.. Enumerable.Range(1, RANKS).Select(rank => Rank(rank, HIGHEST_DRAGON_LEVEL))]);

    /// <summary>
    /// One entry more than there are ascensions, since the first is for a character without any.
    /// Dragons get only an empty entry.
    /// </summary>
    public static CharacterPerAscensionProgressionObject Ascensions { get; } = new(
        [.. Enumerable.Range(0, ASCENSIONS + 1).Select(Ascension)],
        [new()]);

    /// <summary>
    /// The division of whole numbers rounds down: level 1 needs 24 + 6 + 0 = 30 XP, and level 20
    /// needs 24 + 120 + 50 = 194. The stat factor is 1 at level 1 and about 5.3 at level 20.
    /// </summary>
    static CharacterPerLevelConfig Level(int level) => new()
    {
        XpForNextLevel = 24 + 6 * level + level * level / 8,
        statModifiers = Times((44 * level + 150) / 194f),
    };

    /// The last rank has all the levels that the others leave.
    static CharacterPerRankConfig Rank(int rank, int highestLevel) => new()
    {
        SacrificesForNextLevel = rank,
        SacrificeRank = rank,
        GoldCost = 1000 * rank * rank,
        BaseLevel = 1 + LEVELS_PER_RANK * (rank - 1),
        MaxLevel = rank == RANKS ? highestLevel : LEVELS_PER_RANK * rank,
        AuraModifier = 1 + .2f * (rank - 1),
        statModifiers = Times(1 + .03f * (rank - 1)),
    };

    static CharacterPerAscensionConfig Ascension(int ascension)
    {
        var costs = new PerRarityData<CharacterAscensionCostConfig>();
        // Each rarity needs its own entry. Class potions are twice the potions of courage: rarity
        // index 1 at ascension 2 costs 18 and 9.
        foreach (var rarity in ObjectRarityExtension.OBJECT_RARITY_ORDER) costs.Add(rarity, new()
        {
            classedPotionType = (PotionType)Math.Min(ascension / 2, (int)PotionType.Superior),
            classedPotionsNeeded = (4 + 2 * rarity.RarityIndex()) * (1 + ascension),
            couragePotionType = (PotionType)Math.Min(ascension / 2, (int)PotionType.Superior),
            couragePotionsNeeded = (2 + rarity.RarityIndex()) * (1 + ascension),
        });
        // Each ascension adds 2 percent, so the sixth gives a factor of 1.12.
        return new() { CostForNextLevelPerRarity = costs, statModifiers = Times(1 + .02f * ascension) };
    }

    static CharacterModifier[] Times(float factor) => [.. strengths.Select(strength => new CharacterModifier(strength, ModifyOperationType.Multiply, factor))];
}
