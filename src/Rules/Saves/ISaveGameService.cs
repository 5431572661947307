namespace Game.Saves;

/// Saves the player's data. All changes within a frame are combined and written once in the background.
public interface ISaveGameService
{
    /// The reasons why saving is currently blocked. Each must be removed by the code that has added it.
    SaveBlockReasonTracker Blocks { get; }
    bool IsSavingEnabled => Blocks.IsSavingEnabled;

    /// True if no save is waiting to be written.
    bool IsAllWritten { get; }

    void Save(bool forceCloudSave = false);

    /// Saves when the returned transaction is disposed, even after an exception.
    SaveGameServiceTransaction BeginTransaction(bool forceCloudSave = false) => new(this, forceCloudSave);

    /// Saves and completes when the current state is on the disk. Await it before telling a server about the change, or before deleting the record of a
    /// reward that must still be given.
    Task SaveDurably(bool forceCloudSave = false);

    /// Saves. Completes with true when the current state is on the disk, or with false if saving is blocked or the disk fails. Await it before showing a
    /// reward.
    Task<bool> TrySaveDurably(bool forceCloudSave = false);

    /// Completes with true when everything is on the disk, or with false if saving is blocked or the disk fails. Only saves again if something isn't written
    /// yet.
    Task<bool> WhenWritten() => TrySaveDurably();

    /// Saves and waits a few seconds for the disk, since the game may be closed at any moment.
    void AppGoingToBackgroundSave();
}
