/*
 * Keeps the analytics client's texts and numbers in memory, each with the time it was set, and
 * moves them to and from a compressed file. Setters and DeleteKey change memory only, so a change
 * reaches the disk with the next Save. Load replaces what is in memory with the file's entries, so
 * call it before setting values that must stay. One lock guards both dictionaries and the file
 * work, so getters wait while a load or save runs.
 */
using System.IO.Compression;
using Infrastructure.Clocks;
using Infrastructure.Diagnostics;
using Infrastructure.Logging;
using Infrastructure.Storage;

namespace Infrastructure.Device;

public sealed class MixPanelScratchFile(ITimeProvider timeProvider, string? defaultPath = null) : IMixPanelScratchFile
{
    const double LOAD_TOO_LONG_THRESHOLD = 2;
    /// <summary>
    /// Without a given path, FilesDirPath is read once, at construction, so
    /// VududuzAndroidUtils.Enter must have been called before.
    /// </summary>
    readonly string defaultPath = defaultPath ?? Path.Combine(VududuzAndroidUtils.FilesDirPath, "mixpanel_scratch.dat");
    readonly Lock gate = new();
    readonly Dictionary<string, (string Value, long SetAt)> texts = [];
    readonly Dictionary<string, (int Value, long SetAt)> numbers = [];

    public bool HasKey(string key)
    {
        lock (gate) return texts.ContainsKey(key) || numbers.ContainsKey(key);
    }

    public string GetString(string key, string defaultValue = "")
    {
        lock (gate) return texts.TryGetValue(key, out var entry) ? entry.Value : defaultValue;
    }

    public int GetInt(string key, int defaultValue = 0)
    {
        lock (gate) return numbers.TryGetValue(key, out var entry) ? entry.Value : defaultValue;
    }

    public void SetString(string key, string value)
    {
        lock (gate)
        {
            // Keeps a key in one dictionary only. Otherwise GetInt would still return the old
            // number after the key became a text.
            numbers.Remove(key);
            // Null becomes "", because BinaryWriter can't write a null string and Save would fail.
            texts[key] = (value ?? "", timeProvider.Now.toTimestamp());
        }
    }

    public void SetInt(string key, int value)
    {
        lock (gate)
        {
            texts.Remove(key);
            numbers[key] = (value, timeProvider.Now.toTimestamp());
        }
    }

    public void DeleteKey(string key)
    {
        // Numbers are searched only if no text was removed, which is enough because the setters
        // never leave a key in both.
        lock (gate)
            if (!texts.Remove(key)) numbers.Remove(key);
    }

    public void Load(TimeSpan discardOlderThan, string[] prefixesToDiscard, string? filePath = null)
    {
        var file = new FileInfo(filePath ?? defaultPath);
        lock (gate)
        {
            // A missing or empty file leaves the values in memory as they are.
            if (!file.Exists || file.Length == 0) return;
            // The length is taken before reading, since a failed load deletes the file and the
            // report below still needs it.
            var (start, bytes) = (timeProvider.Now, file.Length);
            // Timestamps are treated as milliseconds. At 1,000,000 with a limit of 600 seconds,
            // oldest is 400,000: an entry set at 399,999 is too old, one set at 400,000 is not.
            var oldest = start.toTimestamp() - discardOlderThan.TotalMilliseconds;
            var discarded = 0;
            try
            {
                using var reader = new BinaryReader(new DeflateStream(file.OpenRead(), CompressionMode.Decompress));
                // Texts come before numbers, in the same order as Packed writes them. The format
                // has no markers, so both methods must change together.
                Read(texts, reader.ReadString);
                Read(numbers, reader.ReadInt32);

                void Read<T>(Dictionary<string, (T, long)> entries, Func<T> readValue)
                {
                    var count = reader.ReadInt32();
                    // Checked before the dictionary is cleared, as the loop would otherwise take a
                    // negative count for an empty section.
                    if (count < 0) throw new InvalidDataException($"{count} entries");
                    for (entries.Clear(); count > 0; count--)
                    {
                        // Reads the whole entry even if it is then discarded, so that the reader
                        // stands at the start of the next one.
                        var (key, value, setAt) = (reader.ReadString(), readValue(), reader.ReadInt64());
                        // Age alone isn't enough: old entries without a listed prefix stay. A
                        // duplicate key makes Add throw, which counts as a damaged file.
                        if (setAt < oldest && prefixesToDiscard.Any(prefix => key.StartsWith(prefix, StringComparison.Ordinal))) discarded++;
                        else entries.Add(key, (value, setAt));
                    }
                }
            }
            catch (Exception e)
            {
                // The reader is already closed here. Deleting the file keeps the next start from
                // failing on it again; entries read before the failure stay in memory.
                file.Delete();
                BugsnagWrapper.Breadcrumb($"Failed loading MixPanel Scratch File, exception: {e}");
            }
            ReportLongLoad((timeProvider.Now - start).TotalSeconds, bytes, discarded);
        }
    }

    public void Save(string? filePath = null)
    {
        // Packing happens inside the try and under the lock, so the file shows one consistent
        // state. After a failure the values remain in memory and a later Save can write them.
        lock (gate)
            try { new Disk().Replace(filePath ?? defaultPath, Packed()); }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                VududuzLogger.LogWarning($"Failed saving MixPanel Scratch File (disk full or I/O issue): {e.Message}");
            }
            catch (Exception e)
            {
                VududuzLogger.LogReportedError($"Failed saving MixPanel Scratch File, exception: {e}");
            }
    }

    public void Delete()
    {
        // Affects only the default file, not one saved under another path. Memory is emptied
        // first, so the values are gone from it even if the file can't be deleted.
        lock (gate)
        {
            texts.Clear();
            numbers.Clear();
            try { if (File.Exists(defaultPath)) File.Delete(defaultPath); }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException) { VududuzLogger.LogReportedException(e, nameof(MixPanelScratchFile)); }
        }
    }

    byte[] Packed()
    {
        var compressed = new MemoryStream();
        // The writer must be disposed before ToArray, because the deflate stream writes its last
        // block only then. A MemoryStream can still be copied after it is closed.
        using (var writer = new BinaryWriter(new DeflateStream(compressed, CompressionLevel.Fastest)))
        {
            Write(writer, texts, writer.Write);
            Write(writer, numbers, writer.Write);
        }
        return compressed.ToArray();

        static void Write<T>(BinaryWriter writer, Dictionary<string, (T, long)> entries, Action<T> writeValue)
        {
            // The count comes first and tells Load how many entries follow. A single text "a" =
            // "b" takes 4 + 2 + 2 + 8 = 16 bytes before compression.
            writer.Write(entries.Count);
            foreach (var (key, (value, setAt)) in entries)
            {
                writer.Write(key);
                writeValue(value);
                writer.Write(setAt);
            }
        }
    }

    static void ReportLongLoad(double seconds, long bytes, int discarded)
    {
        // Exactly 2 seconds still passes. The figures are left as breadcrumbs, so they show up
        // only with a later error report.
        if (seconds <= LOAD_TOO_LONG_THRESHOLD) return;
        BugsnagWrapper.Breadcrumb($"MixPanelScratchFile time took = {seconds} seconds.");
        BugsnagWrapper.Breadcrumb($"MixPanelScratchFile file size = {bytes} bytes.");
        BugsnagWrapper.Breadcrumb($"MixPanelScratchFile discard count = {discarded}.");
        BugsnagWrapper.Breadcrumb("MixPanelScratchFile.Load is too long, see breadcrumbs!");
    }
}
