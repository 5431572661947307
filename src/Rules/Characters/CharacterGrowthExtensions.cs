/*
 * Derives levels, experience, costs and ability upgrades from a character's current state and the
 * progression tables, which are looked up by rank or level and by whether he is a dragon. Raw
 * levels run on across ranks, while display levels are counted from the base level of the rank.
 * UpgradeRandomAbility is the one member that changes the character; the rest only compute.
 */
using Game.Characters.Abilities;
using Game.Characters.Growth;
using Infrastructure.Chance;
using static Game.Wording.GameConsts.Characters;

namespace Game.Characters;

public static class CharacterGrowthExtensions
{
    extension(ICharacter character)
    {
        // If the rank's base level is 21, raw level 25 is shown as 5. A raw level below the base
        // is shown as 1.
        public int DisplayLevel => ComputeDisplayLevel(character.Level, character.Rank, character.IsDragon);
        public int DisplayMaxLevel => ComputeDisplayLevel(character.MaxLevel, character.Rank, character.IsDragon);
        public bool IsPlayerAbsoluteMaxLevel => character.Level >= PLAYER_MAX_LEVEL;

        /// The highest level that any character of this kind can reach, at any rank.
        public int HighestLevel => character.IsDragon ? CharacterGrowthTables.HIGHEST_DRAGON_LEVEL : CharacterGrowthTables.HIGHEST_HERO_LEVEL;

        public float AuraModifier => CharacterProgressionConfig.GetRankConfig(character.Rank, character.IsDragon).AuraModifier;
        // Rank limits ascension too: at rank 2 a character can't go beyond ascension 2 until his
        // rank rises.
        public bool HasMoreAscendLevels => character.AscensionLevel < Math.Min(MAX_ASCENSION_LEVEL, character.Rank);

        public bool WillLevelUp(int xp) => character.ShouldGainXP && xp + character.ExperienceTowardsNextLevel >= character.ExperienceForNextLevel;

        public int GetExperienceNeededForMaxLevel() =>
            character.ExperienceNeededForNextLevel + Levels(character.Level + 1, character.MaxLevel).Sum(character.XpForLevel);

        /// The level that the character would have after gaining this experience. A negative remainder is what he still needs for the next level, a positive
        /// one what is left over at the highest level.
        public (int level, int remainder) GetPossibleLevelAfterAddedXp(int xpAdded)
        {
            // Starts below zero, since the experience already gained counts towards the first
            // level. With 40 points at level 3, costs of 100 and 150 and 200 points added, need
            // goes from -40 to 60 and then 210, which gives level 4 and remainder -10.
            var (level, need) = (character.Level, -character.ExperienceTowardsNextLevel);
            for (; level < character.MaxLevel; level++)
            {
                need += character.XpForLevel(level);
                // Experience that exactly covers the cost still gains the level, with a remainder
                // of 0.
                if (need > xpAdded) break;
            }
            return (level, xpAdded - need);
        }

        public int GoldCostToRankup() => (int)MathF.Floor(
            CharacterProgressionConfig.GetRankConfig(character.Rank, character.IsDragon).GoldCost
                * CharacterProgressionConfig.GetRankUpGoldCostMultiplier(character.Rarity));

        public int TotalAbilityUpgrades => character.Data.AbilityUpgrades.Values.Sum();
        // An ability without an entry has never been upgraded and counts as level 0.
        public int GetAbilityLevel(CharacterAbility ability) => character.Data.AbilityUpgrades.GetValueOrDefault(ability.AbilityFixedData.Id);
        public bool CanUpgradeAbility(CharacterAbility ability) => !ability.IsLocked && character.GetAbilityLevel(ability) < ability.UpgradeMaxLevel;
        public bool CanUpgradeAnyAbility() => character.CharacterAbilities.Any(character.CanUpgradeAbility);

        public CharacterAbility? UpgradeRandomAbility()
        {
            var upgradable = character.CharacterAbilities.Where(character.CanUpgradeAbility).ToList();
            if (upgradable.Count == 0) return null;
            var ability = upgradable[GameRandom.Next(upgradable.Count)];
            // Stores the new level in the character's saved data. The first upgrade creates the
            // entry with 1.
            character.Data.AbilityUpgrades[ability.AbilityFixedData.Id] = character.GetAbilityLevel(ability) + 1;
            return ability;
        }

        int XpForLevel(int level) => CharacterProgressionConfig.GetLevelConfig(level, character.IsDragon).XpForNextLevel;
    }

    /// The level as players see it, which begins anew with each rank.
    public static int ComputeDisplayLevel(int rawLevel, int rank, bool isDragon) =>
        Math.Max(1, rawLevel - CharacterProgressionConfig.GetRankConfig(rank, isDragon).BaseLevel + 1);

    /// <summary>
    /// The count is held at 0 or more because Enumerable.Range throws on a negative one. A first
    /// level above the last gives an empty sequence.
    /// </summary>
    static IEnumerable<int> Levels(int first, int last) => Enumerable.Range(first, Math.Max(0, last - first + 1));
}
