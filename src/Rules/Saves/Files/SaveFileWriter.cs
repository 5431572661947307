using Game.CloudSaves;
using Infrastructure.Clocks;
using Infrastructure.Logging;
using Infrastructure.Versions;

namespace Game.Saves.Files;

public sealed class SaveFileWriter(SaveFolder folder, SaveBlockTracker blocks, ITimeProvider timeProvider) : IDataFileSaver
{
    readonly Lock gate = new(), packing = new();                  // an upload never waits for the disk
    byte[] compressed = [];
    int length;
    long writtenCounter;
    SaveSummary? packed;
    ValuesDump? lastValues;

    public bool HasLocalData => folder.HoldsAnything;
    public SaveSummary? LatestSummary { get; private set; }

    public bool Save(PlayerSaveData save, bool shouldUpdateVersionAndTimestamp = true) =>
        blocks.IsSavingEnabled && Write(save, shouldUpdateVersionAndTimestamp, isOwn: true);

    public bool ReplaceBy(PlayerSaveData save, bool shouldUpdateVersionAndTimestamp = true)
    {
        lock (gate)
        {
            if (!StartFrom(save, shouldUpdateVersionAndTimestamp)) return false;
            blocks.Add(SaveBlockReason.Replaced);                    // saves that wait to be written belong to the replaced one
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
            (writtenCounter, lastValues) = (0, null);            // the game before may have been saved more often
            folder.BackUpCurrentSave();
        }
    }

    public void KeepBeforeMigration() => folder.KeepBeforeMigration();

    /// What the player has at this moment. Costs the frame a millisecond or two.
    public SaveSnapshot Take(PlayerSaveData save)
    {
        save.playerData.lastSaveTime = timeProvider.Now.toTimestamp();
        return Stamp(save);
    }

    /// On any thread. True when the disk has this state or a later one; it may also refuse.
    public bool Write(SaveSnapshot snapshot)
    {
        lock (gate)
        {
            if (blocks.IsFinal) return false;
            if (snapshot.savesCounter > writtenCounter) Write(snapshot, isOwn: true);
            return true;
        }
    }

    public SaveCopy? TryGetUploadSnapshot()
    {
        if (!packing.TryEnter()) return null;
        try { return packed is { } summary ? new(compressed[..length], summary) : null; }
        finally { packing.Exit(); }
    }

    public void DeleteSaveAndBackup()
    {
        lock (gate)
        {
            blocks.Add(SaveBlockReason.Deleted);
            lock (packing) LatestSummary = packed = null;
            folder.DeleteAll();
        }
    }

    /// A save from elsewhere keeps the time of its last visit: by that the player is welcomed back.
    SaveSnapshot Stamp(PlayerSaveData save)
    {
        save.version = $"{AppVersion.Exact}";
        save.build = BuildInfo.BUILD_VERSION;
        save.savesCounter++;
        ReportSetback(new(save));
        return new(save);
    }

    /// Progress that goes back is odd, but the server may have ordered it: the save is written all the same.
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
            using var snapshot = !isStamped ? new(save) : isOwn ? Take(save) : Stamp(save);
            lock (gate) Write(snapshot, isOwn);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            VududuzLogger.LogReportedException(e, nameof(Save));
            return false;
        }
    }

    /// A save from elsewhere is not offered to the cloud: the disk may refuse it, and the game go on with its own.
    void Write(SaveSnapshot snapshot, bool isOwn)
    {
        if (isOwn)
        {
            lock (packing)
            {
                length = SaveCodec.Compress(snapshot.Record, ref compressed).Length;
                LatestSummary = packed = snapshot.Summary;
            }
            folder.Write(compressed.AsSpan(0, length));
        }
        else
        {
            byte[] foreign = [];
            folder.Replace(SaveCodec.Compress(snapshot.Record, ref foreign));
        }
        writtenCounter = snapshot.savesCounter;
        folder.Marker = new(writtenCounter, DateTimeOffset.UtcNow.ToUnixTimeMilliseconds(), BuildInfo.BUILD_VERSION);
    }
}
