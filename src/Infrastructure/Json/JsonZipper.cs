/*
 * Packs a text as a single named entry of an in-memory ZIP archive and reads it back. Both
 * directions need the same entry name.
 */
using System.IO.Compression;
using System.Text;

namespace Infrastructure.Json;

/// Compresses a JSON text into a ZIP archive, for sending.
public static class JsonZipper
{
    public static byte[] ZipJsonString(string jsonString, string entryName)
    {
        using var zipped = new MemoryStream();
        // Both must be disposed before ToArray: the writer flushes its text, then the archive
        // writes its directory, without which the ZIP is unreadable. This also closes the stream,
        // but MemoryStream.ToArray still works then.
        using (var archive = new ZipArchive(zipped, ZipArchiveMode.Create))
        using (var writer = new StreamWriter(archive.CreateEntry(entryName).Open(), Encoding.UTF8))
            writer.Write(jsonString);
        return zipped.ToArray();
    }

    public static string UnzipJsonString(byte[] zippedData, string entryName)
    {
        using var archive = new ZipArchive(new MemoryStream(zippedData));
        var entry = archive.GetEntry(entryName) ?? throw new ArgumentException($"Entry '{entryName}' not found in the zip archive.");
        // Detects UTF-8 by default and drops the byte order mark that the writer's Encoding.UTF8
        // puts first.
        using var reader = new StreamReader(entry.Open());
        return reader.ReadToEnd();
    }
}
