using Game.CloudSaves;
using Infrastructure.Clocks;
using Infrastructure.Logging;
using Infrastructure.Versions;

namespace Game.Saves.Files;

public sealed class SaveFileWriter(SaveFileStore fileStore, SaveBlockReasonTracker blocks, ITimeProvider timeProvider) : IDataFileSaver
{
    readonly Lock gate = new(), compressionLock = new();                  // separate locks, so that uploads never wait for the disk
    byte[] compressed = [];
    int length;
    long writtenCounter;
    SaveSummary? packed;
    ValuesDump? lastValues;

    public bool HasLocalData => fileStore.HoldsAnything;
    public SaveSummary? LatestSummary { get; private set; }

    public bool Save(PlayerSaveData save, bool shouldUpdateVersionAndTimestamp = true) =>
        blocks.IsSavingEnabled && Write(save, shouldUpdateVersionAndTimestamp, isOwn: true);

    public bool ReplaceBy(PlayerSaveData save, bool shouldUpdateVersionAndTimestamp = true)
    {
        lock (gate)
        {
            if (!StartFrom(save, shouldUpdateVersionAndTimestamp)) return false;
            blocks.Add(SaveBlockReason.Replaced);                    // cancels pending saves, which belong to the replaced game
            return true;
        }
    }

    public bool StartFrom(PlayerSaveData save, bool shouldUpdateVersionAndTimestamp = true)
    {
        if (save.IsFromNewerVersion() || blocks.IsFinal) return false;
        lastValues = null;
        return Write(save, shouldUpdateVersionAndTimestamp, isOwn: false);
    }

    public void PrepareNewGame()
    {
        lock (gate)
        {
            (writtenCounter, lastValues) = (0, null);            // the save of the previous game may have a higher counter
            fileStore.BackUpCurrentSave();
        }
    }

    public void BackUpBeforeMigration() => fileStore.BackUpBeforeMigration();

    /// Copies the current state of the player. Takes a millisecond or two.
    public SaveSnapshot TakeSnapshot(PlayerSaveData save)
    {
        save.playerData.lastSaveTime = timeProvider.Now.toTimestamp();
        return Stamp(save);
    }

    /// Writes a state of the player to the disk. True if this state or a newer one is there afterwards. Throws if the disk fails. Can be called on any
    /// thread.
    public bool Write(SaveSnapshot snapshot)
    {
        lock (gate)
        {
            if (blocks.IsFinal) return false;
            if (snapshot.savesCounter > writtenCounter) Write(snapshot, isOwn: true);
            return true;
        }
    }

    public SaveFileData? TryGetUploadSnapshot()
    {
        if (!compressionLock.TryEnter()) return null;
        try { return packed is { } summary ? new(compressed[..length], summary) : null; }
        finally { compressionLock.Exit(); }
    }

    public void DeleteSaveAndBackup()
    {
        lock (gate)
        {
            blocks.Add(SaveBlockReason.Deleted);
            lock (compressionLock) LatestSummary = packed = null;
            fileStore.DeleteAll();
        }
    }

    /// Updates the version and the counter of a save, but not its time, since the welcome back reward depends on that.
    SaveSnapshot Stamp(PlayerSaveData save)
    {
        save.version = $"{AppVersion.Exact}";
        save.build = BuildInfo.BUILD_VERSION;
        save.savesCounter++;
        ReportSetback(new(save));
        return new(save);
    }

    /// Logs an error if a save contains less progress than the previous one. The save is written nevertheless, since the server may have requested an older
    /// state.
    void ReportSetback(ValuesDump values)
    {
        if (lastValues is { } before && SaveSyncUtils.CompareSaveDatas(before, values) == MetadataEquality.Older)
            VududuzLogger.LogReportedError($"A save is behind the one before it: {before}, then {values}");
        lastValues = values;
    }

    bool Write(PlayerSaveData save, bool isStamped, bool isOwn)
    {
        if (!PlayerSaveData.IsSavedDataValid(save))
        {
            VududuzLogger.LogReportedError("Save: Invalid data");
            return false;
        }
        try
        {
            using var snapshot = !isStamped ? new(save) : isOwn ? TakeSnapshot(save) : Stamp(save);
            lock (gate) Write(snapshot, isOwn);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            VududuzLogger.LogReportedException(e, nameof(Save));
            return false;
        }
    }

    /// Writes a save to the disk. isOwn is false if it replaces the game's own save, for example by one from the cloud. Such a save isn't offered to the
    /// cloud, since writing it can fail, and the game then continues with its own one.
    void Write(SaveSnapshot snapshot, bool isOwn)
    {
        if (isOwn)
        {
            lock (compressionLock)
            {
                length = SaveCodec.Compress(snapshot.Record, ref compressed).Length;
                LatestSummary = packed = snapshot.Summary;
            }
            fileStore.Write(compressed.AsSpan(0, length));
        }
        else
        {
            byte[] buffer = [];
            fileStore.Replace(SaveCodec.Compress(snapshot.Record, ref buffer));
        }
        writtenCounter = snapshot.savesCounter;
        fileStore.Marker = new(writtenCounter, DateTimeOffset.UtcNow.ToUnixTimeMilliseconds(), BuildInfo.BUILD_VERSION);
    }
}
