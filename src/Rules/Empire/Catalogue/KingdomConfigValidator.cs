/*
 * Checks a kingdom configuration for contradictions and returns each one as a text that starts
 * with the configuration's file name. Mistakes wraps the configuration in an EmpireConfigHolder,
 * then joins the findings of Slots, which concern buildings and zones, with those of CheckLevels
 * for each type that has a ladder. The build order is simulated last, and only if the list is
 * still empty.
 */
using Game.Characters.Growth;
using Infrastructure.Content;
using static Game.Empire.EmpireStructureType;

namespace Game.Empire.Catalogue;

public sealed class KingdomConfigValidator(KingdomConfig config) : IContentValidator
{
    /// The number of castle levels that the content must define at least, since migrations of old saves need them.
    const int LEAST_CASTLE_LEVELS = 16;

    static readonly EmpireStructureType[] singles = [Castle, Forge, RecruitmentCenter, DragonPit, GuildHall];

    public IEnumerable<string> Mistakes()
    {
        // A configuration without zones counts as having no mistakes; its ladders aren't checked
        // either.
        if (config.Zones.Count == 0) return [];
        var empireConfig = new EmpireConfigHolder(config);
        List<string> mistakes = [.. Slots(empireConfig), .. config.Ladders.Keys.SelectMany(type => CheckLevels(empireConfig, type))];

        // BuildOrderSimulator requires a configuration without other mistakes.
        if (mistakes.Count == 0 && new BuildOrderSimulator(empireConfig).FindUnreachableLevel() is { } deadEnd) mistakes.Add(deadEnd);
        return mistakes.Select(mistake => $"{KingdomConfig.File}: {mistake}");
    }

    /// <summary>
    /// Equal unlock levels pass: a building that opens at castle level 5 in a zone that opens at 5
    /// is fine, at 4 it is reported. A Library is reported even if it has levels.
    /// </summary>
    IEnumerable<string> Slots(EmpireConfigHolder empireConfig) =>
    [
        .. from same in empireConfig.AllStructureInstances.GroupBy(slot => slot.StructureId) where same.Count() > 1 select $"{same.Key} lies in two zones",
        .. from id in config.CastleAsksFor where empireConfig.GetStructureInstance(id) == null select $"the castle asks for {id}, which lies in no zone",
        .. from type in singles where empireConfig.GetStructureInstances(type).Count != 1 select $"there must be exactly one {type}",
        .. from type in new[] { Forge, GuildHall }
           where empireConfig.GetStructureInstance($"{type}")?.Type != type
           select $"saves know the {type} by the id \"{type}\"",
        .. from slot in empireConfig.AllStructureInstances where slot.LevelDefinitions.Count == 0 || slot.Type == Library select $"{slot} has no ladder",
        .. from zone in empireConfig.AllZoneInstances
           from slot in zone.Structures
           where empireConfig.GetLevelRequiredToUnlockStructure(slot) < empireConfig.GetLevelRequiredToUnlockZone(zone)
           select $"{slot} opens before its zone {zone.ZoneId}",
    ];

    IEnumerable<string> CheckLevels(EmpireConfigHolder empireConfig, EmpireStructureType type)
    {
        var levels = empireConfig.GetDefinition(type).LevelConfigurations;
        if (type == Castle && levels.Count < LEAST_CASTLE_LEVELS) yield return $"the castle needs {LEAST_CASTLE_LEVELS} levels at least";
        // StructureLevelGenerator repeats the last time for levels beyond the list, so the
        // shortage wouldn't show there. With 20 times and 22 levels, the message names level 21.
        if (type == Castle && levels.Count > config.Prices.Seconds.Count) yield return $"the castle's level {config.Prices.Seconds.Count + 1} has no time";
        if (levels.Count > empireConfig.GetDefinition(Castle).LevelConfigurations.Count) yield return $"{type} has more levels than the castle";

        // Empty for types that don't produce, so the loop below does nothing for them.
        var mine = levels.OfType<ProducingStructureLevelDefinition>().ToList();
        // Pairs each level with the next one: levels 1, 2, 3 give (1, 2) and (2, 3), a single
        // level gives no pair. Equal star numbers pass.
        foreach (var (lower, higher) in mine.Zip(mine.Skip(1)))
            if (higher.RequiredStarsForFullProduction < lower.RequiredStarsForFullProduction
                || higher.RequiredAscensionStarsForFullProduction < lower.RequiredAscensionStarsForFullProduction)
                yield return $"{type} needs fewer stars at level {higher.Level} than before";

        // Both limits of the rank are allowed levels. The "is var" pattern matches in any case and
        // only names the rank's configuration for the comparison.
        foreach (var tower in levels.OfType<TowerStructureLevelDefinition>())
            if (CharacterProgressionConfig.GetRankConfig(tower.WarMachineRank, false) is var rank
                && (tower.WarMachineLevel < rank.BaseLevel || tower.WarMachineLevel > rank.MaxLevel))
                yield return $"the war machine of level {tower.Level} has level {tower.WarMachineLevel}, which its rank {tower.WarMachineRank} hasn't";
    }
}
