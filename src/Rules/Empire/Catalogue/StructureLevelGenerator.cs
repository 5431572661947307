/*
 * Computes the levels of a building type from its ladder and from the prices and production
 * numbers that the types share. Generate calls Step for each level from 1 up; Step works out the
 * values that several types use, then picks the record that fits the type. Costs come from the
 * ladder itself or from a growth curve. Castle levels also list what they unlock and require, so
 * empireConfig must be able to answer those questions while the castle's levels are still being
 * generated.
 */
using Game.Characters.Growth;
using static Game.Empire.EmpireStructureType;

namespace Game.Empire.Catalogue;

/// Generates all levels of all buildings from the few numbers in the configuration.
sealed class StructureLevelGenerator(KingdomConfig config, IEmpireConfigProvider empireConfig)
{
    const int LEVELS_PER_JOB = 2, LEVELS_WITHOUT_ASCENSION = 10, LEVELS_PER_ASCENSION = 2;
    const float SPEED_PER_STEP = .05f;

    public BaseStructureLevelDefinition[] Generate(EmpireStructureType type)
        => [.. Enumerable.Range(1, config.Ladders[type].Levels).Select(level => Step(type, level))];

    BaseStructureLevelDefinition Step(EmpireStructureType type, int level)
    {
        var ladder = config.Ladders[type];
        // Own costs apply unchanged to each level of the ladder. The benefit grows linearly: with
        // Gives 10 and Step 5, level 3 gives 20.
        var (costs, gives) = (ladder.OwnCosts ?? Costs(ladder, level), ladder.Gives + ladder.Step * (level - 1));
        // Integer division lets the two take turns: level 2 has job 1 and speed 0.05, level 3 job
        // 2 and 0.05, level 4 job 2 and 0.1.
        var (job, speed) = (1 + (level - 1) / LEVELS_PER_JOB, SPEED_PER_STEP * (level / LEVELS_PER_JOB));
        // Stays 0 up to level 11, is 1 at levels 12 and 13, and 2 at level 14. Max is needed
        // because low levels give negative numbers, such as -4 at level 1.
        var ascension = Math.Max(0, (level - LEVELS_WITHOUT_ASCENSION) / LEVELS_PER_ASCENSION);
        var rank = CharacterGrowthTables.RankForLevel(gives);
        // Counts the thresholds reached: with 1, 5 and 10, level 5 has two workers.
        var workers = config.Production.WorkersFromLevel.Count(from => from <= level);
        // The required stars grow in steps: with 2 workers and 4 levels per star, level 5 needs 2
        // * 2 = 4. The cast to double keeps the division from cutting off the fraction before it
        // is rounded up. A tower's ascension is capped by its rank.
        return type switch
        {
            Castle => new CastleLevelDefinition(gives, [.. CastleRequirements(level)], StructuresAt(level), ZonesAt(level)) { Level = level, Costs = costs },
            House => new HomeStructureLevelDefinition(gives) { Level = level, Costs = costs },
            GoldMine or WoodMill or IronFoundry => new ProducingStructureLevelDefinition(
                QuantityPerTimeUnit: ladder.Always + (int)Math.Round(ladder.Gives * Math.Pow(config.Production.Growth, level - 1)),
                WorkersCount: workers,
                RequiredStarsForFullProduction: level == 1 ? 0 : workers * (int)Math.Ceiling(level / (double)config.Production.LevelsPerStar),
                RequiredAscensionStarsForFullProduction: ascension)
            { Level = level, Costs = costs },
            Forge => new ForgeLevelDefinition(job, speed, ArtifactCap: gives) { Level = level, Costs = costs },
            RecruitmentCenter or DragonPit => new WorkshopLevelDefinition(job, speed) { Level = level, Costs = costs },
            DefenseTower => new TowerStructureLevelDefinition(gives, rank, Math.Min(ascension, rank)) { Level = level, Costs = costs },
            _ => new GuildHallLevelDefinition { Level = level, Costs = costs },
        };
    }

    EmpireStructureCosts Costs(KingdomConfig.Ladder share, int level)
    {
        var prices = config.Prices;
        // The factor is 1 at level 1, so the configured prices are those of the first level. With
        // a growth of 1.5, level 3 has the factor 2.25. Times don't grow with it but come from
        // their own list.
        var growth = Math.Pow(prices.Growth, level - 1);
        return new(
            GoldCost: RoundToTwoDigits(prices.Gold * growth * share.Gold),
            WoodCost: RoundToTwoDigits(prices.Wood * growth * share.Wood),
            IronCost: level < prices.IronFromLevel ? 0 : RoundToTwoDigits(prices.Iron * growth * share.Iron),
            SecondsCost: (int)Math.Round(prices.Seconds.Take(level).LastOrDefault() * share.Time));
    }

    IEnumerable<EmpireRequirement> CastleRequirements(int level)
    {
        // The castle asks for the listed buildings in turn: with three ids, level 2 asks for the
        // first at level 1, and level 5 for the first again at level 4. The list pattern rules out
        // an empty list, which would make the modulo divide by zero.
        if (level > 1 && config.CastleAsksFor is [_, ..] ids && empireConfig.GetStructureInstance(ids[(level - 2) % ids.Count]) is { } other)
            yield return new EmpireRequirementStructureLevel(other, level - 1);
        if (config.PlayerLevelPerCastleLevel.TryGetValue(level, out var playerLevel)) yield return new EmpireRequirementPlayerLevelReached(playerLevel);
    }

    EmpireStructureInstance[] StructuresAt(int level) =>
        [.. empireConfig.AllStructureInstances.Where(instance => instance.Type != Castle && empireConfig.GetLevelRequiredToUnlockStructure(instance) == level)];

    EmpireZoneInstance[] ZonesAt(int level) => [.. empireConfig.AllZoneInstances.Where(zone => empireConfig.GetLevelRequiredToUnlockZone(zone) == level)];

    static int RoundToTwoDigits(double amount)
    {
        // The unit is the place of the second digit: 1234 has the unit 100 and becomes 1200.
        // Amounts below 100 have the unit 1 and become whole numbers. The inner Max keeps the
        // logarithm defined for 0. Halves go to the even neighbour, so 125 becomes 120.
        var unit = Math.Pow(10, Math.Max(0, Math.Floor(Math.Log10(Math.Max(1, amount))) - 1));
        return (int)(Math.Round(amount / unit) * unit);
    }
}
