using System.Globalization;
using System.Text.RegularExpressions;
using Microsoft.Data.Sqlite;

namespace Backend.Store;

/// Backups of the online world's database file: the last few copies, and one for each of the last days on which it was open, as
/// "world.db.copy-000017.2026-05-04T15-30" beside the file. The copies are sorted by their numbers, as clocks may be wrong.
public static partial class StoreBackups
{
    const int LastKept = 4, DaysKept = 3;
    const string TimeFormat = "yyyy-MM-ddTHH-mm";

    /// Makes a backup of the server's database, which can be written to meanwhile. False if the copy is damaged: then it replaces no older backup.
    internal static bool TryMake(SqliteConnection database, DateTime now)
    {
        var path = database.DataSource;
        var draft = $"{path}.draft";
        if (BackendStoreFactory.FreeSpaceBeside(path) < 2 * new FileInfo(path).Length) throw new IOException("There is too little room on the disk.");
        try
        {
            if (!TryCopy(database, draft)) return false;
            var number = NumberOf(All(path).FirstOrDefault()) + 1;
            File.Move(draft, $"{path}.copy-{number:D6}.{now.ToString(TimeFormat, CultureInfo.InvariantCulture)}");
        }
        finally { File.Delete(draft); }
        var all = All(path);
        foreach (var old in all.Skip(LastKept).Except(all.DistinctBy(DayOf).Take(DaysKept))) File.Delete(old);
        return true;
    }

    /// Puts a copy in place of the database, which no program may be using. Returns the new path of the database that was there, or null if there was none.
    /// Changes nothing if the copy is damaged or from a newer version.
    public static string? Restore(string path, string copy)
    {
        if (!File.Exists(copy)) throw new FileNotFoundException($"There is no file {copy}.");
        var draft = $"{path}.draft";
        try
        {
            if (!BackendStoreFactory.IsIntact(copy)) throw new CorruptStoreException(copy, copy: null);
            using (var source = BackendStoreFactory.Connect(copy))
                if (!TryCopy(source, draft)) throw new IOException($"{copy} can't be copied to {draft}.");
            var former = PutAside(path, "replaced");
            File.Move(draft, path);
            return former;
        }
        finally { File.Delete(draft); }
    }

    /// Renames the database file and its log, for example to "world.db.damaged-1". Returns the new path, or null if there is neither.
    internal static string? PutAside(string path, string reason)
    {
        string[] endings = ["", "-wal", "-shm"];
        if (!endings.Any(ending => File.Exists(path + ending))) return null;
        var number = 1;
        while (endings.Any(ending => File.Exists($"{path}.{reason}-{number}{ending}"))) number++;
        foreach (var ending in endings)
            if (File.Exists(path + ending)) File.Move(path + ending, $"{path}.{reason}-{number}{ending}");
        return $"{path}.{reason}-{number}";
    }

    internal static string? NewestIntact(string path) => All(path).FirstOrDefault(BackendStoreFactory.IsIntact);

    /// The time at which the newest backup of the database was made, by the system clock of that moment. Null if there is no backup.
    internal static DateTime? LastTime(string path) =>
        DateTime.TryParseExact(TimeOf(All(path).FirstOrDefault() ?? ""), TimeFormat, CultureInfo.InvariantCulture, DateTimeStyles.None, out var time)
            ? time : null;

    internal static void DeleteAll(string path)
    {
        foreach (var copy in All(path)) File.Delete(copy);
    }

    /// Copies the database into one file without a log. False if the copy is damaged.
    static bool TryCopy(SqliteConnection database, string target)
    {
        File.Delete(target);
        BackendStoreFactory.CreateForItsUserOnly(target);
        using (var copy = BackendStoreFactory.Connect(target))
        {
            database.BackupDatabase(copy);
            using var whole = new SqliteCommand("PRAGMA journal_mode = DELETE", copy);
            whole.ExecuteNonQuery();
        }
        return BackendStoreFactory.IsIntact(target);
    }

    /// All backups of the database file at this path, newest first. Those of older versions have only a date in their name and come last.
    static List<string> All(string path)
    {
        return [.. Find("copy-*").Where(copy => NumberOf(copy) > 0), .. Find("????-??-??")];

        IEnumerable<string> Find(string pattern) => Path.GetDirectoryName(path) is { } folder && Directory.Exists(folder)
            ? Directory.GetFiles(folder, $"{Path.GetFileName(path)}.{pattern}").OrderDescending(StringComparer.Ordinal) : [];
    }

    /// 0 for a file that isn't one of the regular backups, such as the host's own copy.
    static int NumberOf(string? copy) => int.TryParse(NumberInName().Match(copy ?? "").Groups["Number"].Value, out var number) ? number : 0;

    static string TimeOf(string copy) => copy[(copy.LastIndexOf('.') + 1)..];

    static string DayOf(string copy) => TimeOf(copy).Split('T')[0];

    [GeneratedRegex(@"\.copy-(?<Number>\d{6})\.[^.]+$")] private static partial Regex NumberInName();
}
