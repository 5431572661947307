using Microsoft.Data.Sqlite;

namespace Backend.Store;

/// One for each of the last days on which the world was open. They lie beside its file: "world.db.2026-05-04".
static class StoreCopies
{
    const int Kept = 3;

    /// Others may write meanwhile. What isn't sound replaces no older copy.
    public static void Make(SqliteConnection world, DateTime day)
    {
        var path = world.DataSource;
        var (copy, draft) = ($"{path}.{day:yyyy-MM-dd}", $"{path}.draft");
        if (File.Exists(copy)) return;
        if (StoreFile.RoomBeside(path) < 2 * new FileInfo(path).Length) throw new IOException("There is too little room on the disk.");
        File.Delete(draft);
        try
        {
            StoreFile.CreateForItsUserOnly(draft);
            using (var target = StoreFile.Connect(draft))
            {
                world.BackupDatabase(target);
                using var whole = new SqliteCommand("PRAGMA journal_mode = DELETE", target);  // one file, without a log beside it
                whole.ExecuteNonQuery();
            }
            if (!StoreFile.IsSound(draft)) throw new IOException("The world is damaged.");
            File.Move(draft, copy, overwrite: true);
        }
        finally { File.Delete(draft); }
        var past = All(path).Where(known => string.CompareOrdinal(known, copy) <= 0).Take(Kept);
        foreach (var other in All(path).Except(past)) File.Delete(other);                     // also those of a clock that stood ahead
    }

    public static string? NewestSound(string path) => All(path).FirstOrDefault(StoreFile.IsSound);

    public static void DeleteAll(string path)
    {
        foreach (var copy in All(path)) File.Delete(copy);
    }

    /// The newest comes first.
    static List<string> All(string path) => Path.GetDirectoryName(path) is { } folder && Directory.Exists(folder)
        ? [.. Directory.GetFiles(folder, $"{Path.GetFileName(path)}.????-??-??").OrderDescending(StringComparer.Ordinal)] : [];
}
