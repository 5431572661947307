/*
 * Builds the heroes of arena bots. CreateUpgradedCharacter spends budgets of experience, potions
 * and skill points on a new hero, and SelectRandomEnemyArtifacts then fills his artifact and
 * accessory slots. Both multiply baselines given by the caller with random factors from the bot's
 * configuration, so equal baselines still give different heroes. Accessory slots are checked
 * against the hero as he is at that moment, so he has to be upgraded first.
 */
using Game.Artifacts;
using Game.Characters;
using Game.Characters.Growth;
using Game.Rewards;
using Game.Rewards.Items;
using Game.StaticData.Economy;
using Game.StaticData.Tables;
using Game.Wording;
using Infrastructure.Chance;

namespace Game.Arena.Bots;

public sealed class RuzOriUpgradedBotHeroProvider(
    ICharacterFactory characterFactory, IArtifactDataProvider artifactDataProvider, GameEconomyDataObject economy, IBotArtifactManager artifactManager)
    : IRuzOriUpgradedBotHeroProvider
{
    /// <summary>
    /// Built at the first read and then kept. A rarity without sets gives an empty sequence, not an
    /// exception.
    /// </summary>
    ILookup<ObjectRarity, ArtifactSetData> SetsByRarity => field ??= artifactDataProvider.AllArtifactSets.ToLookup(set => set.Rarity);

    public ICharacter CreateUpgradedCharacter(RuzOriBotSelectionConfiguration botConfiguration, int baseId, int xpBaseline, int potionsBaseline, int daysPlayed)
    {
        var hero = characterFactory.CreateWithBaseInitials(baseId, player: null);
        var xp = (int)(botConfiguration.XpRandomizationRange.Random() * xpBaseline);
        var potions = (int)(botConfiguration.PotionsRandomizationRange.Random() * potionsBaseline);
        LevelUp(hero, xp, botConfiguration.CapLevelXpMultiplierForRankUp);
        Ascend(hero, potions);
        // This budget grows with the days played and depends on the hero's rarity. Points that are
        // left when no ability can be upgraded any more are dropped.
        var skills = (int)(botConfiguration.SkillsPerDay[hero.Rarity] * daysPlayed * botConfiguration.SkillLevelRandomizationRange.Random());
        while (skills > 0 && hero.UpgradeRandomAbility() != null) skills--;
        return hero;
    }

    public void SelectRandomEnemyArtifacts(RuzOriBotSelectionConfiguration botConfiguration, ICharacter enemyCharacter, int numOfArtifacts,
        IReadOnlyList<Weighted<ObjectRarity>> weightedSetRarities, float accessoryProbabilityBaseline,
        float artifactRankScoreBaseline, float artifactLevelScoreBaseline)
    {
        var types = ArtifactTypeExtensions.AllValidArtifactValues.ToList();
        types.Shuffle();
        // Zip pairs each piece with the next shuffled slot and stops at the shorter list, so
        // surplus pieces are dropped.
        foreach (var (setId, type) in ChooseSets(numOfArtifacts, weightedSetRarities).Zip(types)) EquipArtifact(setId, type);

        foreach (var type in ArtifactTypeExtensions.AllValidAccessoryValues
            .Where(type => !ArtifactUtils.IsLocked(economy.artifactsData.slotLockLevels[type], enemyCharacter)))
        {
            var chance = botConfiguration.AccessoryProbabilityRandomizationRange.Random() * accessoryProbabilityBaseline;
            if (GameRandom.NextFloat(0, 1) <= chance
                && artifactDataProvider.GetAccessorySetIdForCharacterFaction(enemyCharacter.BaseData.faction) is > 0 and var setId) EquipArtifact(setId, type);
        }

        void EquipArtifact(int setId, ArtifactType type)
        {
            var rank = botConfiguration.ArtifactRankScoreToArtifactRank.GetValue(
                (int)(botConfiguration.ArtifactRankRandomizationRange.Random() * artifactRankScoreBaseline));
            var level = botConfiguration.ArtifactLevelScoreToArtifactLevel.GetValue(
                (int)(botConfiguration.ArtifactLevelRandomizationRange.Random() * artifactLevelScoreBaseline));
            var artifact = artifactManager.CreateAndAddNewArtifactToEnemies(setId, type, rank);
            artifactManager.UpgradeEnemyArtifact(artifact, level - 1);
            artifactManager.EquipArtifactToEnemy(enemyCharacter, artifact);
        }
    }

    /// <summary>
    /// Buys the levels of the current rank, then a rank-up, and repeats until the hero is complete
    /// or the next step costs more than is left. A rank-up costs a multiple of the experience spent
    /// on levels since the last one: after levels for 100 and 200, a multiplier of 0.5 makes it
    /// 150.
    /// </summary>
    static void LevelUp(ICharacter hero, int xp, float rankUpMultiplier)
    {
        var spentOnRank = 0;
        while (hero.HasMoreLevels || hero.Rank < GameConsts.Characters.MAX_RANK)
        {
            var cost = hero.HasMoreLevels ? hero.ExperienceForNextLevel : (int)(rankUpMultiplier * spentOnRank);
            if (xp < cost) return;
            (xp, spentOnRank) = (xp - cost, hero.HasMoreLevels ? spentOnRank + cost : 0);
            // This test must agree with the one that chose the cost, so nothing may change the
            // hero's level or rank in between.
            if (hero.HasMoreLevels) hero.GainExperience(cost, ExperienceHolder.ExperienceSource.InitCharacter);
            else hero.RankUpCharacter();
        }
    }

    void Ascend(ICharacter hero, int lesserPotions)
    {
        while (hero.HasMoreAscendLevels && AscensionCost(hero) is { } cost && cost < lesserPotions)
        {
            lesserPotions -= cost;
            hero.AscendCharacter();
        }
    }

    /// <summary>
    /// Converts the cost of the next ascension to lesser potions, so that one budget pays for each
    /// kind. If 10 lesser make a greater and 10 greater a superior one, 2 superior potions cost
    /// 200. Null stops Ascend.
    /// </summary>
    int? AscensionCost(ICharacter hero)
        => CharacterProgressionConfig.GetAscensionConfig(hero.AscensionLevel, hero.IsDragon).CostForNextLevelPerRarity[hero.Rarity] switch
        {
            { classedPotionType: PotionType.Lesser } cost => cost.classedPotionsNeeded,
            { classedPotionType: PotionType.Greater } cost => cost.classedPotionsNeeded * economy.lesserToGreaterPotionsCost,
            { classedPotionType: PotionType.Superior } cost =>
                cost.classedPotionsNeeded * economy.lesserToGreaterPotionsCost * economy.greaterToSuperiorPotionsCost,
            _ => null,
        };

    /// Chooses the artifact set of each piece that a bot's hero wears: complete sets as long as they fit, then part of the last one.
    List<int> ChooseSets(int count, IReadOnlyList<Weighted<ObjectRarity>> rarities)
    {
        List<int> pieces = [];
        while (pieces.Count < count && rarities.Count > 0)
        {
            var sets = SetsByRarity[rarities.PickByWeights()!.Value];
            if (sets.Where(set => !pieces.Contains(set.Id) && set.PieceCount <= count - pieces.Count).RandomElement() is { } whole)
            {
                // Adds at least one piece even if the set's piece count is 0, since otherwise the
                // list wouldn't grow and the loop might not end.
                pieces.AddRange(Enumerable.Repeat(whole.Id, Math.Max(1, whole.PieceCount)));
                continue;
            }
            // If 6 pieces are wanted, 4 are chosen and no other set fits, the last set's id is
            // added twice more. If nothing is chosen yet, a random set of this rarity supplies all
            // pieces; without one, the list stays empty.
            if ((pieces is [.., var last] ? last : sets.RandomElement()?.Id) is { } rest) pieces.AddRange(Enumerable.Repeat(rest, count - pieces.Count));
            break;
        }
        return pieces;
    }
}
