using System.Text;
using System.Text.Json;

namespace Infrastructure.Content;

/// Fills objects from tables: members by their names, kinds by the word after "do", other rows by the names they bear.
/// A mistake never stops it; in the end it tells them all, each with its place.
public sealed partial class ContentReader(string folder)
{
    static readonly JsonDocumentOptions forPeople = new()
    {
        AllowTrailingCommas = true,
        CommentHandling = JsonCommentHandling.Skip,
        AllowDuplicateProperties = false,
    };

    readonly Dictionary<Type, Dictionary<string, object>> tables = [];
    readonly List<Row> rows = [];
    readonly Dictionary<object, string> places = new(ReferenceEqualityComparer.Instance);
    readonly List<string> mistakes = [];

    readonly record struct Row(object Target, JsonElement Json, string File, string? Name);

    public IReadOnlyList<string> Mistakes => mistakes;

    /// Where a row stands, such as "heroes/hive.json: krix".
    public string PlaceOf(object row) => places[row];

    /// Is shown each value that is written inside a row, with its place, which is put into words only when asked for.
    public Action<object, Func<string>>? OnValue { get; init; }

    /// Members that somebody else reads, in whatever row they stand.
    public IReadOnlySet<string> Foreign { get; init; } = new HashSet<string>();

    /// The rows of a file, or of all files in a folder, in their order. They are empty until everything is linked.
    /// A row's name can be kept in one of its members.
    public IReadOnlyList<T> Table<T>(string path, string? nameMember = null) where T : class
    {
        var table = tables[typeof(T)] = tables.GetValueOrDefault(typeof(T)) ?? [];
        var found = new List<T>();
        foreach (var file in Files(path))
            foreach (var row in Parse(file)?.EnumerateObject() ?? default)
            {
                var target = Activator.CreateInstance<T>();
                if (nameMember != null) Shape.Of(typeof(T)).Members[nameMember].Set(target, row.Name);
                if (!table.TryAdd(row.Name, target)) mistakes.Add($"{file}: {row.Name}: there is another one of this name");
                rows.Add(new(target, row.Value, file, row.Name));
                places[target] = $"{file}: {row.Name}";
                found.Add(target);
            }
        return found;
    }

    /// A file that tells one object, filled when everything is linked.
    public T Single<T>(string file) where T : class
    {
        var target = Activator.CreateInstance<T>();
        if (Parse(file) is { } json) rows.Add(new(target, json, file, null));
        return target;
    }

    /// All rows of a kind by their names, from whatever files they come.
    public IReadOnlyDictionary<string, T> Rows<T>() where T : class => tables[typeof(T)].ToDictionary(row => row.Key, row => (T)row.Value);

    public void Link()
    {
        foreach (var row in rows)
        {
            file = row.File;
            steps.Clear();
            if (row.Name != null) steps.Add(new(row.Name));
            if (row.Json.ValueKind == JsonValueKind.Object) Fill(row.Target, row.Json, Shape.Of(row.Target.GetType()));
            else Mistake("expected an object");
        }
        rows.Clear();
    }

    IEnumerable<string> Files(string path)
    {
        if (!Directory.Exists(Path.Combine(folder, path))) return [$"{path}.json"];
        return Directory.EnumerateFiles(Path.Combine(folder, path), "*.json")
            .Select(file => $"{path}/{Path.GetFileName(file)}").Order(StringComparer.Ordinal);
    }

    JsonElement? Parse(string file)
    {
        try
        {
            var json = JsonDocument.Parse(File.ReadAllBytes(Path.Combine(folder, file)), forPeople).RootElement;
            if (json.ValueKind == JsonValueKind.Object) return json;
            mistakes.Add($"{file}: expected an object");
        }
        catch (Exception e) when (e is JsonException or IOException)
        {
            mistakes.Add($"{file}: {e.Message}");
        }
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
