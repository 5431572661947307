using Game.Missions;
using Game.Missions.Kinds;

namespace Game.Empire.Builders;

/// Suggests what an idle builder should build.
public sealed class ConstructionAdvisor(IEmpireManager empire, IPlayerSideQuestManager quests)
{
    public IStructureManager? NextStructure()
    {
        IStructureManager castle = empire.CastleManager;
        if (castle.IsUpgradable && castle.IsMeetingRequirementsForNextLevel) return castle;
        var wanted = (quests.GetActiveProgressionMission(SideQuestType.ProgressionTemplate) as QueryMissionUpgradeStructureToLevel)?.StructureInstance;
        var open = empire.Structures.Where(structure => !structure.IsInLockedZone).ToList();
        return Quickest(castle.Requirements.Where(row => !row.areRequirementsMet).Select(row => row.structureManager).OfType<IStructureManager>())
            ?? open.Find(structure => structure.Level == 0 && CanRise(structure))
            ?? open.Find(structure => structure.Instance == wanted && CanRise(structure))
            ?? Quickest(open.Where(structure => structure.Level > 0));
    }

    /// Missing goods don't matter, as the player can get them. A workshop with a running job and a castle that needs a higher player level have to wait.
    static bool CanRise(IStructureManager structure) =>
        structure.IsUpgradable && structure.Requirements.All(need => need.areRequirementsMet || need.IsResourceType);

    static IStructureManager? Quickest(IEnumerable<IStructureManager> structures) =>
        structures.Where(CanRise).MinBy(structure => structure.ConfiguredSecondsToNextLevel);
}
