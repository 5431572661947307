namespace Infrastructure.Storage;

/// Replaces a file only when the new one is written completely. Keeps no older versions.
public static class AtomicFileWriter
{
    static readonly Disk disk = new();

    public static void Write(string path, ReadOnlySpan<byte> bytes)
    {
        disk.Write(path + ".new", bytes);
        disk.Rename(path + ".new", path);
    }
}
