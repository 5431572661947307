/*
 * Gives access to the three workshops as a list, by building type, or by the display name of a
 * job. It holds the injected managers themselves, so callers share their state.
 */
using Game.Empire;
using Game.Workshops.DragonPit;
using Game.Workshops.Forge;
using Game.Workshops.RecruitCenter;

namespace Game.Workshops;

public sealed class WorkshopRegistry(ForgeManager forge, RecruitCenterManager recruits, DragonPitManager pit) : IWorkshopJobNames
{
    public IReadOnlyList<Workshop> All { get; } = [recruits, forge, pit];

    public Workshop Of(EmpireStructureType building) => building switch
    {
        EmpireStructureType.Forge => forge,
        EmpireStructureType.RecruitmentCenter => recruits,
        EmpireStructureType.DragonPit => pit,
        _ => throw new ArgumentOutOfRangeException(nameof(building), building, "There is no workshop in this house."),
    };

    /// <summary>
    /// Null if ConfigOf finds nothing for this level, so callers must handle a missing name.
    /// </summary>
    public string? RecruitmentJob(int level) => recruits.ConfigOf(level)?.DisplayName;
    public string? DragonPitJob(int level) => pit.ConfigOf(level)?.DisplayName;
}
