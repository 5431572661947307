namespace Game.Empire.Catalogue;

/// A zone of the kingdom with its building sites.
public sealed class EmpireZoneInstance(string zoneId, IReadOnlyList<EmpireStructureInstance> structures)
{
    public string ZoneId => zoneId;
    public IReadOnlyList<EmpireStructureInstance> Structures => structures;
}
