using System.Text.Json.Nodes;
using Infrastructure.Cloud;

namespace Backend.Store;

/// The part that stores versioned files. Deleting one adds a version without content, so that older versions can be restored.
public sealed partial class BackendStore
{
    const int DaysKept = 3;

    /// Stores a new version of a file. Of the older ones, the last two stay, and the newest of each of the last days on which the player has played.
    public ObjectMetadata PutObject(string path, byte[] bytes, IReadOnlyDictionary<string, string> metadata)
    {
        const string Day = $"json_extract(metadata, '$.{ObjectMetadata.DaysPlayed}')";
        // first, so that the new version takes the pages of an old one
        Execute($"""
            DELETE FROM object WHERE path = $1 AND generation < (SELECT max(generation) FROM object WHERE path = $1)
                AND generation < (SELECT generation FROM object WHERE path = $1 AND metadata NOT NULL ORDER BY generation DESC LIMIT 1 OFFSET 1)
                AND generation NOT IN (SELECT max(generation) FROM object WHERE path = $1 AND metadata NOT NULL AND {Day} IS NOT $2
                    GROUP BY {Day} ORDER BY max(generation) DESC LIMIT $3)
            """, path, metadata.GetValueOrDefault(ObjectMetadata.DaysPlayed), DaysKept - 1);
        return new(AddVersion(path, ToJson(metadata), bytes), bytes.Length, metadata);
    }

    public ObjectMetadata? FindObject(string path) => Rows(
        Command($"SELECT generation, length(bytes), metadata FROM object WHERE path = $1 AND {RecordChecksums.IsFileIntact} ORDER BY generation DESC LIMIT 1",
            path),
        row => row.IsDBNull(2) ? null : new ObjectMetadata(row.GetInt64(0), row.GetInt64(1), FromJson(row.GetString(2)))).SingleOrDefault();

    public byte[]? ReadObject(string path) =>
        Command($"SELECT bytes FROM object WHERE path = $1 AND {RecordChecksums.IsFileIntact} ORDER BY generation DESC LIMIT 1", path)
            .ExecuteScalar() as byte[];

    public void SetObjectMetadata(string path, long generation, IReadOnlyDictionary<string, string> metadata) =>
        Execute("""
            UPDATE object SET metadata = $3, generation = generation + 1, sum = sum_of(path, generation + 1, $3, bytes) WHERE path = $1 AND generation = $2
            """, path, generation, ToJson(metadata));

    public void DeleteObject(string path) => AddVersion(path, null, null);

    /// The versions of all files in a folder, the newest of each file first.
    public List<StoredObjectSnapshot> Versions(string folder) => Rows(
        Command($"""
            SELECT path, generation, bytes, metadata FROM object WHERE path > $1 AND path < $2 AND metadata NOT NULL AND {RecordChecksums.IsFileIntact}
            ORDER BY path, generation DESC
            """, $"{folder}/", $"{folder}{(char)('/' + 1)}"),
        row => new StoredObjectSnapshot(row.GetString(0), row.GetInt64(1), row.GetFieldValue<byte[]>(2), FromJson(row.GetString(3))));

    /// The size of all stored versions of the files in a folder, with their metadata. In bytes.
    public long SizeOf(string folder) =>
        (long)Command("SELECT coalesce(sum(ifnull(length(bytes), 0) + ifnull(length(metadata), 0)), 0) FROM object WHERE path > $1 AND path < $2",
            $"{folder}/", $"{folder}{(char)('/' + 1)}").ExecuteScalar()!;

    long AddVersion(string path, string? metadata, byte[]? bytes)
    {
        var generation = (long)Command("SELECT coalesce(max(generation), 0) + 1 FROM object WHERE path = $1", path).ExecuteScalar()!;
        Execute("INSERT INTO object VALUES ($1, $2, $3, $4, sum_of($1, $2, $3, $4))", path, generation, metadata, bytes);
        objectBytes += BytesForARecord + (bytes?.Length ?? 0);
        return generation;
    }

    static string ToJson(IReadOnlyDictionary<string, string> metadata) =>
        new JsonObject(metadata.Select(entry => KeyValuePair.Create(entry.Key, (JsonNode?)entry.Value))).ToJsonString();

    static Dictionary<string, string> FromJson(string json) => JsonNode.Parse(json)!.AsObject().ToDictionary(entry => entry.Key, entry => (string)entry.Value!);
}
