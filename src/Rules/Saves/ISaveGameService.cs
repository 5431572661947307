namespace Game.Saves;

/// The way to save what the player has: all that changes within a frame is written once, beside the game.
public interface ISaveGameService
{
    /// Why nothing is saved, if so. Whoever adds a reason takes it back themselves.
    SaveBlockTracker Blocks { get; }
    bool IsSavingEnabled => Blocks.IsSavingEnabled;

    /// No save waits for the disk.
    bool IsAllWritten { get; }

    void Save(bool forceCloudSave = false);

    /// For changes that belong together.
    SaveGameServiceTransaction BeginTransaction(bool forceCloudSave = false) => new(this, forceCloudSave);

    /// Saves, and ends when the disk has what the player has now. Only then may a server be told, or a note of something owed be deleted.
    Task SaveDurably(bool forceCloudSave = false);

    /// To await before something is shown as won. Unlike SaveDurably it always ends: with false where saving is blocked, or the disk refuses or hangs.
    Task<bool> TrySaveDurably(bool forceCloudSave = false);

    /// The same where what is shown may have been saved long ago: then nothing is written again.
    Task<bool> WhenWritten() => TrySaveDurably();

    /// The game may end at any moment from here on: waits for the disk, but no longer than a player would.
    void AppGoingToBackgroundSave();
}
