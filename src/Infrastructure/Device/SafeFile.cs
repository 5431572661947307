namespace Infrastructure.Device;

public static class SafeFile
{
    /// The new file takes the place of the old one only when it is complete and on the disk: whatever happens, one of them can be read.
    public static void Write(string path, Action<Stream> write)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        using (var file = File.Create(path + ".new"))
        {
            write(file);
            file.Flush(flushToDisk: true);
        }
        File.Move(path + ".new", path, overwrite: true);
    }
}
