using System.Security.Cryptography;
using System.Text.Json.Nodes;
using Infrastructure.Logging;
using Infrastructure.Storage;
using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace Backend.Store;

/// All that the online world remembers: JSON records at paths, files with their last versions, and marks for what happens only once.
/// Whatever belongs to a user has the user's id as a step of its path or key, or in its field "userId", so that it goes with the account.
public sealed partial class BackendStore : IDisposable
{
    const int BytesForARecord = 3 * 4096;                         // estimated size on the disk: its own page and those of two indexes
    const int MaxPagesToRewrite = 4096;                          // 16 MB, which take less than a tenth of a second

    readonly SqliteConnection connection;
    readonly CheckpointWorker? checkpointWorker;
    readonly Random random;
    readonly bool isInMemory;
    readonly Dictionary<string, SqliteCommand> prepared = [];
    readonly HashSet<string> changed = [], damaged = [];
    sqlite3_stmt? version;
    long? dataVersion;
    long objectBytes, growth;
    string? counted;
    volatile bool isDamaged;

    internal BackendStore(SqliteConnection connection, CheckpointWorker? checkpointWorker)
    {
        (this.connection, this.checkpointWorker) = (connection, checkpointWorker);
        isInMemory = connection.DataSource == "";
        random = isInMemory ? new(1) : Random.Shared;
        RecordChecksums.RegisterFunctions(connection, ReportDamage);
        RecordChecksums.Prepare(connection);
    }

    /// Keeps other programs out of the folder while the database is open.
    internal FolderLock? Lock { get; set; }

    /// The folder of the server's database file, or the folder for temporary files if the database is only in memory.
    public string Folder => Path.GetDirectoryName(connection.DataSource) is { Length: > 0 } folder ? folder : Path.GetTempPath();

    /// Draws a random seed, which the caller stores in the online world's database. If the database is only in memory, as in tests, the sequence of seeds is
    /// always the same.
    public int CreateSeed() => random.Next();

    /// Creates a random id of hexadecimal digits. It can't be predicted, unless the server's database is only in memory, as in tests, which must be
    /// repeatable.
    public string CreateId(int length)
    {
        if (!isInMemory) return RandomNumberGenerator.GetHexString(length, lowercase: true);
        return string.Concat(Enumerable.Range(0, length).Select(_ => random.Next(16).ToString("x")));
    }

    /// Completes when everything written so far is safely on the disk. Others may be told of a change only then. Fails if the disk does.
    public Task Flushed => checkpointWorker?.Flushed ?? Task.CompletedTask;

    /// True if the online world's database file was removed or replaced, or the disk has failed: further changes would not last.
    public bool IsLost => checkpointWorker?.IsLost == true;

    /// Runs the work in a transaction, and rolls back if it throws. Adds the paths of all changed records to changedPaths.
    public T Transact<T>(Func<T> work, ICollection<string>? changedPaths = null)
    {
        changed.Clear();
        objectBytes = 0;
        var rows = raw.sqlite3_total_changes(connection.Handle);
        Execute("BEGIN IMMEDIATE");
        try
        {
            var result = work();
            Execute("COMMIT");
            if (raw.sqlite3_total_changes(connection.Handle) != rows) checkpointWorker?.OnCommitted(objectBytes + changed.Count * BytesForARecord);
            foreach (var path in changed) changedPaths?.Add(path);
            return result;
        }
        finally
        {
            if (raw.sqlite3_get_autocommit(connection.Handle) == 0) Execute("ROLLBACK");      // a full disk may have rolled back already
            if (isDamaged) DeleteDamagedRows();
        }
    }

    public JsonNode? Read(string path) => ReadText(path) is { } json ? JsonNode.Parse(json) : null;

    public string? ReadText(string path) => Command($"SELECT json FROM node WHERE path = $1 AND {RecordChecksums.IsRecordIntact}", path)
        .ExecuteScalar() as string;

    public T? Read<T>(string path) where T : class => ReadText(path) is { } json ? RecordSerializer.Parse<T>(json) : null;

    public void Write<T>(string path, T record)
    {
        var text = RecordSerializer.Serialize(record);
        Grow(path, text.Length);
        Execute("""
            INSERT INTO node VALUES ($1, $2, $3, sum_of($1, $2, $3)) ON CONFLICT (path) DO UPDATE SET json = excluded.json, sum = excluded.sum
            """, path, ParentOf(path), text);
        changed.Add(path);
    }

    public void Delete(string path)
    {
        Grow(path, -path.Length);
        if (Execute("DELETE FROM node WHERE path = $1", path) > 0) changed.Add(path);
    }

    /// Runs a part of a transaction, and also returns by how many bytes the user's own records have grown.
    internal (T Answer, long Growth) Count<T>(Func<T> work, string userId)
    {
        (counted, growth) = ($"/{userId}", 0);
        try { return (work(), growth); }
        finally { counted = null; }
    }

    /// The size of all records that belong to the user, measured like their growth. Searches the whole database.
    internal long Measure(string userId) => (long)Command("""
        SELECT (SELECT coalesce(sum(length(path) + length(json)), 0) FROM node WHERE path IN (SELECT path FROM node WHERE instr(path, $1)))
            + (SELECT coalesce(sum(length(kind) + length(key)), 0) FROM seen WHERE instr('/' || key, $1))
        """, $"/{userId}").ExecuteScalar()!;

    /// The direct children of a path, sorted by key.
    public List<Child> Children(string parent) => Rows(
        Command($"SELECT path, json FROM node WHERE parent = $1 AND {RecordChecksums.IsRecordIntact} ORDER BY path", parent), ChildOf);

    public long CountChildren(string parent) => (long)Command("SELECT count(*) FROM node WHERE parent = $1", parent).ExecuteScalar()!;

    /// The names of all records below this path that have children themselves.
    public List<string> ParentsIn(string path) => Rows(Command("SELECT DISTINCT parent FROM node WHERE parent > $1 AND parent < $2",
        $"{path}/", $"{path}{(char)('/' + 1)}"), row => row.GetString(0).Split('/')[^1]);

    /// Returns at most this number of children of a database node: those with the greatest keys, in ascending order. Keys after upToKey are ignored.
    public List<Child> LastChildren(string parent, int most, string? upToKey = null)
    {
        var last = Rows(Command($"SELECT path, json FROM node WHERE path > $1 AND path <= $2 AND {RecordChecksums.IsRecordIntact} ORDER BY path DESC LIMIT $3",
            $"{parent}/", upToKey == null ? $"{parent}{(char)('/' + 1)}" : $"{parent}/{upToKey}", most), ChildOf);
        last.Reverse();
        return last;
    }

    /// Deletes all children but the last ones by key.
    public void KeepLastChildren(string parent, int kept)
    {
        var sizes = Rows(Command("""
            DELETE FROM node WHERE path > $1 AND path <= (SELECT path FROM node WHERE path > $1 AND path <= $2 ORDER BY path DESC LIMIT 1 OFFSET $3)
            RETURNING length(path) + length(json)
            """, $"{parent}/", $"{parent}{(char)('/' + 1)}", kept), row => row.GetInt64(0));
        if (IsCounted(parent)) growth -= sizes.Sum();
    }

    /// The children whose field has this JSON value, or with isStart also a greater one. In the order of the field, then of the keys.
    public List<Child> ChildrenBy(string parent, string field, string value, bool isStart = false, int limit = int.MaxValue)
    {
        const string All = $"SELECT path, json FROM node WHERE parent = $1 AND {RecordChecksums.IsRecordIntact} AND ", Name = "json_extract(json, '$.name')";
        const string Field = $"CASE WHEN {RecordChecksums.IsRecordIntact} THEN json_extract(json, $4) END";        // a damaged text may be no JSON
        const string Equal = " = json_extract($2, '$') ORDER BY path", From = " >= json_extract($2, '$') ORDER BY ", Limit = " LIMIT $3";
        return Rows(field == "name"                               // SQLite uses an index only for exactly the expression it was created with
            ? Command(isStart ? All + Name + From + Name + ", path" + Limit : All + Name + Equal + Limit, parent, value, limit)
            : Command(isStart ? All + Field + From + Field + ", path" + Limit : All + Field + Equal + Limit, parent, value, limit, $"$.\"{field}\""), ChildOf);
    }

    public bool HasSeen(string kind, string key) => Command("SELECT 1 FROM seen WHERE kind = $1 AND key = $2", kind, key).ExecuteScalar() != null;

    /// Remembers that something has happened, so that it is done only once. True the first time, false if the key was already stored.
    public bool MarkSeen(string kind, string key)
    {
        var isNew = Execute("INSERT OR IGNORE INTO seen VALUES ($1, $2, sum_of($1, $2))", kind, key) > 0;
        if (isNew && IsCounted($"/{key}")) growth += kind.Length + key.Length;
        return isNew;
    }

    /// Deletes all records and files that belong to the user, except for the newest version of his file with the name keptFile, and removes him from the
    /// records of others.
    internal void DeleteAllOf(string userId, string keptFile)
    {
        var step = $"/{userId}/";
        changed.UnionWith(Rows(Command($"""
            DELETE FROM node WHERE instr(path || '/', $1) OR CASE WHEN {RecordChecksums.IsRecordIntact} THEN json_extract(json, '$.userId') END =
                $2 RETURNING path
            """, step, userId), row => row.GetString(0)));
        Execute("""
            DELETE FROM object WHERE instr(path, $1) AND (substr(path, -length($2) - 1) <> '/' || $2
                OR generation < (SELECT max(newer.generation) FROM object AS newer WHERE newer.path = object.path AND newer.metadata NOT NULL))
            """, step, keptFile);
        Execute("DELETE FROM seen WHERE instr('/' || key || '/', $1)", step);
        foreach (var (path, record) in Rows(Command($"SELECT path, json FROM node WHERE instr(json, $1) AND {RecordChecksums.IsRecordIntact}", $"\"{userId}\""),
            row => (row.GetString(0), JsonNode.Parse(row.GetString(1))!)))
        {
            if (IsAbout(record, userId)) Delete(path);
            else Write(path, record);
        }
    }

    /// Removes the user's id from the keys and lists of a record, and all entries of lists that name him. True if the record itself names him.
    static bool IsAbout(JsonNode? record, string userId)
    {
        switch (record)
        {
            case JsonObject fields:
                fields.Remove(userId);
                return fields.Count(field => IsAbout(field.Value, userId)) > 0;
            case JsonArray list:
                list.RemoveAll(entry => IsAbout(entry, userId));
                return false;
            default:
                return record is JsonValue value && value.TryGetValue(out string? text) && text == userId;
        }
    }

    /// Removes deleted data from the file's free pages and its log, a piece at a time. False while there is more. Not within a transaction.
    internal bool ScrubStep()
    {
        var before = Pages("PRAGMA freelist_count");
        Rows(Command("PRAGMA incremental_vacuum(500)"), _ => true);
        if (Pages("PRAGMA freelist_count") is > 0 and var left && left < before) return false;
        // When SQLite moves a record to another page, a copy can remain in the unused part of the old one. Only rewriting the whole file removes it.
        if (Pages("PRAGMA page_count") <= MaxPagesToRewrite) Execute("VACUUM");
        checkpointWorker?.Empty();
        return true;

        long Pages(string pragma) => (long)Command(pragma).ExecuteScalar()!;
    }

    /// Copies the file of the server's database once an hour. Damage that is found on the way is repaired at the next transaction.
    internal void Copy(DateTime now) => checkpointWorker?.Copy(now, () => isDamaged = true);

    internal void DeleteCopies() => checkpointWorker?.DeleteCopies();

    /// Writes a copy of the server's database into a new file.
    public void CopyTo(string path) => Execute("VACUUM INTO $1", path);

    /// True if another program has written to the database file since the last call. Called every second, so it allocates nothing.
    internal bool WasChangedElsewhere()
    {
        if (version is null)
            SqliteException.ThrowExceptionForRC(raw.sqlite3_prepare_v2(connection.Handle, "PRAGMA data_version", out version), connection.Handle);
        var answer = raw.sqlite3_step(version);
        if (answer == raw.SQLITE_BUSY) return false;              // another program is writing: the next call will tell
        SqliteException.ThrowExceptionForRC(answer, connection.Handle);
        var before = dataVersion;
        dataVersion = raw.sqlite3_column_int64(version, 0);
        raw.sqlite3_reset(version);
        return dataVersion != before;
    }

    internal static string ParentOf(string path) => path[..Math.Max(0, path.LastIndexOf('/'))];

    public void Dispose()
    {
        const int NoCheckpointOnClose = 1006;
        var (path, isReplaced) = (connection.DataSource, checkpointWorker?.IsReplaced == true);
        if (isReplaced) raw.sqlite3_db_config(connection.Handle, NoCheckpointOnClose, 1, out _);
        // the file was removed or its disk has failed: only its log remains to be emptied
        else if (IsLost) raw.sqlite3_wal_checkpoint_v2(connection.Handle, "main", raw.SQLITE_CHECKPOINT_TRUNCATE, out _, out _);
        checkpointWorker?.Dispose();
        version?.Dispose();
        foreach (var command in prepared.Values) command.Dispose();
        connection.Dispose();
        // the log of the old file would damage the new one in its place
        foreach (var ending in isReplaced ? (string[])["-wal", "-shm"] : []) File.Delete(path + ending);
        Lock?.Dispose();
    }

    bool IsCounted(string path) => counted != null && path.Contains(counted);

    void Grow(string path, int length)
    {
        if (!IsCounted(path)) return;
        growth += length - ((long?)Command("SELECT length(json) FROM node WHERE path = $1", path).ExecuteScalar() ?? -path.Length);
    }

    /// Reports a damaged record of the database. Queries leave it out, and it is deleted at the end of the next transaction. Backups may still contain it.
    void ReportDamage(string path)
    {
        isDamaged = true;
        if (damaged.Add(path)) VududuzLogger.LogReportedError($"{path} has been damaged on the disk, and is gone");
    }

    void DeleteDamagedRows()
    {
        RecordChecksums.DeleteDamagedRows(connection);
        isDamaged = false;
    }

    int Execute(string sql, params ReadOnlySpan<object?> values)
    {
        try { return Command(sql, values).ExecuteNonQuery(); }
        catch (SqliteException e) when (BackendStoreFactory.MayBeDamage(e))    // the next transaction repairs the damage
        {
            isDamaged = true;
            throw;
        }
    }

    /// Creates a command whose parameters are $1, $2 and so on. Values are never part of the SQL text.
    SqliteCommand Command(string sql, params ReadOnlySpan<object?> values)
    {
        if (!prepared.TryGetValue(sql, out var command)) prepared[sql] = command = new(sql, connection);
        command.Parameters.Clear();
        for (var i = 0; i < values.Length; i++) command.Parameters.AddWithValue($"${i + 1}", values[i] ?? DBNull.Value);
        return command;
    }

    static List<T> Rows<T>(SqliteCommand command, Func<SqliteDataReader, T> read)
    {
        using var reader = command.ExecuteReader();
        List<T> rows = [];
        while (reader.Read()) rows.Add(read(reader));
        return rows;
    }

    static Child ChildOf(SqliteDataReader row) => new(row.GetString(0).Split('/')[^1], row.GetString(1));
}

public readonly record struct Child(string Key, string Json)
{
    public JsonNode Parse() => JsonNode.Parse(Json)!;
    public T Parse<T>() => RecordSerializer.Parse<T>(Json);
}
