using System.Numerics;
using System.Runtime.InteropServices;
using Infrastructure.Logging;
using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace Backend.Store;

/// Creates the tables with a checksum in each row, which reveals data that has changed on the disk. SQLite itself doesn't notice that within a text.
static class RecordChecksums
{
    // SQL condition: true if the row still matches its checksum.
    public const string IsRecordIntact = "is_whole(sum, path, parent, json)";
    public const string IsFileIntact = "is_whole(sum, path, generation, metadata, bytes)";
    const string IsWholeMark = "is_whole(sum, kind, key)";

    const string Tables = """
        CREATE TABLE IF NOT EXISTS node (path TEXT PRIMARY KEY, parent TEXT NOT NULL, json TEXT NOT NULL);
        CREATE INDEX IF NOT EXISTS node_by_name ON node (parent, json_extract(json, '$.name'), path);
        CREATE TABLE IF NOT EXISTS object (path TEXT NOT NULL, generation INTEGER NOT NULL, metadata TEXT, bytes BLOB, PRIMARY KEY (path, generation));
        CREATE TABLE IF NOT EXISTS seen (kind TEXT NOT NULL, key TEXT NOT NULL, PRIMARY KEY (kind, key)) WITHOUT ROWID;
        """;

    /// SQL that adds checksums to the tables of an online world's database from an older version.
    const string Sums = """
        ALTER TABLE node ADD COLUMN sum INTEGER;
        ALTER TABLE object ADD COLUMN sum INTEGER;
        ALTER TABLE seen ADD COLUMN sum INTEGER;
        UPDATE node SET sum = sum_of(path, parent, json);
        UPDATE object SET sum = sum_of(path, generation, metadata, bytes);
        UPDATE seen SET sum = sum_of(kind, key);
        """;

    const string FindDamage = $"""
        SELECT 1 FROM node WHERE NOT {IsRecordIntact} UNION ALL
        SELECT 1 FROM object WHERE NOT {IsFileIntact} UNION ALL
        SELECT 1 FROM seen WHERE NOT {IsWholeMark} LIMIT 1
        """;

    /// SQL that deletes all rows with a wrong checksum from the server's database. Drops the index of names first, since it couldn't remove the entry of a
    /// damaged text.
    const string DeleteDamage = $"""
        BEGIN IMMEDIATE;
        DROP INDEX IF EXISTS node_by_name;
        REINDEX;
        DELETE FROM node WHERE NOT {IsRecordIntact};
        DELETE FROM object WHERE NOT {IsFileIntact};
        DELETE FROM seen WHERE NOT {IsWholeMark};
        {Tables}
        COMMIT
        """;

    static readonly Lazy<(string WithoutSums, string WithSums)> layouts = new(() =>
    {
        using var empty = BackendStoreFactory.Connect(":memory:");
        Execute(empty, Tables);
        var before = LayoutOf(empty);
        Execute(empty, Sums);
        return (before, LayoutOf(empty));
    });

    /// <param name="onDamage">Called with the path of each damaged row that a query has left out.</param>
    public static void RegisterFunctions(SqliteConnection connection, Action<string>? onDamage = null)
    {
        const int Any = -1, Flags = raw.SQLITE_UTF8 | raw.SQLITE_DETERMINISTIC;
        raw.sqlite3_create_function(connection.Handle, "sum_of", Any, Flags, null, (context, _, values) => raw.sqlite3_result_int64(context, SumOf(values)));
        raw.sqlite3_create_function(connection.Handle, "is_whole", Any, Flags, null, (context, _, values) =>
        {
            var isWhole = raw.sqlite3_value_type(values[0]) == raw.SQLITE_INTEGER && raw.sqlite3_value_int64(values[0]) == SumOf(values.AsSpan(1));
            if (!isWhole) onDamage?.Invoke(raw.sqlite3_value_text(values[1]).utf8_to_string());
            raw.sqlite3_result_int(context, isWhole ? 1 : 0);
        });
    }

    public static void Prepare(SqliteConnection connection)
    {
        if (LayoutOf(connection) == layouts.Value.WithSums) return;
        Execute(connection, $"BEGIN IMMEDIATE; {Tables} {Sums} COMMIT");
    }

    /// True if all rows match their checksums. Throws if the tables are those of a newer version.
    public static bool AreValid(SqliteConnection connection)
    {
        var layout = LayoutOf(connection);
        if (layout.Length == 0 || layout == layouts.Value.WithoutSums) return true;
        if (layout != layouts.Value.WithSums) throw new NewerStoreException(connection.DataSource);
        using var damageQuery = new SqliteCommand(FindDamage, connection);
        return damageQuery.ExecuteScalar() == null;
    }

    /// Deletes all rows that don't match their checksum.
    public static void DeleteDamagedRows(SqliteConnection connection)
    {
        try { Execute(connection, DeleteDamage); }
        catch (SqliteException e) { VududuzLogger.LogReportedException(e, nameof(DeleteDamagedRows)); }
        if (raw.sqlite3_get_autocommit(connection.Handle) == 0) Execute(connection, "ROLLBACK");
    }

    /// The definition of the tables. Others don't matter: a newer version or a tool for databases can add some.
    static string LayoutOf(SqliteConnection connection)
    {
        const string Query = """
            SELECT coalesce(group_concat(sql, ';'), '') FROM (SELECT sql FROM sqlite_master WHERE name IN ('node', 'object', 'seen') ORDER BY name)
            """;
        using var query = new SqliteCommand(Query, connection);
        return (string)query.ExecuteScalar()!;
    }

    static long SumOf(ReadOnlySpan<sqlite3_value> values)
    {
        var sum = uint.MaxValue;
        foreach (var value in values)
        {
            var bytes = raw.sqlite3_value_blob(value);
            sum = BitOperations.Crc32C(sum, raw.sqlite3_value_type(value) == raw.SQLITE_NULL ? ulong.MaxValue : (ulong)bytes.Length);
            foreach (var eight in MemoryMarshal.Cast<byte, ulong>(bytes)) sum = BitOperations.Crc32C(sum, eight);
            foreach (var one in bytes[(bytes.Length & ~7)..]) sum = BitOperations.Crc32C(sum, one);
        }
        return sum;
    }

    static void Execute(SqliteConnection connection, string sql)
    {
        using var command = new SqliteCommand(sql, connection);
        command.ExecuteNonQuery();
    }
}
