using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.RegularExpressions;

namespace Infrastructure.Content;

/// Reads files under content/.
public static partial class ContentFileReader
{
    public static string Root { get; } = Path.Combine(AppContext.BaseDirectory, "content");

    static readonly JsonSerializerOptions strict = new()
    {
        PropertyNamingPolicy = JsonNamingPolicy.CamelCase,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
    };

    public static bool Exists(string path) => File.Exists(Path.Combine(Root, path));

    public static Stream Open(string path) => File.OpenRead(Path.Combine(Root, path));

    /// The names of the files in a folder, without extension, in a fixed order.
    public static IEnumerable<string> Names(string folder) => Directory.EnumerateFiles(Path.Combine(Root, folder))
        .Select(file => Path.GetFileNameWithoutExtension(file))
        .Order(StringComparer.Ordinal);

    /// Reads the table of a class marked with IsReadAlone. It can't refer to rows of other tables.
    public static T Table<T>() where T : class => ReadAlone(typeof(T)).Get<T>();
    public static Rows<T> Rows<T>() => ReadAlone(typeof(T)).Get<Rows<T>>();

    /// Reads named values from the file PATH.json, or from a folder of such files.
    public static IReadOnlyDictionary<string, T> Named<T>(string path) => Directory.Exists(Path.Combine(Root, path))
        ? Names(path).SelectMany(file => Named<T>($"{path}/{file}")).ToDictionary()
        : Read<Dictionary<string, T>>($"{path}.json");

    /// Reads a JSON file. A member that the type doesn't have is an error.
    public static T Read<T>(string path)
    {
        using var file = Open(path);
        try { return JsonSerializer.Deserialize<T>(file, strict)!; }
        catch (JsonException e) { throw new InvalidDataException(Describe(e, path), e); }
    }

    /// Reads a part of a JSON file. `owner` names it in errors.
    public static T Read<T>(JsonElement json, string owner)
    {
        try { return json.Deserialize<T>(strict)!; }
        catch (JsonException e) { throw new InvalidDataException($"{owner}: {WithoutPosition(e)}", e); }
    }

    /// An error message with the file and the line, counted from 1 as in editors.
    internal static string Describe(JsonException e, string path) => $"{path}, line {e.LineNumber + 1}: {WithoutPosition(e)}";

    /// Removes the position from the exception's message, since JsonException counts lines from 0, and in a JsonElement from the element's beginning.
    static string WithoutPosition(JsonException e) => PositionInMessage().Replace(e.Message, "");

    [GeneratedRegex(@"( \|)? LineNumber: .*")]
    private static partial Regex PositionInMessage();

    static TableSet ReadAlone(Type tableType)
    {
        var reader = new ContentReader(Root);
        var tables = TableSet.Read(reader, [tableType]);
        return reader.Mistakes.Count == 0 ? tables : throw new InvalidDataException(string.Join('\n', reader.Mistakes));
    }
}
