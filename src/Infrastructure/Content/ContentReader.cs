using System.Collections.Concurrent;
using System.Reflection;
using System.Text;
using System.Text.Json;

namespace Infrastructure.Content;

/// Creates objects from JSON tables: members by name, subclasses by the word after "do", references by row name. Collects all mistakes with their places
/// instead of stopping at the first.
public sealed partial class ContentReader
{
    static readonly JsonDocumentOptions readOptions = new()
    {
        AllowTrailingCommas = true,
        CommentHandling = JsonCommentHandling.Skip,
        AllowDuplicateProperties = false,
    };

    readonly string folder;
    readonly Dictionary<Type, Dictionary<string, object>> tables;
    readonly Dictionary<Type, object> singles = [];
    readonly List<Row> rows = [];
    readonly Dictionary<object, string> places = new(ReferenceEqualityComparer.Instance);
    readonly List<string> mistakes = [];

    readonly record struct Row(Type Type, object Begun, JsonElement? Json, string File, string? Name = null, string? NameMember = null);

    public ContentReader(string folder) : this(folder, []) { }

    ContentReader(string folder, Dictionary<Type, Dictionary<string, object>> tables) => (this.folder, this.tables) = (folder, tables);

    public string Folder => folder;
    public IReadOnlyList<string> Mistakes => mistakes;

    /// The place of a content row for error messages, such as "characters/heroes/hive.json: krix".
    public string PlaceOf(object row) => places[row];

    /// Called with each value inside a content row. The value's place is computed only on demand.
    public Action<object, Func<string>>? OnValue { get; init; }

    /// Members that this reader skips in all content rows, because other code reads them.
    public IReadOnlySet<string> SkippedMembers { get; init; } = new HashSet<string>();

    /// Adds the content rows of a file, or of all files in a folder. A row's name can be stored in one of its members.
    public void AddRows(Type type, string path, string? nameMember = null)
    {
        var table = tables[type] = tables.GetValueOrDefault(type) ?? [];
        foreach (var file in Files(path))
            foreach (var row in Parse(file)?.EnumerateObject() ?? default)
            {
                var begun = Shape.Of(type).Begin();
                if (nameMember != null) Shape.Of(type).Members[nameMember].Set(begun, row.Name);
                if (!table.TryAdd(row.Name, begun)) mistakes.Add($"{file}: {row.Name}: there is another one of this name");
                rows.Add(new(type, begun, row.Value, file, row.Name, nameMember));
            }
    }

    /// Adds a content file that describes a single object instead of a table.
    public void AddSingle(Type type, string file) => rows.Add(new(type, Shape.Of(type).Begin(), Parse(file), file));

    /// Fills the objects of all added content rows. Those created by a constructor come first, since references to them need the finished object.
    public void Link()
    {
        var made = rows.Where(row => row.Begun is object?[]).ToArray();
        var begun = rows.Where(row => row.Begun is not object?[]).ToArray();
        rows.Clear();
        foreach (var row in made) Fill(row);
        if (OnValue == null) FillSideBySide(begun);
        else foreach (var row in begun) Fill(row);
    }

    /// All content rows of a type, from all files.
    public Rows<T> Rows<T>() => new(tables[typeof(T)].Select(row => KeyValuePair.Create(row.Key, (T)row.Value)));

    /// Reports each value of a member that several content rows share, optionally with advice.
    public IEnumerable<string> FindDuplicates<T, TKey>(IEnumerable<T> rows, Func<T, TKey> key, string member, Func<TKey, string>? hint = null) where T
        : class =>
        from same in rows.GroupBy(key)
        where same.Count() > 1
        select $"{string.Join(", ", same.Select(PlaceOf))}: the same {member} \"{same.Key}\"{hint?.Invoke(same.Key)}";

    /// The subclasses of an abstract class, by the names with which content files select them in the property "do".
    public static IReadOnlyDictionary<string, Type> KindsOf(Type type) => Shape.Of(type).Kinds ?? new Dictionary<string, Type>();

    /// The members that content can set in a value of this type.
    public static IEnumerable<(string Name, Type Type, bool IsRequired, AllowedRangeAttribute? Limits)> MembersOf(Type type) =>
        from member in Shape.Of(type).Members
        select (member.Key, member.Value.Type, member.Value.IsRequired, member.Value.Property?.GetCustomAttribute<AllowedRangeAttribute>());

    internal object Rows(Type type) => typeof(ContentReader).GetMethod(nameof(Rows), [])!.MakeGenericMethod(type).Invoke(this, null)!;
    internal object Single(Type type) => singles[type];

    void Fill(Row row)
    {
        var shape = Shape.Of(row.Type);
        file = row.File;
        steps.Clear();
        if (row.Name != null) steps.Add(new(row.Name));
        if (row.Json is { ValueKind: JsonValueKind.Object } json) Fill(row.Begun, json, shape, row.NameMember);
        else if (row.Json != null) Mistake("expected an object");

        var whole = shape.End(row.Begun);
        places[whole] = Place();
        if (row.Name == null) singles[row.Type] = whole;
        else if (!ReferenceEquals(whole, row.Begun) && ReferenceEquals(tables[row.Type][row.Name], row.Begun)) tables[row.Type][row.Name] = whole;
    }

    /// Fills the objects of content rows in parallel, each thread with its own reader.
    void FillSideBySide(Row[] begun)
    {
        var (readers, found) = (new ConcurrentBag<ContentReader>(), new string[begun.Length][]);
        Parallel.ForEach(begun, () => new ContentReader(folder, tables) { SkippedMembers = SkippedMembers }, (row, _, place, reader) =>
        {
            reader.Fill(row);
            found[place] = [.. reader.mistakes];
            reader.mistakes.Clear();
            return reader;
        }, readers.Add);
        foreach (var reader in readers)
        {
            foreach (var (row, place) in reader.places) places[row] = place;
            foreach (var (type, single) in reader.singles) singles[type] = single;
        }
        mistakes.AddRange(found.SelectMany(row => row));
    }

    IEnumerable<string> Files(string path)
    {
        if (!Directory.Exists(Path.Combine(folder, path))) return [Path.ChangeExtension(path, "json")];
        return Directory.EnumerateFiles(Path.Combine(folder, path), "*.json")
            .Select(file => $"{path}/{Path.GetFileName(file)}").Order(StringComparer.Ordinal);
    }

    JsonElement? Parse(string file)
    {
        try
        {
            var json = JsonDocument.Parse(File.ReadAllBytes(Path.Combine(folder, file)), readOptions).RootElement;
            if (json.ValueKind == JsonValueKind.Object) return json;
            mistakes.Add($"{file}: expected an object");
        }
        catch (JsonException e) { mistakes.Add(ContentFileReader.Describe(e, file)); }
        catch (IOException e) { mistakes.Add($"{file}: {e.Message}"); }
        return null;
    }

    object? Mistake(string what)
    {
        mistakes.Add($"{Place()}: {what}");
        return null;
    }

    string Place()
    {
        var text = new StringBuilder(file);
        foreach (var step in steps)
            if (step.Name == null) text.Append('[').Append(step.Index).Append(']');
            else text.Append(text.Length == file.Length ? ": " : ".").Append(step.Name);
        return text.ToString();
    }
}
