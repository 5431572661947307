using Game.Characters;
using Game.PartySelection;

namespace Game.Empire.Structures;

/// Who works in which building: the saved party under the building's key.
public interface IEmpireStructureAssignmentsManager
{
    IReadOnlyList<ICharacter> GetHeroes(string structureId);
    ICharacter? GetDragon(string structureId);
    void PopulatePersistedAssignments(string structureId, List<CharacterAssignment> assignmentsBuffer);
}
