/*
 * Looks up growth steps in the loaded static data and applies their bonuses to base stats. The
 * lookups choose the table for heroes or dragons, then clamp the index, so levels and ranks that
 * are too low or too high still give an entry. ApplyModifiersForStat combines the three steps of a
 * character in the order level, rank, ascension.
 */
using Game.StaticData;
using Game.Wording;
using static Game.Characters.CharacterModifier;

namespace Game.Characters.Growth;

/// Gives the configuration of a character's levels, ranks and ascensions, which improve his stars. Beyond the last one, returns the last one.
public static class CharacterProgressionConfig
{
    static IGameStaticDataContainer StaticData => DataLoader.gamesStaticData;

    public static int GetMaxLevel(bool isDragon) => LevelConfigs(isDragon).Count;

    /// <summary>
    /// The table starts with level 1 at index 0. Level 0 also gives the first entry.
    /// </summary>
    public static CharacterPerLevelConfig GetLevelConfig(int level, bool isDragon) => LevelConfigs(isDragon).Clamped(level - 1);

    public static CharacterPerRankConfig GetRankConfig(int rank, bool isDragon) => RankConfigs(isDragon).Clamped(rank - 1);

    /// <summary>
    /// Nothing is subtracted here, since ascensions count from 0.
    /// </summary>
    public static CharacterPerAscensionConfig GetAscensionConfig(int ascensionLevel, bool isDragon) => AscensionConfigs(isDragon).Clamped(ascensionLevel);

    public static float GetRankUpGoldCostMultiplier(ObjectRarity rarity) => StaticData.GameEconomyDataObject.rankUpGoldCostMultiplierPerRarityMap[rarity];

    /// The value of a base stat after the bonuses of the character's level, his rank and his ascensions, the upgrades that require potions.
    public static float ApplyModifiersForStat(IPerTierCharacterData character, ModifierType type, float baseValue)
    {
        // These neutral values are passed by reference through all three steps, which collect
        // their bonuses in them.
        var (multiplier, additive) = (1f, 0);
        // A step that returns a value ends the chain, and that value is the result. If all return
        // null, the additive part is added before multiplying: a base of 100 with 10 and 1.2 gives
        // 132. Dragons use ascension 0.
        return Apply(GetLevelConfig(character.Level, character.IsDragon), ref multiplier, ref additive)
            ?? Apply(GetRankConfig(Math.Min(character.Rank, GameConsts.Characters.MAX_RANK), character.IsDragon), ref multiplier, ref additive)
            ?? Apply(GetAscensionConfig(character.IsDragon ? 0 : character.AscensionLevel, character.IsDragon), ref multiplier, ref additive)
            ?? multiplier * (additive + baseValue);

        float? Apply(CharacterPerTierConfig step, ref float multiplier, ref int additive) =>
            GetModifierValue(type, step.statModifiers, MultiplyType.Product, ref multiplier, ref additive);
    }

    static IReadOnlyList<CharacterPerLevelConfig> LevelConfigs(bool isDragon) =>
        isDragon ? StaticData.CharacterPerLevelProgressionObject.dragonConfigs : StaticData.CharacterPerLevelProgressionObject.configs;

    static IReadOnlyList<CharacterPerRankConfig> RankConfigs(bool isDragon) =>
        isDragon ? StaticData.CharacterPerRankProgressionObject.dragonConfigs : StaticData.CharacterPerRankProgressionObject.configs;

    static IReadOnlyList<CharacterPerAscensionConfig> AscensionConfigs(bool isDragon) =>
        isDragon ? StaticData.CharacterPerAscensionProgressionObject.dragonConfigs : StaticData.CharacterPerAscensionProgressionObject.configs;

    /// <summary>
    /// The table must not be empty, since Math.Clamp throws if the upper limit is -1.
    /// </summary>
    static T Clamped<T>(this IReadOnlyList<T> steps, int index) => steps[Math.Clamp(index, 0, steps.Count - 1)];
}
