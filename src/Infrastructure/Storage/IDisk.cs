namespace Infrastructure.Storage;

/// The file operations that saves need. Replaced in tests to simulate failures and power cuts.
public interface IDisk
{
    /// True if the file exists and isn't empty. Empty files are left behind only by disk errors.
    bool Exists(string path);
    byte[] Read(string path);
    IReadOnlyList<string> Find(string folder, string pattern);

    /// Writes a file, and returns when all bytes are on the disk.
    void Write(string path, ReadOnlySpan<byte> bytes);

    /// Renames a file, replacing an existing one atomically. The replaced file is moved to the backup, if one is given.
    void Rename(string path, string newPath, string? backup = null);
    void Delete(string path);

    /// Writes the folder's entries to the disk. Until then a power cut may undo renames and deletions.
    void FlushFolder(string folder);
}
