using Game.Characters;
using Game.Empire;
using Game.Empire.Catalogue;
using Game.Empire.Structures;
using Game.Missions.Templates;
using Infrastructure.Localization;

namespace Game.Missions.Kinds;

/// Base class of missions about one building of the kingdom: its level, or the characters assigned to it.
public abstract class StructureQueryMission(MissionDto definition, IEmpireConfigProvider places) : Mission(definition), IQueryMission
{
    /// The building site in the kingdom that the mission is about. Null if the mission names none, or one that doesn't exist.
    public EmpireStructureInstance? StructureInstance { get; } = definition.structureInstance is { } id ? places.GetStructureInstance(id) : null;

    public override string SubdivisionId => field ??= $"{StructureInstance?.StructureId}-{FirstTarget}";

    protected override IEnumerable<PlaceholderValue> NameValues =>
        StructureInstance is { } place ? [.. base.NameValues, ("name", place.GetLocalizedName())] : base.NameValues;

    public abstract int QueryCondition();
}

public sealed class QueryMissionUpgradeStructureToLevel(MissionDto definition, IEmpireConfigProvider places, IEmpireManager kingdom)
    : StructureQueryMission(definition, places)
{
    public override bool ShouldShowProgress => false;

    public override int QueryCondition() => StructureInstance is { } place ? kingdom.GetStructureData(place).level : 0;
}

/// Requires a certain total power of the characters assigned to a building.
public sealed class QueryMissionAssignPartyOfPowerInStructure(MissionDto definition, IEmpireConfigProvider places, IEmpireStructureAssignmentsManager workers)
    : StructureQueryMission(definition, places)
{
    public override int QueryCondition() =>
        StructureInstance is { } place ? workers.GetHeroes(place.StructureId).Sum(hero => hero.Power) + (workers.GetDragon(place.StructureId)?.Power ?? 0) : 0;
}
