using System.Globalization;
using Infrastructure.Clocks;
using Infrastructure.Logging;
using Infrastructure.Storage;

namespace Game.Analytics;

/// The files of the analytics log. A day's newest file is named by its date, full ones have an additional number. Written on a worker thread; the oldest are
/// deleted when the limit is reached.
public sealed class AnalyticsLogStore(string path, ITimeProvider clock)
{
    const int DaysKept = 14, MaxBytes = 20 << 20, FullFile = 2 << 20, ManyBytes = 64 << 10, MaxWaiting = 8 << 20;
    const string Dated = "yyyy-MM-dd";
    static readonly TimeSpan saveDelay = TimeSpan.FromSeconds(1);
    readonly Lock gate = new(), files = new();
    MemoryStream fresh = new(), written = new();
    bool isDue, isUrgent, isGone;

    /// All files of the analytics log, oldest first. The number stands before the extension, so that names sort by age.
    IReadOnlyList<FileInfo> Files => [.. new DirectoryInfo(path).EnumerateFiles("*.jsonl").OrderBy(file => file.Name, StringComparer.Ordinal)];

    public void Add(ReadOnlySpan<byte> line)
    {
        lock (gate)
        {
            if (isGone) return;
            if (fresh.Length > MaxWaiting) fresh.SetLength(0);          // discards the waiting lines, since the disk isn't responding
            fresh.Write(line);
            if (fresh.Length > ManyBytes && !isUrgent) Task.Run(Save);
            else if (!isDue) Task.Delay(saveDelay).ContinueWith(_ => Save());
            (isDue, isUrgent) = (true, fresh.Length > ManyBytes);
        }
    }

    /// Writes all pending analytics events to the file, and returns when that is done. If it fails, these events are lost and the game continues.
    public void Save()
    {
        lock (files)
        {
            lock (gate)
            {
                (fresh, written) = (written, fresh);
                isDue = isUrgent = false;
            }
            try
            {
                if (written.Length > 0) Append(written.GetBuffer().AsSpan(0, (int)written.Length));
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                VududuzLogger.LogReportedErrorOnce($"The diary cannot be written: {e.Message}", nameof(AnalyticsLogStore));
            }
            written.SetLength(0);
        }
    }

    /// Deletes all files of the analytics log. Errors are ignored.
    public void Delete()
    {
        lock (gate)
        {
            isGone = true;
            fresh.SetLength(0);
        }
        lock (files)
        {
            try { if (Directory.Exists(path)) Directory.Delete(path, recursive: true); }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException) { VududuzLogger.LogReportedException(e, nameof(AnalyticsLogStore)); }
        }
    }

    void Append(ReadOnlySpan<byte> lines)
    {
        Disk.CreateFolder(path);
        MakeRoom(lines.Length);
        var today = clock.Now.ToString(Dated, CultureInfo.InvariantCulture);
        var name = Path.Combine(path, $"{today}.jsonl");
        using (var file = new FileStream(name, FileMode.Append))
        {
            var end = file.Length;
            try
            {
                file.Write(lines);
                file.Flush();
            }
            catch (IOException)
            {
                file.SetLength(end);                                     // removes incomplete lines
                throw;
            }
            if (file.Length < FullFile) return;
        }
        var last = Files.LastOrDefault(file => file.Name.StartsWith($"{today}.") && file.Name != $"{today}.jsonl");
        File.Move(name, Path.Combine(path, $"{today}.{(last is null ? 1 : int.Parse(last.Name.Split('.')[1]) + 1):D5}.jsonl"));
    }

    /// Deletes the oldest files of the analytics log until there is enough space, and files with a date in the future, from a clock that was ahead.
    void MakeRoom(int bytes)
    {
        var oldest = clock.Now.AddDays(1 - DaysKept).ToString(Dated, CultureInfo.InvariantCulture);
        var newest = clock.Now.AddDays(2).ToString(Dated, CultureInfo.InvariantCulture);
        var all = Files;
        var total = all.Sum(file => file.Length) + bytes;
        foreach (var file in all)
        {
            var isOfTheseDays = string.CompareOrdinal(file.Name, oldest) >= 0 && string.CompareOrdinal(file.Name, newest) < 0;
            if (isOfTheseDays && total <= MaxBytes) continue;
            total -= file.Length;
            file.Delete();
        }
    }
}
