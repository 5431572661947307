namespace Infrastructure.Storage;

/// For files that need no history: the new one takes the place of the old one only when it is complete.
public static class AtomicFileWriter
{
    static readonly Disk disk = new();

    public static void Write(string path, ReadOnlySpan<byte> bytes)
    {
        disk.Write(path + ".new", bytes);
        disk.Rename(path + ".new", path);
    }
}
