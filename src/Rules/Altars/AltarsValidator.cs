/*
 * Finds gaps in the game's data that would leave an upgrade at the altars impossible, unpriced or
 * undescribed. Mistakes joins the results of four groups of checks: the rank and ascension tables,
 * the prices by sacrificed rank, the rewards for the first rank-up, and each character's abilities
 * and auras. The groups don't depend on each other, and each yields messages instead of stopping
 * at the first mistake.
 */
using Game.Campaign;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Characters.Definitions;
using Game.Characters.Growth;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Stages;
using Game.StaticData.Economy;
using Game.Wording;
using Infrastructure.Content;
using static Game.Wording.GameConsts.Characters;

namespace Game.Altars;

/// Checks the content of the altars: every level can be reached, has a price and brings an improvement.
sealed class AltarsValidator(
    ContentReader reader, Rows<CharacterBaseData> characters, GameEconomyDataObject economy,
    FtueRewardsDataObject firstRewards, GameProgressMilestonesDataObject milestones)
    : IContentValidator
{
    const int STANDS = 5, LEAST_ABILITY_STEPS = 4;

    /// <summary>
    /// The collection expression runs all checks as soon as this is called, not while the result is
    /// enumerated.
    /// </summary>
    public IEnumerable<string> Mistakes() => [.. Ladders(), .. Prices(), .. FirstRankUp(), .. characters.Values.SelectMany(Check)];

    static IEnumerable<string> Ladders()
    {
        // The last rank is left out because nothing follows it. The index starts at 0, so entry 0
        // is rank 1 and must ask for heroes of rank 1; asking for 0 or 6 of them is a mistake.
        foreach (var (i, rank) in CharacterGrowthTables.Ranks.configs.Take(MAX_RANK - 1).Index())
            if (rank.SacrificeRank != i + 1 || rank.SacrificesForNextLevel is < 1 or > STANDS)
                yield return $"rank {i + 1} must ask for 1 to {STANDS} of its own rank";
        foreach (var (i, step) in CharacterGrowthTables.Ascensions.configs.Take(MAX_ASCENSION_LEVEL).Index())
            foreach (var rarity in ObjectRarityExtension.OBJECT_RARITY_ORDER)
                if (step.CostForNextLevelPerRarity[rarity] is not { classedPotionsNeeded: > 0, couragePotionsNeeded: > 0 })
                    yield return $"ascension {i + 1} has no price for {rarity}";
    }

    IEnumerable<string> Prices()
    {
        var (heroes, dragons) = (economy.levelUpAltarData, economy.dragonLevelUpAltarData);
        IReadOnlyList<int>[] byRank = [heroes.goldCostForSacrificedRank, heroes.xpGainForSacrificedRank,
            dragons.goldCostForSacrificedRank, dragons.xpGainForSacrificedRank];
        // Entry 0 belongs to rank 1, so a table needs exactly MAX_RANK entries. One message covers
        // all four tables.
        if (byRank.Any(table => table.Count != MAX_RANK || table.Any(entry => entry < 1)))
            yield return $"players/economy.json: the tables for a sacrificed rank need {MAX_RANK} entries above 0, the first for rank 1";
        if (Enum.GetValues<DragonFoodSize>().Any(size => economy.DragonFoodXpValues.Get(size) < 1))
            yield return "players/economy.json: every dragon food must bring experience";
    }

    IEnumerable<string> FirstRankUp()
    {
        var (stage, soul) = (milestones.RankUpAltarUnlockStage, ConsumableItemSystem.HeroSoulItemIdForRank(MIN_RANK));
        // A stage without reward data counts as giving nothing, and is then reported if the first
        // rank-up needs any souls.
        var grantedRewards = firstRewards.GetFtueStageRewardsData(stage, SagaDifficulty.Normal)?.rewards ?? [];
        // Only souls of the lowest rank count, and several rewards of them add up: 1 and 2 satisfy
        // a need of 3.
        if (grantedRewards.Where(reward => reward.rewardType == RewardType.item && reward.itemId == soul)
            .Sum(reward => reward.amount) < CharacterGrowthTables.Ranks.configs[0].SacrificesForNextLevel)
            yield return $"campaign/first-rewards.json: {stage} opens the altar, and must give the souls for a first rank-up";
    }

    IEnumerable<string> Check(CharacterBaseData character)
    {
        // Characters that are neither dragons nor heroes aren't checked.
        if (!character.IsDragon && character.type != CharacterTypes.CharacterTypeHero) yield break;
        var place = reader.PlaceOf(character);
        var steps = (character.characterAbilities ?? []).SelectMany(ability => ability.Upgrades).ToList();
        // Heroes below Rare may have fewer upgrades, but dragons of any rarity may not.
        if (steps.Count < LEAST_ABILITY_STEPS && (character.IsDragon || character.Rarity.IsRarerOrEqual(ObjectRarity.Rare)))
            yield return $"{place}: its abilities have {steps.Count} upgrades, and need {LEAST_ABILITY_STEPS} at least";
        foreach (var step in steps.Where(step => !HasSentence(step))) yield return $"{place}: no sentence tells what {step} brings";
        if (!character.IsDragon) yield break;
        var auras = character.characterAuras ?? [];
        if (auras.Any(aura => aura.Modifier.ModifierType.ToStatType() is null)) yield return $"{place}: every aura must name a stat";
        // A dragon without auras passes the check above but fails here, since none wakes at
        // MAX_RANK - 1 or later.
        if (!auras.Any(aura => aura.UnlockAtRank >= MAX_RANK - 1)) yield return $"{place}: an aura must wake at one of the last two ranks";
    }

    /// <summary>
    /// An upgrade for which the description throws this exception counts as having no sentence, so
    /// the remaining content is still checked.
    /// </summary>
    static bool HasSentence(AbilityUpgradeData step)
    {
        try { return GameConsts.CharacterAbilityUpgrades.GetUpgradeDescription(step) != ""; }
        catch (ArgumentOutOfRangeException) { return false; }
    }
}
