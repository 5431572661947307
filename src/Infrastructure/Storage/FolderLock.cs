using Infrastructure.Logging;

namespace Infrastructure.Storage;

/// A lock on a folder, held by the one process that may write to it. The system releases it when the process ends, even after a crash.
public sealed class FolderLock : IDisposable
{
    public const string FileName = ".lock";
    const string KnockName = ".knock";
    static readonly TimeSpan timeout = TimeSpan.FromSeconds(2), pause = TimeSpan.FromMilliseconds(100);
    readonly FileStream file;
    FileSystemWatcher? watcher;

    FolderLock(FileStream file) => this.file = file;

    /// Takes the lock. Null if another process holds it, which is then notified. Waits a moment in case that process has just been killed.
    public static FolderLock? TryTake(string folder)
    {
        Disk.CreateFolder(folder);
        if (TryOpen(folder) is { } free) return free;
        Try(() => File.Create(Path.Combine(folder, KnockName), 0, FileOptions.DeleteOnClose).Dispose());
        for (var waited = TimeSpan.Zero; waited < timeout; waited += pause)
        {
            Thread.Sleep(pause);
            if (TryOpen(folder) is { } left) return left;
        }
        return null;
    }

    /// Sets the action that is called, on a thread of its own, when the game is started again while it is already running.
    public void OnSecondInstance(Action answer) => Try(() =>
    {
        watcher = new(Path.GetDirectoryName(file.Name)!, KnockName) { NotifyFilter = NotifyFilters.FileName };
        watcher.Deleted += (_, _) => answer();
        watcher.EnableRaisingEvents = true;
    });

    public void Dispose()
    {
        watcher?.Dispose();
        file.Dispose();
    }

    static FolderLock? TryOpen(string folder)
    {
        try { return new(new FileStream(Path.Combine(folder, FileName), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None)); }
        catch (IOException e) when (IsHeldByAnother(e)) { return null; }
    }

    /// True for the error codes with which Windows, macOS and Linux report that a file is used by another process.
    static bool IsHeldByAnother(IOException e) => (e.HResult & 0xFFFF) == (OperatingSystem.IsWindows() ? 32 : OperatingSystem.IsMacOS() ? 35 : 11);

    /// Runs an optional operation that informs the running game about a second start. Errors are only logged, since the folder lock also works without it.
    static void Try(Action action)
    {
        try { action(); }
        catch (Exception e) when (e is IOException
            or UnauthorizedAccessException)
        { VududuzLogger.LogWarning($"The running game cannot be shown: {e.Message}"); }
    }
}
