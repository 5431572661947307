namespace Game.Empire.Structures;

/// A tower that can be defended.
public interface ITowerStructureManager : IAssignableStructureManager
{
    int WarMachinePower { get; }
    int AssignedPartyPartyPower { get; }
}
