using System.Security.Cryptography;
using System.Text;
using Infrastructure.Clocks;
using Infrastructure.Device;
using Infrastructure.Logging;
using Infrastructure.Storage;

namespace Game.Saves.Files;

/// The files of the save: the newest, the one before it, and the first of each of the last days.
/// Whatever happens to the machine, one of them can be read.
public sealed class SaveFolder(IDisk disk, string folder, ITimeProvider timeProvider)
{
    public const string PLAYER_DATA_FILE_NAME = "PlayerSavedData.sdm", PLAYER_MIGRATION_BACKUP_FILE_NAME = "PlayerMigrationBackupData.sdm";

    const int DaysKept = 3, AsideKept = 3, DaysAside = 30, SpareBytes = 1 << 20;
    readonly Lock gate = new();
    readonly string main = Path.Combine(folder, PLAYER_DATA_FILE_NAME);
    string? mainSum;                                             // of the main file; null: the next save puts that aside, instead of making it the backup
    bool beginsAnew;                                             // mainSum stays null, even if somebody reads the main file meanwhile

    string backup => main + ".sdmbak";
    string sums => main + ".sums";
    string spare => main + ".spare";
    string marker => main + ".marker";

    /// The name and the bytes of a file that is put aside. No bytes: the main file is missing.
    public event Action<string, byte[]?>? FoundDamaged;

    /// An older save has taken the place of the main file. True: the copy of a day, which may lack hours of play; the backup lacks one deed at most.
    public event Action<bool>? Restored;

    /// Of this run.
    public int CompletedWrites { get; private set; }

    public bool HasUnfinishedWrite => disk.Find(folder, PLAYER_DATA_FILE_NAME + ".temp").Count > 0;

    /// Also true when nothing of it can be read. A first save that never took its place is none.
    public bool HoldsAnything =>
        disk.Find(folder, PLAYER_DATA_FILE_NAME + "*").Any(file => file != spare && file != sums && !file.EndsWith(".temp") && disk.Exists(file));

    public void Write(ReadOnlySpan<byte> save)
    {
        lock (gate)
        {
            try { Exchange(save); }
            catch (IOException) when (disk.Exists(spare))
            {
                disk.Delete(spare);                              // kept for the day when the disk is full
                Exchange(save);
            }
            KeepForTheDay(save);
        }
    }

    /// A note for the next start. No save fails because of it.
    public SaveWriteMarker? Marker
    {
        get => TryRead(marker) is { } text ? SaveWriteMarker.TryParse(Encoding.UTF8.GetString(text)) : null;
        set => Try("SaveWriteMarker write failed", () => disk.Write(marker, Encoding.UTF8.GetBytes($"{value}")));
    }

    /// The newest save that opens. Damaged ones are put aside; a disk that doesn't answer is an exception, and no damage.
    public T? Open<T>(Func<byte[], T?> open) where T : class
    {
        lock (gate)
        {
            Reserve();
            var now = timeProvider.Now;
            var hadMain = disk.Find(folder, PLAYER_DATA_FILE_NAME).Count > 0;
            if (!disk.Exists(main)) FoundDamaged?.Invoke(PLAYER_DATA_FILE_NAME, hadMain ? [] : null);
            foreach (var (path, bytes, isWhole) in Generations())
            {
                if (isWhole && open(bytes) is { } save)
                {
                    if (path == main) mainSum = beginsAnew ? null : SumOf(bytes);
                    else Restore(bytes, isDayCopy: path != backup);
                    return save;
                }
                Try("A damaged save stays in its place", () => disk.Rename(path, Aside(path, "damaged", now)));
                FoundDamaged?.Invoke(Path.GetFileName(path), bytes);
            }
            return null;
        }
    }

    /// The saves before the present one, the newest first. Nothing is moved.
    public IReadOnlyList<byte[]> Older()
    {
        lock (gate) return [.. Generations().Where(file => file.IsWhole && file.Path != main).Select(file => file.Bytes)];
    }

    /// Tries whether the folder takes a file. Always the same name: what a sudden end leaves behind goes at the next start.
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
            VududuzLogger.LogReportedException(e, nameof(SaveFolder));
            return ("FailedException", -1, e.Message);
        }
    }

    /// Names without the folder, as the file system lists them or the last written first.
    public IReadOnlyList<string> GetSaveFiles(bool sortByRecentDesc = false) => GetSaveFiles(folder, sortByRecentDesc);

    public static IReadOnlyList<string> GetSaveFiles(string path, bool sortByRecentDesc)
    {
        Disk.CreateFolder(path);
        var files = new DirectoryInfo(path).EnumerateFiles();
        return [.. (sortByRecentDesc ? files.OrderByDescending(file => file.LastWriteTimeUtc) : files).Select(file => file.Name)];
    }

    /// One of those files. Whatever keeps it from being read reaches the caller.
    public byte[] QuickReadFile(string fileName) => disk.Read(Path.Combine(folder, fileName));

    public byte[]? ReadBackup() => TryRead(backup);

    public byte[]? ReadKeptBeforeMigration() => TryRead(Path.Combine(folder, PLAYER_MIGRATION_BACKUP_FILE_NAME));

    public void KeepBeforeMigration()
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

    /// The next save belongs to another game, so the present one is put aside when it comes.
    public void BackUpCurrentSave()
    {
        lock (gate) (mainSum, beginsAnew) = (null, true);
    }

    /// For a save from elsewhere that the player or the cloud has chosen. The present one is put aside and doesn't come back by itself.
    public void Replace(ReadOnlySpan<byte> save)
    {
        lock (gate)
        {
            mainSum = null;
            Exchange(save);
            disk.Delete(backup);
        }
    }

    /// All that the game has ever written here.
    public void DeleteAll()
    {
        lock (gate)
        {
            foreach (var path in disk.Find(folder, "*").Where(path => !path.EndsWith(FolderLock.FileName))) disk.Delete(path);
            disk.FlushFolder(folder);
            mainSum = null;
        }
    }

    void Exchange(ReadOnlySpan<byte> save)
    {
        var sum = SumOf(save);
        disk.Write(main + ".temp", save);
        // before the exchange: a save whose sum isn't named counts as damaged
        WriteSums(sum, mainSum ?? (disk.Exists(main) ? SumOf(disk.Read(main)) : null));
        disk.Rename(main + ".temp", main, mainSum != null || !disk.Exists(main) ? backup : Aside(main, "replaced", timeProvider.Now));
        (mainSum, beginsAnew) = (sum, false);
        disk.FlushFolder(folder);
        CompletedWrites++;
    }

    /// The newest first, each read only when it is asked for.
    IEnumerable<(string Path, byte[] Bytes, bool IsWhole)> Generations()
    {
        var known = ReadSums();
        foreach (var path in ((string[])[main, backup, .. Days()]).Where(disk.Exists))
        {
            var bytes = disk.Read(path);
            var sum = SumOf(bytes);
            yield return (path, bytes, path == main || path == backup ? known?.Contains(sum) != false : path.Contains(ShortSum(sum)));
        }
    }

    /// A full disk keeps nobody from playing on: the older file stays where it is.
    void Restore(byte[] older, bool isDayCopy)
    {
        VududuzLogger.LogReportedError("An older save takes the place of one that cannot be read.");
        Try("The older save has not taken its place", () => Exchange(older));
        Restored?.Invoke(isDayCopy);
    }

    /// A name for a file that the game has no use for, but perhaps its player. What was put aside at one time stays together:
    /// for a month, and the last few times for longer.
    string Aside(string path, string why, DateTime time)
    {
        while (disk.Exists(NameAt(time))) time = time.AddSeconds(1);
        var times = disk.Find(folder, $"{PLAYER_DATA_FILE_NAME}*.{why}-*").GroupBy(file => file[^15..]).Where(files => files.Key != Stamp(time));
        var lastMonth = Stamp(time.AddDays(-DaysAside));
        var unwanted = times.OrderByDescending(files => files.Key).Skip(AsideKept - 1).Where(files => string.CompareOrdinal(files.Key, lastMonth) < 0);
        foreach (var file in unwanted.SelectMany(files => files)) disk.Delete(file);
        return NameAt(time);

        string NameAt(DateTime time) => $"{path}.{why}-{Stamp(time)}";
        static string Stamp(DateTime time) => $"{time:yyyyMMdd-HHmmss}";
    }

    void KeepForTheDay(ReadOnlySpan<byte> save)
    {
        var today = $"{main}.{timeProvider.Now:yyyy-MM-dd}";
        if (Days().Any(day => day.StartsWith(today))) return;
        try
        {
            disk.Write(today, save);
            disk.Rename(today, $"{today}.{ShortSum(SumOf(save))}.day");
            foreach (var old in Days().Skip(DaysKept)) disk.Delete(old);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            VududuzLogger.LogWarning($"No save is kept for today: {e.Message}");
        }
    }

    /// The newest first. Days that the clock hasn't reached yet count as the oldest.
    IReadOnlyList<string> Days()
    {
        var tomorrow = $"{main}.{timeProvider.Now.AddDays(1):yyyy-MM-dd}";
        return [.. disk.Find(folder, PLAYER_DATA_FILE_NAME + ".*.day")
            .OrderBy(day => string.CompareOrdinal(day, tomorrow) >= 0).ThenByDescending(day => day, StringComparer.Ordinal)];
    }

    /// Makes room for a day when the disk is full. A folder in which that fails can still be read.
    void Reserve() => Try("No room is kept for a full disk", () =>
    {
        try { if (!disk.Exists(spare)) disk.Write(spare, new byte[SpareBytes]); }
        catch (IOException) { disk.Delete(spare); }
    });

    /// The new save, the one that it replaces, and a sum over both, since this file can be damaged as well.
    void WriteSums(string sum, string? present)
    {
        var line = $"{sum} {present}";
        disk.Write(sums + ".temp", Encoding.ASCII.GetBytes($"{line} {ShortSum(SumOf(Encoding.ASCII.GetBytes(line)))}"));
        disk.Rename(sums + ".temp", sums);
    }

    string[]? ReadSums()
    {
        if (TryRead(sums) is not { } bytes) return null;
        var text = Encoding.ASCII.GetString(bytes);
        var end = text.LastIndexOf(' ');
        return end > 0 && text[(end + 1)..] == ShortSum(SumOf(Encoding.ASCII.GetBytes(text[..end]))) ? text[..end].Split(' ') : null;
    }

    /// For what only stands beside the save: the game can do without.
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

    static string SumOf(ReadOnlySpan<byte> bytes) => Convert.ToHexString(SHA256.HashData(bytes));
    static string ShortSum(string sum) => sum[..8];
}
