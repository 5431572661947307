/*
 * Loads saves from the file store or from cloud bytes, and reports to analytics why any were
 * rejected. Load passes Open to the store, which uses it to try the bytes of a file; Open and the
 * other loading methods rely on Read, which returns null for an unusable save. While the store
 * works, its events call ReportDamage and the handler for restored backups, which leave their
 * findings in mainDamage and hasTakenDayCopy. Load evaluates the latter afterwards.
 */
using System.Diagnostics.CodeAnalysis;
using Game.Analytics;
using Infrastructure.Device;
using Infrastructure.Logging;

namespace Game.Saves.Files;

public sealed class SaveFileReader : IDataFileLoader
{
    const string LOAD_FAILED_EVENT = "LocalSaveLoadFailed", CloudSource = "cloud_bytes";
    const string FileMissing = "file_missing", WithoutHeroes = "is_valid_failed";

    readonly SaveFileStore fileStore;
    readonly IAnalyticsManager analytics;
    readonly HashSet<(string Reason, string Source)> reportedFailures = [];
    bool hasLoaded, hasTakenDayCopy;
    string? mainDamage;

    public SaveFileReader(SaveFileStore fileStore, IAnalyticsManager analytics)
    {
        (this.fileStore, this.analytics) = (fileStore, analytics);
        // The handler below derives its reason from mainDamage, so the damage of the main file
        // must have been reported before a backup is announced as restored.
        fileStore.FoundDamaged += ReportDamage;
        fileStore.Restored += isDayCopy =>
        {
            hasTakenDayCopy = isDayCopy;
            analytics.ReportBackupSaveRestored(mainDamage switch
            {
                FileMissing => "noLocalFile",
                WithoutHeroes => "localDataInvalid",
                _ => "localFileCorrupt",
            });
        };
    }

    /// <summary>
    /// Tells apart the two cases in which Load returns false: true if the disk refused access,
    /// false if no usable save was found.
    /// </summary>
    public bool DidDiskFail { get; private set; }

    /// <summary>
    /// The lastSaveTime of the restored day copy. If that was 500, loading a save with time 500
    /// again keeps it, while one with time 900 sets it to null.
    /// </summary>
    public long? RestoredBackupTime { get; private set; }

    public bool Load([NotNullWhen(true)] out PlayerSaveData? save)
    {
        (DidDiskFail, hasTakenDayCopy) = (false, false);
        try { save = fileStore.Open(Open); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            VududuzLogger.LogReportedException(e, nameof(Load));
            (save, DidDiskFail) = (null, true);
        }
        if (save == null) return false;
        var time = save.playerData.lastSaveTime;
        // Leaves a note in the device settings, identified by the start time of the restored game,
        // so that it outlasts this process.
        if (hasTakenDayCopy)
        {
            DeviceSettings.Store.SetString(IDataFileLoader.RestoredKingdomSetting, $"{save.playerData.playingStartTime}");
            DeviceSettings.Store.Save();
        }
        RestoredBackupTime = hasTakenDayCopy || RestoredBackupTime == time ? time : null;     // null if a newer save was loaded from the cloud since
        return true;
    }

    /// <summary>
    /// A save is decoded only when the caller reaches it in the sequence, and those that Read
    /// rejects are left out.
    /// </summary>
    public IEnumerable<PlayerSaveData> LoadOlderSaves()
    {
        try { return fileStore.Older().Select(Read).OfType<PlayerSaveData>(); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            VududuzLogger.LogReportedException(e, nameof(LoadOlderSaves));
            return [];
        }
    }

    public bool LoadFromSerializedData(ReadOnlySpan<byte> bytes, [NotNullWhen(true)] out PlayerSaveData? save)
    {
        // A span can't be passed on as an array, which both Read and ReportDamage take.
        var copy = bytes.ToArray();
        save = Read(copy);
        if (save == null) ReportDamage(CloudSource, copy);
        return save != null;
    }

    PlayerSaveData? Open(byte[] bytes)
    {
        if (Read(bytes) is not { } found) return null;
        // Exchange returns the previous value, so only the first valid save runs the launch check,
        // even if two threads load at once.
        if (Interlocked.Exchange(ref hasLoaded, true)) return found;
        SaveLaunchCheck.Report(fileStore, found, Read, analytics);
        return found;
    }

    /// <summary>
    /// Returns null both for bytes that can't be decoded and for a decoded save that isn't valid,
    /// and logs either case.
    /// </summary>
    static PlayerSaveData? Read(byte[] bytes)
    {
        try
        {
            var found = SaveCodec.Decode(bytes);
            if (PlayerSaveData.IsSavedDataValid(found)) return found;
            VududuzLogger.LogReportedError("A save without heroes is left alone.");
        }
        catch (Exception e)                                      // damaged data can cause any exception
        {
            VududuzLogger.LogReportedException(e, nameof(SaveFileReader));
        }
        return null;
    }

    void ReportDamage(string source, byte[]? bytes)
    {
        var (reason, exceptionType) = Diagnose(bytes);
        // Set before the check for repeats, so that a later restore gets the current reason even
        // if this event was already sent.
        if (source == SaveFileStore.PLAYER_DATA_FILE_NAME) mainDamage = reason;
        lock (reportedFailures)
        {
            // The same reason for the same source is sent once per reader; an empty main file
            // found twice gives one event.
            if (!reportedFailures.Add((reason, source))) return;
        }
        analytics.Report(LOAD_FAILED_EVENT, ("reason", reason), ("fileSize", bytes?.LongLength ?? 0), ("source", source), ("exceptionType?", exceptionType));
    }

    /// Determines why a save file was rejected, for analytics. If the file can be decoded and contains heroes, its checksum doesn't match.
    static (string Reason, string? ExceptionType) Diagnose(byte[]? bytes)
    {
        if (bytes is not [_, ..]) return (bytes == null ? FileMissing : "empty_file", null);
        // Tested separately, because Decode would fail for broken compression as well and the two
        // reasons couldn't be told apart.
        if (!SaveCodec.CanUnpack(bytes)) return ("brotli_failed", null);
        try { return (PlayerSaveData.IsSavedDataValid(SaveCodec.Decode(bytes)) ? "checksum_failed" : WithoutHeroes, null); }
        catch (Exception e) { return ("deserialize_threw", e.GetType().Name); }
    }
}
