namespace Infrastructure.Storage;

/// What whoever keeps precious files asks of a disk. Tests stand behind it: they refuse, and cut the power.
public interface IDisk
{
    /// Empty files count as absent: only a broken disk leaves them behind.
    bool Exists(string path);
    byte[] Read(string path);
    IReadOnlyList<string> Find(string folder, string pattern);

    /// Returns when every byte has reached the disk.
    void Write(string path, ReadOnlySpan<byte> bytes);

    /// At no moment is there no file under the new name. The one that stood there goes to the backup, if one is named.
    void Rename(string path, string newPath, string? backup = null);
    void Delete(string path);

    /// Renamed and deleted files may come back after a power cut until this has returned.
    void FlushFolder(string folder);
}
