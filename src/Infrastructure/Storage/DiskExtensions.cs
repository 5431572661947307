namespace Infrastructure.Storage;

public static class DiskExtensions
{
    /// Replaces a file only when the new one is written completely. Keeps no older versions.
    public static void Replace(this IDisk disk, string path, ReadOnlySpan<byte> bytes)
    {
        disk.Write($"{path}.new", bytes);
        disk.Rename($"{path}.new", path);
    }
}
