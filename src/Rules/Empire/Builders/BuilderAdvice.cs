/*
 * Recommends one building for an idle builder by trying sources in a fixed order, each only if
 * those before it gave null. The castle comes first, then the quickest building that the castle's
 * next level still lacks, then a new building, a mission's target, and finally the quickest
 * upgrade. The result is null if none qualifies.
 */
using Game.Empire.Catalogue;

namespace Game.Empire.Builders;

/// The building that the player's present mission wants to see higher.
public interface IMissionStructureTarget
{
    EmpireStructureInstance? StructureToUpgrade { get; }
}

/// What an idle builder had best do.
public sealed class BuilderAdvice(IEmpireManager empire, IReadOnlyList<IMissionStructureTarget> missions)
{
    public IStructureManager? NextStructure()
    {
        IStructureManager castle = empire.CastleManager;
        if (IsIdle(castle) && castle.IsMeetingRequirementsForNextLevel) return castle;
        var open = empire.Structures.Where(structure => !structure.IsInLockedZone).ToList();
        // OfType drops rows that have no building manager.
        return Quickest(castle.Requirements.Where(row => !row.areRequirementsMet).Select(row => row.structureManager).OfType<IStructureManager>())
            ?? open.Find(structure => structure.IsReadyToConstruct && structure.IsMeetingStructurePrerequisitesForNextLevel)
            ?? missions.Select(mission => mission.StructureToUpgrade).OfType<EmpireStructureInstance>().Select(empire.GetOrCreateStructureManager).FirstOrDefault(IsIdle)
            ?? Quickest(open.Where(structure => structure.Level > 0));
    }

    static bool IsIdle(IStructureManager structure) => !structure.IsAtMaxLevel && !structure.IsUnderConstruction;

    /// <summary>
    /// MinBy returns null for an empty sequence here, which lets the ?? chain move on.
    /// </summary>
    static IStructureManager? Quickest(IEnumerable<IStructureManager> structures) =>
        structures.Where(structure => IsIdle(structure) && structure.IsMeetingStructurePrerequisitesForNextLevel).MinBy(structure => structure.ConfiguredSecondsToNextLevel);
}
