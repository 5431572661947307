using System.Globalization;
using Microsoft.Data.Sqlite;

namespace Backend.Store;

/// Backups of the online world's database file: the last few copies, and one for each of the last days on which it was open, as
/// "world.db.copy-000017.2026-05-04T15-30" beside the file. The copies are sorted by their numbers, as clocks may be wrong.
static class StoreBackups
{
    const int LastKept = 4, DaysKept = 3;
    const string TimeFormat = "yyyy-MM-ddTHH-mm";

    /// Makes a backup of the server's database, which can be written to meanwhile. False if the copy is damaged: then it replaces no older backup.
    public static bool TryMake(SqliteConnection database, DateTime now)
    {
        var path = database.DataSource;
        var draft = $"{path}.draft";
        if (BackendStoreFactory.FreeSpaceBeside(path) < 2 * new FileInfo(path).Length) throw new IOException("There is too little room on the disk.");
        File.Delete(draft);
        try
        {
            BackendStoreFactory.CreateForItsUserOnly(draft);
            using (var target = BackendStoreFactory.Connect(draft))
            {
                database.BackupDatabase(target);
                using var whole = new SqliteCommand("PRAGMA journal_mode = DELETE", target);  // puts everything into one file, without a separate log
                whole.ExecuteNonQuery();
            }
            if (!BackendStoreFactory.IsIntact(draft)) return false;
            var number = NumberOf(All(path).FirstOrDefault()) + 1;
            File.Move(draft, $"{path}.copy-{number:D6}.{now.ToString(TimeFormat, CultureInfo.InvariantCulture)}");
        }
        finally { File.Delete(draft); }
        var all = All(path);
        foreach (var old in all.Skip(LastKept).Except(all.DistinctBy(DayOf).Take(DaysKept))) File.Delete(old);
        return true;
    }

    public static string? NewestIntact(string path) => All(path).FirstOrDefault(BackendStoreFactory.IsIntact);

    /// The time at which the newest backup of the database was made, by the system clock of that moment. Null if there is no backup.
    public static DateTime? LastTime(string path) =>
        DateTime.TryParseExact(TimeOf(All(path).FirstOrDefault() ?? ""), TimeFormat, CultureInfo.InvariantCulture, DateTimeStyles.None, out var time)
            ? time : null;

    public static void DeleteAll(string path)
    {
        foreach (var copy in All(path)) File.Delete(copy);
    }

    /// All backups of the database file at this path, newest first. Those of older versions have only a date in their name and come last.
    static List<string> All(string path)
    {
        return [.. Find("copy-*"), .. Find("????-??-??")];

        IEnumerable<string> Find(string pattern) => Path.GetDirectoryName(path) is { } folder && Directory.Exists(folder)
            ? Directory.GetFiles(folder, $"{Path.GetFileName(path)}.{pattern}").OrderDescending(StringComparer.Ordinal) : [];
    }

    static int NumberOf(string? copy) => int.TryParse(copy?.Split('.')[^2].Split('-')[^1], out var number) ? number : 0;

    static string TimeOf(string copy) => copy[(copy.LastIndexOf('.') + 1)..];

    static string DayOf(string copy) => TimeOf(copy).Split('T')[0];
}
