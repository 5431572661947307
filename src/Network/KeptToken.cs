using System.Text.Json;
using Infrastructure.Logging;
using Infrastructure.Storage;

namespace Network;

/// Who plays here, and the token that lets the game in again: in a file that only its owner can read.
sealed class KeptToken(IDisk disk, string path)
{
    public Admission? Admission { get; private set; } = Read(disk, path);

    public void Keep(Admission? admission)
    {
        if (admission == Admission) return;
        Admission = admission;
        try
        {
            if (admission == null)
            {
                disk.Delete(path);
                return;
            }
            disk.Write($"{path}.new", JsonSerializer.SerializeToUtf8Bytes(admission));
            disk.Rename($"{path}.new", path);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { VududuzLogger.LogReportedException(e, nameof(KeptToken)); }
    }

    static Admission? Read(IDisk disk, string path)
    {
        try { return disk.Exists(path) ? JsonSerializer.Deserialize<Admission>(disk.Read(path)) : null; }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or JsonException)
        {
            VududuzLogger.LogReportedException(e, nameof(KeptToken));
            return null;
        }
    }
}
