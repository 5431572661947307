using Game.Characters;

namespace Game.Players;

public interface IPlayerAssignmentManager
{
    /// Uploads the arena's defense party if characters with this status are part of it: immediately, or after a delay, so that several changes are uploaded
    /// together. Must be called when such characters were assigned, removed or changed.
    void UpdateAssignmentStatusIfNeeded(CharacterWorldStatus status, bool shouldUpdateImmediately);

    /// Uploads the arena's defense party now. False if that failed.
    Task<bool> UploadDefenseParty() => Task.FromResult(false);
}
