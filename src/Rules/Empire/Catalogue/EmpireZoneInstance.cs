namespace Game.Empire.Catalogue;

/// A quarter of the kingdom.
public sealed class EmpireZoneInstance(string zoneId, IReadOnlyList<EmpireStructureInstance> structures)
{
    public string ZoneId => zoneId;
    public IReadOnlyList<EmpireStructureInstance> Structures => structures;
}
