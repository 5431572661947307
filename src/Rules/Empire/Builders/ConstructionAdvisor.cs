using Game.Missions;
using Game.Missions.Kinds;

namespace Game.Empire.Builders;

/// Suggests the next construction when a builder is idle.
public sealed class ConstructionAdvisor(IEmpireManager empire, IPlayerSideQuestManager quests)
{
    public IStructureManager? NextStructure()
    {
        IStructureManager castle = empire.CastleManager;
        if (castle.IsUpgradable && castle.IsMeetingRequirementsForNextLevel) return castle;
        var wanted = (quests.GetActiveProgressionMission(SideQuestType.ProgressionTemplate) as QueryMissionUpgradeStructureToLevel)?.StructureInstance;
        var open = empire.Structures.Where(structure => !structure.IsInLockedZone).ToList();
        return Quickest(castle.Requirements.Where(row => !row.areRequirementsMet).Select(row => row.structureManager).OfType<IStructureManager>())
            ?? open.Find(structure => structure.Level == 0 && CanUpgrade(structure))
            ?? open.Find(structure => structure.Instance == wanted && CanUpgrade(structure))
            ?? Quickest(open.Where(structure => structure.Level > 0));
    }

    /// True if the building could be upgraded when the player has enough resources. Missing resources don't matter, since he can get them.
    static bool CanUpgrade(IStructureManager structure) =>
        structure.IsUpgradable && structure.Requirements.All(requirement => requirement.areRequirementsMet || requirement.IsResourceType);

    static IStructureManager? Quickest(IEnumerable<IStructureManager> structures) =>
        structures.Where(CanUpgrade).MinBy(structure => structure.ConfiguredSecondsToNextLevel);
}
