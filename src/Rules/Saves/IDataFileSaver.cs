using Game.CloudSaves;
using Infrastructure.Waiting;

namespace Game.Saves;

/// The save on the disk. Who changes the player's state saves through ISaveGameService instead.
public interface IDataFileSaver
{
    /// Also true when nothing of it can be read: then the player decides whether a new game begins.
    bool HasLocalData { get; }

    /// Of the newest save of this run.
    SaveSummary? LatestSummary { get; }

    /// On the disk when it returns true.
    bool Save(PlayerSaveData save, bool shouldUpdateVersionAndTimestamp = true);

    /// The next save belongs to another game: the present one stays beside it.
    void PrepareNewGame();

    /// A copy of the present file, for the support.
    void KeepBeforeMigration();

    /// For the save that the player or the cloud has chosen, unless a newer program wrote it. Nothing else is written in this run: the game has to start again.
    bool ReplaceBy(PlayerSaveData save, bool shouldUpdateVersionAndTimestamp = true);

    /// As ReplaceBy, but before there is a player: the game goes on with this save.
    bool StartFrom(PlayerSaveData save, bool shouldUpdateVersionAndTimestamp = true);

    /// The newest save as it goes to the cloud, even when the disk is full. Null before the first, and while the next is being packed.
    SaveCopy? TryGetUploadSnapshot();

    /// As TryGetUploadSnapshot, for callers who get no second chance: waits while the next save is being packed. Null before the first.
    async Task<SaveCopy?> GetUploadSnapshot(IFrameScheduler frames)
    {
        SaveCopy? newest;
        while ((newest = TryGetUploadSnapshot()) == null && LatestSummary != null) await frames.Next();
        return newest;
    }

    void DeleteSaveAndBackup();
}
