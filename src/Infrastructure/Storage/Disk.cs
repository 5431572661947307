/*
 * Write returns after flushing the file, so a caller can then Rename the finished file over an
 * older one. FlushFolder does the same for the folder's entries, where the system needs it. Read
 * and Rename repeat after errors through Retry; the other operations fail at the first one.
 */
using System.Runtime.InteropServices;
using Microsoft.Win32.SafeHandles;

namespace Infrastructure.Storage;

/// Reads and writes files that only their owner can read.
public sealed class Disk : IDisk
{
    const int Attempts = 5;
    const UnixFileMode Private = UnixFileMode.UserRead | UnixFileMode.UserWrite;

    /// Simple wildcards: a star matches any characters, including dots. The Windows default differs.
    static readonly EnumerationOptions plain = new() { MatchType = MatchType.Simple, AttributesToSkip = 0, IgnoreInaccessible = false };

    public bool Exists(string path) => new FileInfo(path) is { Exists: true, Length: > 0 };
    public byte[] Read(string path) => Retry(() => File.ReadAllBytes(path));

    public IReadOnlyList<string> Find(string folder, string pattern) => Directory.Exists(folder) ? Directory.GetFiles(folder, pattern, plain) : [];

    public void Write(string path, ReadOnlySpan<byte> bytes)
    {
        CreateFolder(Path.GetDirectoryName(path)!);
        // Create empties an existing file, and a buffer size of 0 turns off FileStream's own
        // buffering.
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write, Share = FileShare.None, BufferSize = 0 };
        // Setting this property throws on Windows. The mode applies only when the file is created;
        // an existing file keeps its own.
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = Private;
        using var file = new FileStream(path, options);
        file.Write(bytes);
        file.Flush(flushToDisk: true);
    }

    public void Rename(string path, string newPath, string? backup = null) => Retry(() =>
    {
        // File.Replace needs an existing target, so a first save is moved instead. An empty target
        // is also just overwritten, and so doesn't displace the backup.
        if (backup != null && Exists(newPath)) File.Replace(path, newPath, backup, ignoreMetadataErrors: true);
        else File.Move(path, newPath, overwrite: true);
        // Only gives Retry a result to return.
        return true;
    });

    public void Delete(string path) => File.Delete(path);

    public void FlushFolder(string folder)
    {
        if (OperatingSystem.IsWindows()) return;                  // Windows flushes folders by itself
        using var handle = new SafeFileHandle(open(folder, 0), ownsHandle: true);
        // A failed open returns -1, which makes the handle invalid.
        if (handle.IsInvalid) throw new IOException($"{folder} cannot be opened.", Marshal.GetLastPInvokeError());
        RandomAccess.FlushToDisk(handle);
    }

    /// Repeats an operation for a moment, since virus scanners may lock a file briefly.
    static T Retry<T>(Func<T> action)
    {
        // Waits 20, 40, 60 and 80 ms, 200 ms in all, and lets the fifth error through. A missing
        // file is an IOException too, so it is reported only after these waits.
        for (var attempt = 1; ; attempt++)
        {
            try { return action(); }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException && attempt < Attempts) { Thread.Sleep(20 * attempt); }
        }
    }

    public static void CreateFolder(string folder)
    {
        if (Directory.Exists(folder)) return;
        // On Unix, a folder can't be entered without the execute permission, even by its owner.
        if (OperatingSystem.IsWindows()) Directory.CreateDirectory(folder);
        else Directory.CreateDirectory(folder, Private | UnixFileMode.UserExecute);
    }

    [DllImport("libc", SetLastError = true)]
    static extern int open(string path, int flags);           // .NET can't open folders
}
