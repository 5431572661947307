using Game.CloudSaves;
using Infrastructure.Waiting;

namespace Game.Saves;

/// Writes the save file directly. To save changes of the player's data, use ISaveGameService.
public interface IDataFileSaver
{
    /// True if there is a save, even an unreadable one. The player then decides whether to start a new game.
    bool HasLocalData { get; }

    /// Describes the newest save since the start of the game. Null before the first one.
    SaveSummary? LatestSummary { get; }

    /// Writes a save. True when it is on the disk.
    bool Save(PlayerSaveData save, bool shouldUpdateVersionAndTimestamp = true);

    /// Must be called before a new game starts, so that the next save doesn't overwrite the current file.
    void PrepareNewGame();

    /// Copies the current save file before its data are migrated to a newer format, so that customer support can still use the old version.
    void BackUpBeforeMigration();

    /// Replaces the save with one that the player or the cloud has chosen. Blocks all further saves, so the game must be restarted. False if the save is from
    /// a newer version.
    bool ReplaceBy(PlayerSaveData save, bool shouldUpdateVersionAndTimestamp = true);

    /// Replaces the save before a player is loaded, so that the game continues with the new one without a restart. False if the save is invalid, comes from a
    /// newer version or couldn't be written.
    bool StartFrom(PlayerSaveData save, bool shouldUpdateVersionAndTimestamp = true);

    /// The newest save for an upload, even if writing it to the disk has failed. Null before the first save, and while one is being compressed.
    SaveFileData? TryGetUploadSnapshot();

    /// The newest save for an upload. Waits while a save is being compressed. Null before the first save.
    async Task<SaveFileData?> GetUploadSnapshot(IFrameScheduler frameScheduler)
    {
        SaveFileData? newest;
        while ((newest = TryGetUploadSnapshot()) == null && LatestSummary != null) await frameScheduler.Next();
        return newest;
    }

    void DeleteSaveAndBackup();
}
