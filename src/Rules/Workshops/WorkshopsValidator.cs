/*
 * Compares the workshop settings with the kingdom's building levels, the fixed summons and the
 * artifact sets, and returns a text for each mistake. Mistakes joins the checks and puts the
 * config's file name in front. Forge and Summon return only the end of a sentence, which Mistakes
 * completes with the level or summon concerned. The checks are lazy and do their work while the
 * caller enumerates the result.
 */
using Game.Characters;
using Game.Empire;
using Game.Empire.Catalogue;
using Game.Rewards;
using Game.StaticData;
using Game.Summons;
using Game.Wording;
using Infrastructure.Content;

namespace Game.Workshops;

/// Checks that the jobs of the workshops can give everything they offer, and that every job can be unlocked.
sealed class WorkshopsValidator(WorkshopConfig config, SummonDefinitionsObject summons, KingdomConfig kingdom, IGameStaticDataContainer content)
    : IContentValidator
{
    public IEnumerable<string> Mistakes()
    {
        // Without any durations there are no job levels, so the other settings aren't checked
        // either.
        if (config.Prices.Minutes.Count == 0) return [];
        var empireConfig = new EmpireConfigHolder(kingdom);
        return new[]
        {
            CheckLevels("the forge", empireConfig, EmpireStructureType.Forge, config.Forge.Levels.Count),
            CheckLevels("the recruitment center", empireConfig, EmpireStructureType.RecruitmentCenter, config.Recruits.Count),
            CheckLevels("the dragon pit", empireConfig, EmpireStructureType.DragonPit, config.Eggs.Count),
            config.Forge.PossibleSetIds.Where(set => set.Weight < 1 || Find(set.Value) is null).Select(set => $"the set {set.Value} is shown, and never comes"),
            config.Forge.Levels.Index().SelectMany(level => Forge(level.Item).Select(mistake => $"the forge's level {level.Index + 1} {mistake}")),
            config.Recruits.Concat(config.Eggs).GroupBy(id => id).Where(group => group.Count() > 1).Select(group => $"two jobs are summon {group.Key}"),
            config.Recruits.SelectMany(id => Summon(id, isDragon: false).Select(mistake => $"summon {id} {mistake}")),
            config.Eggs.SelectMany(id => Summon(id, isDragon: true).Select(mistake => $"summon {id} {mistake}")),
        }.SelectMany(mistakes => mistakes).Select(mistake => $"{WorkshopConfig.File}: {mistake}");
    }

    /// <summary>
    /// The number of jobs must equal both the number of durations and the highest job level that
    /// the building unlocks. With 10 durations, 9 jobs and a building that opens 10, both mistakes
    /// are reported. A building without workshop levels counts as opening 0, because Max would
    /// throw on an empty sequence.
    /// </summary>
    IEnumerable<string> CheckLevels(string name, EmpireConfigHolder empireConfig, EmpireStructureType building, int jobs)
    {
        if (jobs != config.Prices.Minutes.Count) yield return $"{name} has {jobs} job levels, and {config.Prices.Minutes.Count} have a price";
        var opened = empireConfig.GetDefinition(building).LevelConfigurations.OfType<WorkshopLevelDefinition>()
            .Select(level => level.MaxJobLevelUnlocked).DefaultIfEmpty().Max();
        if (opened != jobs) yield return $"{name} has {jobs} job levels, and its house opens {opened}";
    }

    IEnumerable<string> Forge(WorkshopConfig.ForgeLevelConfig level)
    {
        if (level.ArtifactCount < 1) yield return "makes nothing";
        if (level.RankWeights.Count == 0 || level.RankWeights.Any(rank => rank.Weight < 1 || rank.Value is < 1 or > GameConsts.Characters.MAX_RANK))
            yield return "makes ranks that there aren't";
        if (level.ExtraSubModifierWeights.Count == 0
            || level.ExtraSubModifierWeights.Any(hammers => hammers.Weight < 1 || hammers.Value is < 0 or > GameConsts.Artifacts.MAX_EXTRA_SUB_MODIFIERS))
            yield return "has hammers without a weight, or more than there are";
        if (level.CategoryProbabilityMap.All(entry => entry.Value <= 0)) yield return "has no odds";
        // A rarity that can be drawn needs at least one possible set. Unknown set ids don't count,
        // since Find returns null for them, which equals no rarity.
        foreach (var (rarity, chance) in level.CategoryProbabilityMap)
            if (chance > 0 && config.Forge.PossibleSetIds.All(set => Find(set.Value)?.Rarity != rarity)) yield return $"has no set that is {rarity}";
    }

    IEnumerable<string> Summon(int id, bool isDragon)
    {
        if (summons.FixedSummons.FirstOrDefault(summon => summon.fixedId == id) is not { } summon)
        {
            yield return "isn't there";
            yield break;
        }
        if (!summon.shouldHideInTavern) yield return "must set shouldHideInTavern";
        if (summon.IsDragonSummon != isDragon) yield return "calls the wrong kind";
        if (summon.cost is not null) yield return "has a price of its own";
        // The tolerance allows for rounding: a sum of 99.9995 passes, 99.9 doesn't. A missing map
        // counts as 0 and is reported.
        if (Math.Abs((summon.categoryProbabilityMap?.Sum(entry => entry.Value) ?? 0) - 100) > .001f) yield return "has odds that don't add up to 100";
        if (summon.MakesPromises) yield return "makes a promise that bends its odds";
        // No seasonal heroes are passed, so the odds must be covered by what the summon offers
        // without them.
        var availableRarities = (summon.GetPossibleRewards(seasonalHeroes: null).rewardProbabilities ?? [])
            .Select(entry => entry.playerReward!.AsCharacterBaseData!.Rarity).ToHashSet();
        foreach (var (rarity, chance) in summon.categoryProbabilityMap ?? new())
        {
            if (chance > 0 && !availableRarities.Contains(rarity)) yield return $"has nobody who is {rarity}";
            // The pattern rejects a missing list of shard amounts as well as an empty one.
            if (chance > 0 && isDragon && summon.dragonShardsPerRarity?[rarity] is not [_, ..])
                yield return $"doesn't tell how many shards somebody {rarity} gives";
        }
    }

    Artifacts.ArtifactSetData? Find(int id) => content.ArtifactSets.FirstOrDefault(set => set.Id == id);
}
