using System.Security.Cryptography;
using System.Text;
using Infrastructure.Clocks;
using Infrastructure.Device;
using Infrastructure.Logging;
using Infrastructure.Storage;

namespace Game.Saves.Files;

/// The save files: the newest one, its backup, and the first save of each of the last days. After any crash or power failure, at least one of them can be
/// read.
public sealed class SaveFileStore(IDisk disk, string folder, ITimeProvider timeProvider)
{
    public const string PLAYER_DATA_FILE_NAME = "PlayerSavedData.sdm", PLAYER_MIGRATION_BACKUP_FILE_NAME = "PlayerMigrationBackupData.sdm";

    const int DaysKept = 3, CopiesKept = 3, CopyLifeDays = 30, SpareBytes = 1 << 20;
    readonly Lock gate = new();
    readonly string main = Path.Combine(folder, PLAYER_DATA_FILE_NAME);
    // the checksum of the main file; null if the next save must keep that file aside instead of making it the backup
    string? mainSum;
    bool beginsAnew;                                             // prevents reading the main file from setting mainSum

    string backup => main + ".sdmbak";
    string checksums => main + ".sums";
    string reservedFile => main + ".spare";
    string marker => main + ".marker";

    /// Raised with the name and content of a damaged save file, which is put aside. The content is null if the main save file is missing.
    public event Action<string, byte[]?>? FoundDamaged;

    /// Raised when the main file was replaced by an older save. True if that is a daily copy, which may lack hours of progress; the backup only lacks the
    /// last change.
    public event Action<bool>? Restored;

    /// The number of times that a save file was written since the start of the game.
    public int CompletedWrites { get; private set; }

    public bool HasUnfinishedWrite => disk.Find(folder, PLAYER_DATA_FILE_NAME + ".temp").Count > 0;

    /// True if there are any save files, even unreadable ones. An unfinished first save doesn't count.
    public bool HoldsAnything =>
        disk.Find(folder, PLAYER_DATA_FILE_NAME + "*").Any(file => file != reservedFile && file != checksums && !file.EndsWith(".temp") && disk.Exists(file));

    public void Write(ReadOnlySpan<byte> save)
    {
        lock (gate)
        {
            try { WriteSave(save); }
            catch (IOException) when (disk.Exists(reservedFile))
            {
                disk.Delete(reservedFile);                              // this file reserves space for exactly this case, a full disk
                WriteSave(save);
            }
            WriteDailyBackup(save);
        }
    }

    /// A note about the last save, with which the game checks at the next start whether a newer save was lost. Saving never fails because of it.
    public SaveWriteMarker? Marker
    {
        get => TryRead(marker) is { } text ? SaveWriteMarker.TryParse(Encoding.UTF8.GetString(text)) : null;
        set => Try("SaveWriteMarker write failed", () => disk.Write(marker, Encoding.UTF8.GetBytes($"{value}")));
    }

    /// Returns the newest save that `open` can read. Null if there is none. Damaged files are put aside. Throws if the disk fails, since the files may then
    /// be intact.
    public T? Open<T>(Func<byte[], T?> open) where T : class
    {
        lock (gate)
        {
            ReserveSpace();
            var now = timeProvider.Now;
            var hadMain = disk.Find(folder, PLAYER_DATA_FILE_NAME).Count > 0;
            if (!disk.Exists(main)) FoundDamaged?.Invoke(PLAYER_DATA_FILE_NAME, hadMain ? [] : null);
            foreach (var (path, bytes, isWhole) in ReadAllSaves())
            {
                if (isWhole && open(bytes) is { } save)
                {
                    if (path == main) mainSum = beginsAnew ? null : ChecksumOf(bytes);
                    else Restore(bytes, isDayCopy: path != backup);
                    return save;
                }
                Try("A damaged save stays in its place", () => disk.Rename(path, GetArchivePath(path, "damaged", now)));
                FoundDamaged?.Invoke(Path.GetFileName(path), bytes);
            }
            return null;
        }
    }

    /// All readable save files except the newest one: its backup and the first saves of the last days, the newest first. Doesn't change any files.
    public IReadOnlyList<byte[]> Older()
    {
        lock (gate) return [.. ReadAllSaves().Where(file => file.IsWhole && file.Path != main).Select(file => file.Bytes)];
    }

    /// Checks whether files can be written to the folder of the saves. Result is "Success" or the name of the failure, FreeSpace is in bytes. The test file
    /// always has the same name, so one that is left by a crash is deleted at the next start.
    public (string Result, long FreeSpace, string? Detail) TestWriting()
    {
        const string text = "Test";
        var path = Path.Combine(folder, "write-test.txt");
        var freeSpace = Directory.Exists(folder) ? VududuzAndroidUtils.GetFreeDiskSpace(folder) : -1;
        try
        {
            disk.Write(path, Encoding.UTF8.GetBytes(text));
            if (!disk.Exists(path)) return ("FailedFileNotCreated", freeSpace, null);
            var read = Encoding.UTF8.GetString(disk.Read(path));
            disk.Delete(path);
            return read == text ? ("Success", freeSpace, null) : ("FailedDataMismatch", freeSpace, read);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            VududuzLogger.LogReportedException(e, nameof(SaveFileStore));
            return ("FailedException", -1, e.Message);
        }
    }

    /// The names of the save files without their path, optionally sorted by date, the newest first.
    public IReadOnlyList<string> GetSaveFiles(bool sortByRecentDesc = false) => GetSaveFiles(folder, sortByRecentDesc);

    public static IReadOnlyList<string> GetSaveFiles(string path, bool sortByRecentDesc)
    {
        Disk.CreateFolder(path);
        var files = new DirectoryInfo(path).EnumerateFiles();
        return [.. (sortByRecentDesc ? files.OrderByDescending(file => file.LastWriteTimeUtc) : files).Select(file => file.Name)];
    }

    /// Reads one of the save files. Throws if that fails.
    public byte[] QuickReadFile(string fileName) => disk.Read(Path.Combine(folder, fileName));

    public byte[]? ReadBackup() => TryRead(backup);

    public byte[]? ReadMigrationBackup() => TryRead(Path.Combine(folder, PLAYER_MIGRATION_BACKUP_FILE_NAME));

    public void BackUpBeforeMigration()
    {
        var copy = Path.Combine(folder, PLAYER_MIGRATION_BACKUP_FILE_NAME);
        lock (gate)
        {
            Try("No copy is kept of the save before its migration", () =>
            {
                disk.Write(copy + ".temp", disk.Read(main));
                disk.Rename(copy + ".temp", copy);
            });
        }
    }

    /// Must be called before a new game starts: the next save then keeps the current file under another name.
    public void BackUpCurrentSave()
    {
        lock (gate) (mainSum, beginsAnew) = (null, true);
    }

    /// Replaces the save with one that the player or the cloud has chosen. The current one is put aside and never restored automatically.
    public void Replace(ReadOnlySpan<byte> save)
    {
        lock (gate)
        {
            mainSum = null;
            WriteSave(save);
            disk.Delete(backup);
        }
    }

    /// Deletes all files in the folder of the saves, except for the lock file, which prevents a second process from writing there.
    public void DeleteAll()
    {
        lock (gate)
        {
            foreach (var path in disk.Find(folder, "*").Where(path => !path.EndsWith(FolderLock.FileName))) disk.Delete(path);
            disk.FlushFolder(folder);
            mainSum = null;
        }
    }

    void WriteSave(ReadOnlySpan<byte> save)
    {
        var checksum = ChecksumOf(save);
        disk.Write(main + ".temp", save);
        // written before the save file is replaced, since a save with an unknown checksum counts as damaged
        WriteChecksums(checksum, mainSum ?? (disk.Exists(main) ? ChecksumOf(disk.Read(main)) : null));
        disk.Rename(main + ".temp", main, mainSum != null || !disk.Exists(main) ? backup : GetArchivePath(main, "replaced", timeProvider.Now));
        (mainSum, beginsAnew) = (checksum, false);
        disk.FlushFolder(folder);
        CompletedWrites++;
    }

    /// All saves, the newest first. Each is only read when it is requested. IsWhole is false if the file's checksum shows that it is damaged.
    IEnumerable<(string Path, byte[] Bytes, bool IsWhole)> ReadAllSaves()
    {
        var known = ReadChecksums();
        foreach (var path in ((string[])[main, backup, .. GetDailyBackups()]).Where(disk.Exists))
        {
            var bytes = disk.Read(path);
            var checksum = ChecksumOf(bytes);
            yield return (path, bytes, path == main || path == backup ? known?.Contains(checksum) != false : path.Contains(ShortChecksum(checksum)));
        }
    }

    /// Replaces the main save file by an older save. `isDayCopy` is true if that is one of the copies made each day. If replacing fails because the disk is
    /// full, the player can continue with the older file nevertheless.
    void Restore(byte[] older, bool isDayCopy)
    {
        VududuzLogger.LogReportedError("An older save takes the place of one that cannot be read.");
        Try("The older save has not taken its place", () => WriteSave(older));
        Restored?.Invoke(isDayCopy);
    }

    /// Returns a new name for a file that is put aside. Deletes files that were put aside more than a month ago, except for the most recent ones.
    string GetArchivePath(string path, string reason, DateTime time)
    {
        while (disk.Exists(NameAt(time))) time = time.AddSeconds(1);
        var times = disk.Find(folder, $"{PLAYER_DATA_FILE_NAME}*.{reason}-*").GroupBy(file => file[^15..]).Where(files => files.Key != Stamp(time));
        var lastMonth = Stamp(time.AddDays(-CopyLifeDays));
        var unwanted = times.OrderByDescending(files => files.Key).Skip(CopiesKept - 1).Where(files => string.CompareOrdinal(files.Key, lastMonth) < 0);
        foreach (var file in unwanted.SelectMany(files => files)) disk.Delete(file);
        return NameAt(time);

        string NameAt(DateTime time) => $"{path}.{reason}-{Stamp(time)}";
        static string Stamp(DateTime time) => $"{time:yyyyMMdd-HHmmss}";
    }

    void WriteDailyBackup(ReadOnlySpan<byte> save)
    {
        var today = $"{main}.{timeProvider.Now:yyyy-MM-dd}";
        if (GetDailyBackups().Any(day => day.StartsWith(today))) return;
        try
        {
            disk.Write(today, save);
            disk.Rename(today, $"{today}.{ShortChecksum(ChecksumOf(save))}.day");
            foreach (var old in GetDailyBackups().Skip(DaysKept)) disk.Delete(old);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            VududuzLogger.LogWarning($"No save is kept for today: {e.Message}");
        }
    }

    /// The daily backups of the save file, the newest first. Those with a date in the future come last, since the clock was wrong.
    IReadOnlyList<string> GetDailyBackups()
    {
        var tomorrow = $"{main}.{timeProvider.Now.AddDays(1):yyyy-MM-dd}";
        return [.. disk.Find(folder, PLAYER_DATA_FILE_NAME + ".*.day")
            .OrderBy(day => string.CompareOrdinal(day, tomorrow) >= 0).ThenByDescending(day => day, StringComparer.Ordinal)];
    }

    /// Creates a file that reserves disk space for later saves. It is deleted when the disk is full. Errors are ignored, since the existing saves can still
    /// be loaded.
    void ReserveSpace() => Try("No room is kept for a full disk", () =>
    {
        try { if (!disk.Exists(reservedFile)) disk.Write(reservedFile, new byte[SpareBytes]); }
        catch (IOException) { disk.Delete(reservedFile); }
    });

    /// Writes the file with the checksums of the new and the previous save. It ends with a checksum of its own content, so that damage to it is noticed.
    void WriteChecksums(string checksum, string? present)
    {
        var line = $"{checksum} {present}";
        disk.Write(checksums + ".temp", Encoding.ASCII.GetBytes($"{line} {ShortChecksum(ChecksumOf(Encoding.ASCII.GetBytes(line)))}"));
        disk.Rename(checksums + ".temp", checksums);
    }

    string[]? ReadChecksums()
    {
        if (TryRead(checksums) is not { } bytes) return null;
        var text = Encoding.ASCII.GetString(bytes);
        var end = text.LastIndexOf(' ');
        return end > 0 && text[(end + 1)..] == ShortChecksum(ChecksumOf(Encoding.ASCII.GetBytes(text[..end]))) ? text[..end].Split(' ') : null;
    }

    /// Reads a file that the game doesn't depend on. Null if the file is missing or can't be read.
    byte[]? TryRead(string path)
    {
        byte[]? bytes = null;
        Try($"{Path.GetFileName(path)} cannot be read", () => bytes = disk.Exists(path) ? disk.Read(path) : null);
        return bytes;
    }

    static void Try(string failure, Action work)
    {
        try { work(); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { VududuzLogger.LogWarning($"{failure}: {e.Message}"); }
    }

    static string ChecksumOf(ReadOnlySpan<byte> bytes) => Convert.ToHexString(SHA256.HashData(bytes));
    static string ShortChecksum(string checksum) => checksum[..8];
}
