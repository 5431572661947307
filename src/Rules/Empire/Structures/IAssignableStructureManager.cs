using Game.Characters;
using Game.PartySelection;
using Game.Stages;

namespace Game.Empire.Structures;

/// A building to which heroes can be assigned, to work or to defend it.
public interface IAssignableStructureManager : IStructureManager
{
    event Action? OnAssignedTeamChanged;

    IReadOnlyList<ICharacter> AssignedTeam { get; }
    IReadOnlyDictionary<int, ICharacter> TeamByPlace { get; }
    ICharacter? AssignedDragon { get; }
    FullBattleRulesPack AssignmentRulesPack { get; }
    bool IsDragonSlotVisible { get; }
    bool IsDragonSlotUnlocked { get; }
    int AllowedSlots { get; }

    /// The building's level that unlocks this position for a hero. Below 1 if there is no such level.
    int GetLockLevelForSlot(int slotIndex);
    void PopulatePersistedAssignments(List<CharacterAssignment> buffer);
}
