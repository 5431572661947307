using Game.Characters;

namespace Game.Players;

public interface IPlayerAssignmentManager
{
    /// After each change of who works where, with the world status that it concerns.
    void UpdateAssignmentStatusIfNeeded(CharacterWorldStatus status, bool shouldUpdateImmediately);
}
