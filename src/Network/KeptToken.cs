using System.Text.Json;
using Infrastructure.Logging;
using Infrastructure.Storage;

namespace Network;

/// Who plays here, and the token that lets the game in again. Those of before are kept, too, until the server has heard that they are over.
/// All of it in files that only their owner can read.
sealed class KeptToken
{
    readonly IDisk disk;
    readonly string entry, past;
    List<Admission> all;

    public KeptToken(IDisk disk, string folder)
    {
        this.disk = disk;
        (entry, past) = (Path.Combine(folder, "entry.json"), Path.Combine(folder, "past-entries.json"));
        (Admission, all) = (Read<Admission>(entry), Read<List<Admission>>(past) ?? []);
    }

    public Admission? Admission { get; private set; }

    /// The one that opens the door now is never among them.
    public IEnumerable<Admission> Past => all.Where(known => known.Token != Admission?.Token);

    public void Keep(Admission? admission)
    {
        if (admission == Admission) return;
        if (Admission != null) all.Add(Admission);
        Admission = admission;
        KeepPast(Past);
        Write(entry, admission);
    }

    public void Forget(Admission over) => KeepPast(Past.Where(known => known != over));

    void KeepPast(IEnumerable<Admission> known)
    {
        all = [.. known];
        Write(past, all.Count > 0 ? all : null);
    }

    void Write<T>(string path, T? value) where T : class
    {
        try
        {
            if (value == null)
            {
                disk.Delete(path);
                return;
            }
            disk.Write($"{path}.new", JsonSerializer.SerializeToUtf8Bytes(value));
            disk.Rename($"{path}.new", path);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { VududuzLogger.LogReportedException(e, nameof(KeptToken)); }
    }

    T? Read<T>(string path) where T : class
    {
        try { return disk.Exists(path) ? JsonSerializer.Deserialize<T>(disk.Read(path)) : null; }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or JsonException)
        {
            VududuzLogger.LogReportedException(e, nameof(KeptToken));
            return null;
        }
    }
}
