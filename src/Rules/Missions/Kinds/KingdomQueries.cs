using Game.Characters;
using Game.Empire;
using Game.Empire.Catalogue;
using Game.Empire.Structures;
using Game.Missions.Templates;
using Infrastructure.Localization;

namespace Game.Missions.Kinds;

/// Base class of missions about one building of the kingdom: its level, or the characters assigned to it.
public abstract class StructureQueryMission(MissionDto definition, IEmpireConfigProvider empireConfig) : Mission(definition), IQueryMission
{
    /// The building site in the kingdom that the mission is about. Null if the mission names none, or one that doesn't exist.
    public EmpireStructureInstance? StructureInstance { get; } = definition.structureInstance is { } id ? empireConfig.GetStructureInstance(id) : null;

    public override string SubdivisionId => field ??= $"{StructureInstance?.StructureId}-{FirstTarget}";

    protected override IEnumerable<PlaceholderValue> NameValues =>
        StructureInstance is { } structureInstance ? [.. base.NameValues, ("name", structureInstance.GetLocalizedName())] : base.NameValues;

    public abstract int QueryCondition();
}

public sealed class QueryMissionUpgradeStructureToLevel(MissionDto definition, IEmpireConfigProvider places, IEmpireManager empire)
    : StructureQueryMission(definition, places)
{
    public override bool ShouldShowProgress => false;

    public override int QueryCondition() => StructureInstance is { } structureInstance ? empire.GetStructureData(structureInstance).level : 0;
}

/// Requires a certain total power of the characters assigned to a building.
public sealed class QueryMissionAssignPartyOfPowerInStructure(MissionDto definition, IEmpireConfigProvider empireConfig,
    IEmpireStructureAssignmentsManager workers)
    : StructureQueryMission(definition, empireConfig)
{
    public override int QueryCondition() =>
        StructureInstance is { } structureInstance ? workers.GetHeroes(structureInstance.StructureId).Sum(hero => hero.Power)
            + (workers.GetDragon(structureInstance.StructureId)?.Power ?? 0) : 0;
}
