using System.Security.Cryptography;
using System.Text;
using Infrastructure.Clocks;
using Infrastructure.Logging;
using Infrastructure.Storage;

namespace Game.Saves.Files;

/// The files of the save: the newest, the one before it, and the first of each of the last days.
/// Whatever happens to the machine, one of them can be read.
public sealed class SaveFolder(IDisk disk, string folder, ITimeProvider timeProvider)
{
    public const string PLAYER_DATA_FILE_NAME = "PlayerSavedData.sdm";

    const int DaysKept = 3, AsideKept = 3, SpareBytes = 1 << 20;
    readonly Lock gate = new();
    readonly string main = Path.Combine(folder, PLAYER_DATA_FILE_NAME);
    string? mainSum;                                             // null: the next save doesn't follow from the main file

    string backup => main + ".sdmbak";
    string sums => main + ".sums";
    string spare => main + ".spare";
    string marker => main + ".marker";

    /// Also true when nothing of it can be read.
    public bool HoldsAnything => disk.Find(folder, PLAYER_DATA_FILE_NAME + "*").Any(file => file != spare && disk.Exists(file));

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
        get => disk.Exists(marker) ? SaveWriteMarker.TryParse(Encoding.UTF8.GetString(disk.Read(marker))) : null;
        set
        {
            try { disk.Write(marker, Encoding.UTF8.GetBytes($"{value}")); }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException) { VududuzLogger.LogWarning($"SaveWriteMarker write failed: {e.Message}"); }
        }
    }

    /// The newest save that opens. Damaged ones are put aside; a disk that doesn't answer is an exception, and no damage.
    public T? Open<T>(Func<byte[], T?> open) where T : class
    {
        lock (gate)
        {
            Reserve();
            var known = ReadSums();
            if (TryOpen(main, sum => known?.Contains(sum) != false, open) is { } newest)
            {
                mainSum = SumOf(newest.Bytes);
                return newest.Save;
            }
            var older = TryOpen(backup, sum => known?.Contains(sum) != false, open)
                ?? Days().Select(day => TryOpen(day, sum => day.Contains(ShortSum(sum)), open)).FirstOrDefault(found => found != null);
            if (older is not { } found) return null;
            VududuzLogger.LogReportedError("An older save takes the place of one that cannot be read.");
            Exchange(found.Bytes);
            return found.Save;
        }
    }

    /// Whatever comes next doesn't follow from the present save, which is put aside.
    public void KeepPresent()
    {
        lock (gate) mainSum = null;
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
            disk.KeepNames(folder);
            mainSum = null;
        }
    }

    void Exchange(ReadOnlySpan<byte> save)
    {
        var sum = SumOf(save);
        disk.Write(main + ".temp", save);
        WriteSums(sum, mainSum ?? (disk.Exists(main) ? SumOf(disk.Read(main)) : null));     // before the exchange: a save whose sum isn't named counts as damaged
        disk.Rename(main + ".temp", main, mainSum != null || !disk.Exists(main) ? backup : Aside(main, "replaced"));
        mainSum = sum;
        disk.KeepNames(folder);
    }

    (T Save, byte[] Bytes)? TryOpen<T>(string path, Func<string, bool> isKnown, Func<byte[], T?> open) where T : class
    {
        if (!disk.Exists(path)) return null;
        var bytes = disk.Read(path);
        if (isKnown(SumOf(bytes)) && open(bytes) is { } save) return (save, bytes);
        disk.Rename(path, Aside(path, "damaged"));
        return null;
    }

    /// A name for a file that the game has no use for, but perhaps its player. Makes room among its like.
    string Aside(string path, string why)
    {
        foreach (var old in disk.Find(folder, $"{PLAYER_DATA_FILE_NAME}*.{why}-*").OrderByDescending(file => file[^15..]).Skip(AsideKept - 1)) disk.Delete(old);
        return $"{path}.{why}-{timeProvider.Now:yyyyMMdd-HHmmss}";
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
        catch (IOException e)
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

    void Reserve()
    {
        try { if (!disk.Exists(spare)) disk.Write(spare, new byte[SpareBytes]); }
        catch (IOException) { disk.Delete(spare); }
    }

    /// The new save, the one that it replaces, and a sum over both, since this file can be damaged as well.
    void WriteSums(string sum, string? present)
    {
        var line = $"{sum} {present}";
        disk.Write(sums + ".temp", Encoding.ASCII.GetBytes($"{line} {ShortSum(SumOf(Encoding.ASCII.GetBytes(line)))}"));
        disk.Rename(sums + ".temp", sums);
    }

    string[]? ReadSums()
    {
        if (!disk.Exists(sums)) return null;
        var text = Encoding.ASCII.GetString(disk.Read(sums));
        var end = text.LastIndexOf(' ');
        return end > 0 && text[(end + 1)..] == ShortSum(SumOf(Encoding.ASCII.GetBytes(text[..end]))) ? text[..end].Split(' ') : null;
    }

    static string SumOf(ReadOnlySpan<byte> bytes) => Convert.ToHexString(SHA256.HashData(bytes));
    static string ShortSum(string sum) => sum[..8];
}
