using Game.Cloud;
using Game.CloudSaves;
using Infrastructure.Clocks;
using Infrastructure.Logging;
using Infrastructure.Versions;

namespace Game.Saves.Files;

public sealed class SaveFileWriter(SaveFolder folder, SavingBlocks blocks, ITimeProvider timeProvider) : IDataFileSaver
{
    readonly Lock gate = new();
    byte[] compressed = [];
    int length;
    long packedCounter, writtenCounter;
    ValuesDump? lastValues;

    public bool HasLocalData => folder.HoldsAnything;

    public bool Save(PlayerSaveData save, bool shouldUpdateVersionAndTimestamp = true) =>
        blocks.IsSavingEnabled && Write(save, shouldUpdateVersionAndTimestamp, folder.Write);

    public bool ReplaceBy(PlayerSaveData save, bool shouldUpdateVersionAndTimestamp = true)
    {
        lock (gate)
        {
            if (save.IsFromNewerVersion() || !Write(save, shouldUpdateVersionAndTimestamp, folder.Replace)) return false;
            blocks.Add(SavingBlock.Replaced);                    // what waits to be written belongs to the other save
            return true;
        }
    }

    public void BeginAnew() => folder.KeepPresent();
    public void KeepBeforeMigration() => folder.KeepBeforeMigration();

    /// What the player has at this moment. Costs the frame a millisecond or two.
    public SaveSnapshot Take(PlayerSaveData save)
    {
        save.version = AppVersion.Text;
        save.build = BuildInfo.BUILD_VERSION;
        save.playerData.lastSaveTime = timeProvider.Now.toTimestamp();
        save.savesCounter++;
        ReportSetback(new(save));
        return new(save);
    }

    /// On any thread. True when the disk has this state or a later one; it may also refuse.
    public bool Write(SaveSnapshot snapshot)
    {
        lock (gate)
        {
            if (blocks.IsFinal) return false;
            if (snapshot.savesCounter > writtenCounter) Write(snapshot, folder.Write);
            return true;
        }
    }

    public SaveCopy? TryGetUploadSnapshot()
    {
        lock (gate) return length == 0 ? null : new(compressed[..length], packedCounter);
    }

    public void DeleteSaveAndBackup()
    {
        lock (gate)
        {
            blocks.Add(SavingBlock.Deleted);
            length = 0;
            folder.DeleteAll();
        }
    }

    /// Progress that goes back is odd, but the server may have ordered it: the save is written all the same.
    void ReportSetback(ValuesDump values)
    {
        if (lastValues is { } before && SaveSyncUtils.CompareSaveDatas(before, values) == MetadataEquality.Older)
            VududuzLogger.LogReportedError($"A save is behind the one before it: {before}, then {values}");
        lastValues = values;
    }

    bool Write(PlayerSaveData save, bool isStamped, FileWork work)
    {
        if (!PlayerSaveData.IsSavedDataValid(save))
        {
            VududuzLogger.LogReportedError("Save: Invalid data");
            return false;
        }
        try
        {
            using var snapshot = isStamped ? Take(save) : new(save);
            lock (gate) Write(snapshot, work);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            VududuzLogger.LogReportedException(e, nameof(Save));
            return false;
        }
    }

    void Write(SaveSnapshot snapshot, FileWork work)
    {
        length = SaveCodec.Compress(snapshot.Record, ref compressed).Length;
        packedCounter = snapshot.savesCounter;
        work(compressed.AsSpan(0, length));
        writtenCounter = snapshot.savesCounter;
        folder.Marker = new(writtenCounter, DateTimeOffset.UtcNow.ToUnixTimeMilliseconds(), BuildInfo.BUILD_VERSION);
    }

    delegate void FileWork(ReadOnlySpan<byte> bytes);
}
