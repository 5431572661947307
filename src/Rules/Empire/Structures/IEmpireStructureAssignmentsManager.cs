using Game.Characters;
using Game.PartySelection;

namespace Game.Empire.Structures;

/// Provides the heroes assigned to each building. They are saved as a party under the building's key.
public interface IEmpireStructureAssignmentsManager
{
    IReadOnlyList<ICharacter> GetHeroes(string structureId);
    ICharacter? GetDragon(string structureId);
    void PopulatePersistedAssignments(string structureId, List<CharacterAssignment> assignmentsBuffer);
}
