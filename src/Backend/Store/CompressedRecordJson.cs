using System.IO.Compression;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Backend.Store;

/// Compresses large JSON records that are seldom read, to store them as a text in another record.
static class CompressedRecordJson
{
    public static string Pack(string json)
    {
        using var compressed = new MemoryStream();
        using (var compressor = new BrotliStream(compressed, CompressionLevel.Fastest)) compressor.Write(Encoding.UTF8.GetBytes(json));
        return Convert.ToBase64String(compressed.ToArray());
    }

    /// Restores the JSON of a compressed record. Returns one that was never compressed as it is.
    public static JsonNode Unpack(JsonNode record)
    {
        if (record.GetValueKind() != JsonValueKind.String) return record;
        using var decompressor = new BrotliStream(new MemoryStream(Convert.FromBase64String((string)record!)), CompressionMode.Decompress);
        return JsonNode.Parse(decompressor)!;
    }
}
