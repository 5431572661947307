using Game.Characters;

namespace Game.Players;

public interface IPlayerAssignmentManager
{
    /// Must be called when characters with this status were assigned, removed or changed. Uploads the arena's defense party if it is concerned.
    void UpdateAssignmentStatusIfNeeded(CharacterWorldStatus status, bool shouldUpdateImmediately);

    /// Uploads the arena's defense party now. False if that failed.
    Task<bool> UploadDefenseParty() => Task.FromResult(false);
}
