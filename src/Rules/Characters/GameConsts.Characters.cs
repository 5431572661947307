/*
 * Holds the limits of character growth, from which CharacterGrowthTables sizes its tables, and the
 * short labels of stats. A label is either translated for the player or fixed for analytics.
 */
using Game.Characters;
using Infrastructure.Localization;

namespace Game.Wording;

public static partial class GameConsts
{
    public static class Characters
    {
        public const int MIN_RANK = 1;
        /// <summary>
        /// Raising this needs another entry in both arrays of rank ends in CharacterGrowthTables,
        /// or building its ranks fails with an index out of range.
        /// </summary>
        public const int MAX_RANK = 6;
        public const int MAX_HERO_SOUL = 5;
        public const int MIN_LEVEL = 1;
        /// <summary>
        /// The last level of heroes. The level table goes on to CONFIG_MAX_LEVEL for enemies.
        /// </summary>
        public const int PLAYER_MAX_LEVEL = 210;
        public const int CONFIG_MAX_LEVEL = 600;
        public const int MIN_ASCENSION_LEVEL = 0;
        /// <summary>
        /// Ascensions count from 0, so there are seven steps, unlike the six ranks that count from
        /// 1.
        /// </summary>
        public const int MAX_ASCENSION_LEVEL = 6;
        public const int MAX_DRAGON_LEVEL = 100;

        public static class CharacterCard
        {
            /// The short name of a stat. For analytics it is always in English.
            public static string StatToShortString(CharacterStatType stat, bool isForAnalytics = false)
            {
                // A stat without a line here throws, so a new stat that is shown must be added
                // with both names.
                var (key, analyticsName) = stat switch
                {
                    CharacterStatType.Attack => ("HeroCard.ShortStat.Atk", "ATK"),
                    CharacterStatType.Defense => ("HeroCard.ShortStat.Def", "DEF"),
                    CharacterStatType.CriticalDamage => ("HeroCard.ShortStat.Cdmg", "C.DMG"),
                    CharacterStatType.CriticalRate => ("HeroCard.ShortStat.Crate", "C.RATE"),
                    CharacterStatType.BlockDamage => ("HeroCard.ShortStat.Bdmg", "B.DMG"),
                    CharacterStatType.BlockRate => ("HeroCard.ShortStat.Brate", "B.RATE"),
                    CharacterStatType.MovementRange => ("HeroCard.ShortStat.MoveRange", "MOVE RNG"),
                    CharacterStatType.SkillRange => ("HeroCard.ShortStat.SkillRange", "SKILL RNG"),
                    CharacterStatType.MaxHealth => ("HeroCard.ShortStat.Hp", "HP"),
                    CharacterStatType.Pierce => ("HeroCard.ShortStat.Pierce", "PIERCE"),
                    CharacterStatType.ShieldEfficiency => ("HeroCard.ShortStat.SHD", "SHD%"),
                    _ => throw new ArgumentOutOfRangeException(nameof(stat)),
                };
                return isForAnalytics ? analyticsName : key.Translate();
            }
        }
    }
}
