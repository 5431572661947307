/*
 * Plays through the kingdom's configuration to find dead ends. The castle starts at level 1 and
 * everything else at 0; then the first building with a next level and no obstacle is raised, again
 * and again, until none is left. A building that still has a next level is stuck, and its obstacle
 * goes into the message; null means that all levels were reached. Levels and stocks stay used up
 * afterwards, so each check needs a new instance.
 */
using Game.Players.Levels;
using Game.Wording;

namespace Game.Empire.Catalogue;

/// Finds building levels that no player could reach. Simulates a player who builds everything possible, but mills and foundries last. Gold and player levels
/// come from battles; wood and iron are unlimited once a building produces them.
sealed class BuildOrderSimulator(IEmpireConfigProvider empireConfig)
{
    readonly Dictionary<EmpireStructureInstance, int> levels = empireConfig.AllStructureInstances.ToDictionary(slot => slot, _ => 0);
    long wood = GameConsts.System.INITIAL_WOOD_AMOUNT, iron = GameConsts.System.INITIAL_IRON_AMOUNT;

    public string? FindUnreachableLevel()
    {
        levels[empireConfig.CastleInstance] = 1;
        // False sorts before true and the sort is stable, so mills and foundries go last and the
        // others keep their order.
        var open = empireConfig.AllStructureInstances.OrderBy(slot => slot.Type is EmpireStructureType.WoodMill or EmpireStructureType.IronFoundry).ToList();
        while (open.Find(slot => Next(slot) != null && Obstacle(slot) == null) is { } next) Build(next);
        return open.Find(slot => Next(slot) != null) is { } stuck
            ? $"a dead end: {stuck} can't reach level {levels[stuck] + 1}, for want of {Obstacle(stuck)}" : null;
    }

    BaseStructureLevelDefinition? Next(EmpireStructureInstance slot) => slot.Definition.AtLevel<BaseStructureLevelDefinition>(levels[slot] + 1);

    string? Obstacle(EmpireStructureInstance slot)
    {
        var next = Next(slot)!;
        // An unbuilt site needs the castle level that opens it. After that the castle must have at
        // least the level aimed at: level 4 needs castle level 4.
        var castle = levels[slot] == 0 ? empireConfig.GetLevelRequiredToUnlockStructure(slot) : next.Level;
        if (slot != empireConfig.CastleInstance && levels[empireConfig.CastleInstance] < castle) return $"castle level {castle}";
        if (next.Costs.WoodCost > wood) return "wood";
        if (next.Costs.IronCost > iron) return "iron";
        return (next as CastleLevelDefinition)?.Requirements.Select(Missing).FirstOrDefault(missing => missing != null);
    }

    string? Missing(EmpireRequirement requirement) => requirement is EmpireRequirementStructureLevel other
        ? levels[other.StructureInstance] < other.RequiredLevel ? $"{other.StructureInstance} at level {other.RequiredLevel}" : null
        : requirement.RequiredLevel > PlayerLevelTable.Levels.Count ? $"player level {requirement.RequiredLevel}" : null;

    void Build(EmpireStructureInstance slot)
    {
        var costs = Next(slot)!.Costs;
        // The maximum stands for unlimited; later costs are subtracted from it but are far too
        // small to matter.
        wood = slot.Type == EmpireStructureType.WoodMill ? long.MaxValue : wood - costs.WoodCost;
        iron = slot.Type == EmpireStructureType.IronFoundry ? long.MaxValue : iron - costs.IronCost;
        levels[slot]++;
    }
}
