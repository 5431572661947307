namespace Infrastructure.Storage;

/// Held by the one program that may write to a folder; the system lets go of it when the program ends, however it ends.
public sealed class FolderLock : IDisposable
{
    public const string FileName = ".lock";
    readonly FileStream file;

    FolderLock(FileStream file) => this.file = file;

    /// Null while another program holds it.
    public static FolderLock? TryTake(string folder)
    {
        Disk.CreateFolder(folder);
        try { return new(new FileStream(Path.Combine(folder, FileName), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None)); }
        catch (IOException) { return null; }
    }

    public void Dispose() => file.Dispose();
}
