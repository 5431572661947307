using Game.Characters;
using Game.PartySelection;
using Game.Stages;

namespace Game.Empire.Structures;

/// A building in which heroes work or stand guard.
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

    /// The level that opens this place. Below 1 if no level does.
    int GetLockLevelForSlot(int slotIndex);
    void PopulatePersistedAssignments(List<CharacterAssignment> buffer);
}
