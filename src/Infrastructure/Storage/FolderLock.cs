using Infrastructure.Logging;

namespace Infrastructure.Storage;

/// Held by the one program that may write to a folder; the system lets go of it when the program ends, however it ends.
public sealed class FolderLock : IDisposable
{
    public const string FileName = ".lock";
    const string KnockName = ".knock";
    static readonly TimeSpan patience = TimeSpan.FromSeconds(2), pause = TimeSpan.FromMilliseconds(100);
    readonly FileStream file;
    FileSystemWatcher? door;

    FolderLock(FileStream file) => this.file = file;

    /// Null while another program holds it, which then hears a knock. One that has just been killed lets go a moment later.
    public static FolderLock? TryTake(string folder)
    {
        Disk.CreateFolder(folder);
        if (TryOpen(folder) is { } free) return free;
        Try(() => File.Create(Path.Combine(folder, KnockName), 0, FileOptions.DeleteOnClose).Dispose());
        for (var waited = TimeSpan.Zero; waited < patience; waited += pause)
        {
            Thread.Sleep(pause);
            if (TryOpen(folder) is { } left) return left;
        }
        return null;
    }

    /// Calls back on a thread of its own.
    public void OnSecondInstance(Action answer) => Try(() =>
    {
        door = new(Path.GetDirectoryName(file.Name)!, KnockName) { NotifyFilter = NotifyFilters.FileName };
        door.Deleted += (_, _) => answer();
        door.EnableRaisingEvents = true;
    });

    public void Dispose()
    {
        door?.Dispose();
        file.Dispose();
    }

    static FolderLock? TryOpen(string folder)
    {
        try { return new(new FileStream(Path.Combine(folder, FileName), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None)); }
        catch (IOException e) when (IsHeldByAnother(e)) { return null; }
    }

    /// The numbers of the systems for a file that is in use.
    static bool IsHeldByAnother(IOException e) => (e.HResult & 0xFFFF) == (OperatingSystem.IsWindows() ? 32 : OperatingSystem.IsMacOS() ? 35 : 11);

    /// The lock holds without the knock.
    static void Try(Action courtesy)
    {
        try { courtesy(); }
        catch (Exception e) when (e is IOException
            or UnauthorizedAccessException)
        { VududuzLogger.LogWarning($"The running game cannot be shown: {e.Message}"); }
    }
}
