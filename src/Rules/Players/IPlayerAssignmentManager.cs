using Game.Characters;

namespace Game.Players;

public interface IPlayerAssignmentManager
{
    /// After each change of who works where, with the world status that it concerns.
    void UpdateAssignmentStatusIfNeeded(CharacterWorldStatus status, bool shouldUpdateImmediately);

    /// Sends the arena's defenders now. False where they didn't arrive.
    Task<bool> UploadDefenseParty() => Task.FromResult(false);
}
