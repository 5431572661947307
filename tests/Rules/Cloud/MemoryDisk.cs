/*
 * Keeps files by their full path in a concurrent dictionary, since saves may come from another
 * thread than the test's. Tests can read and change Files directly, let writes fail with IsFull,
 * or hold back player saves with SavesPass.
 */
using System.Collections.Concurrent;
using System.IO.Enumeration;
using Game.Saves.Files;
using Infrastructure.Storage;

namespace Tests.Cloud;

/// A disk in memory, which is fast and never fails.
sealed class MemoryDisk : IDisk
{
    public ConcurrentDictionary<string, byte[]> Files { get; } = [];
    public bool IsFull { get; set; }

    /// While this is reset, saves wait on their own thread, and the game gets no confirmation.
    public ManualResetEventSlim SavesPass { get; } = new(initialState: true);

    public bool Exists(string path) => path.EndsWith($"{SaveFileStore.PLAYER_DATA_FILE_NAME}.spare") && !IsFull || Files.ContainsKey(path);
    public byte[] Read(string path) => Files[path];
    public void Write(string path, ReadOnlySpan<byte> bytes)
    {
        if (path.EndsWith($"{SaveFileStore.PLAYER_DATA_FILE_NAME}.temp")) SavesPass.Wait();
        // When the disk is full, this throws before the assignment, so the old content survives.
        Files[path] = IsFull ? throw new IOException("No space left") : bytes.ToArray();
    }

    public void Delete(string path) => Files.TryRemove(path, out _);
    public void FlushFolder(string folder) { }

    /// <summary>
    /// Compares only the file name with the pattern, whatever the folder.
    /// </summary>
    public IReadOnlyList<string> Find(string folder, string pattern) =>
        [.. Files.Select(file => file.Key).Where(path => FileSystemName.MatchesSimpleExpression(pattern, Path.GetFileName(path.AsSpan())))];

    public void Rename(string path, string newPath, string? backup = null)
    {
        // The backup must take the old content before the next line overwrites it.
        if (backup != null && Files.TryGetValue(newPath, out var old)) Files[backup] = old;
        Files[newPath] = Files[path];
        Delete(path);
    }
}
