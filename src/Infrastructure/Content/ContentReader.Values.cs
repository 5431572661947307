/*
 * Turns JSON into objects by the Shape of the wanted type. Read picks the way by type and JSON
 * kind; Object, Items and Entries read what is nested, and Make begins an object, has Fill set its
 * members through Read again, and ends it. Mistakes in the content are collected and give null, so
 * that one pass can report many. The steps list holds the path to the current value for those
 * messages, so whoever adds a step must remove it afterwards.
 */
using System.Collections;
using System.Reflection;
using System.Text.Json;

namespace Infrastructure.Content;

partial class ContentReader
{
    const int MaxReported = 40;

    /// <summary>
    /// A kind given by its bare name is made from this, so its required members are reported as
    /// missing.
    /// </summary>
    static readonly JsonElement emptyJson = JsonDocument.Parse("{}").RootElement;

    readonly List<Step> steps = [];
    readonly Dictionary<string, HashSet<string>> files = [];
    string file = "";

    /// <summary>
    /// Name is null for items of a list, which Index tells apart.
    /// </summary>
    readonly record struct Step(string? Name, int Index = 0);

    void Fill(object target, JsonElement json, Shape shape, string? given = null)
    {
        foreach (var member in json.EnumerateObject())
        {
            // Object has already used "do" to choose the kind, so it isn't a member here.
            if (member.Name == "do" || SkippedMembers.Contains(member.Name)) continue;
            // A null result, as after a mistake, isn't set: the member keeps the value it had.
            if (!shape.Members.TryGetValue(member.Name, out var known)) Mistake(Unknown("member", member.Name, shape.Members.Keys));
            else if (Read(member.Value, known.Type, new(member.Name), known) is { } value) known.Set(target, value);
        }
        // A required member may be absent from the JSON if `given` names it.
        foreach (var (name, member) in shape.Members)
            if (member.IsRequired && name != given && !json.TryGetProperty(name, out _)) Mistake($"\"{name}\" is missing");
    }

    /// Reads a value of this type from JSON. `step` is the value's name or index, for the position in messages about mistakes; `member` is the property that
    /// gets the value, if any. Null after a mistake in the content.
    object? Read(JsonElement json, Type type, Step step, Shape.Member? member = null)
    {
        steps.Add(step);
        type = Nullable.GetUnderlyingType(type) ?? type;
        // A converter on the member goes before one that the type's shape has.
        var value = member?.Converter == null ? Read(json, type) : Converted(json, type, member.Converter);
        if (OnValue != null && value != null && member?.Property != null) Check(value, member.Property);
        steps.RemoveAt(steps.Count - 1);
        return value;
    }

    /// Checks the limits that a member's attributes set. Skipped in the game, whose content was checked before.
    void Check(object value, PropertyInfo member)
    {
        if (member.GetCustomAttribute<AllowedRangeAttribute>() is { } limits && !limits.Includes(Convert.ToDouble(value)))
            Mistake($"{value} doesn't lie between {limits.Least} and {limits.Most}");
        // An empty name passes, and so does any name if the folder is missing or holds no files.
        if (member.GetCustomAttribute<FileReferenceAttribute>() is { } mark && value is string name
            && name != "" && FilesIn(mark.Folder) is { Count: > 0 } known && !known.Contains(name))
            Mistake(Unknown("file", name, known));
    }

    /// The names of the files in this folder. Empty if the content comes without its pictures.
    HashSet<string> FilesIn(string path)
    {
        // Each folder is listed once per reader; files that appear later aren't noticed.
        if (!files.TryGetValue(path, out var names))
            files[path] = names = Directory.Exists(Path.Combine(folder, path))
                ? [.. Directory.EnumerateFiles(Path.Combine(folder, path)).Select(name => Path.GetFileNameWithoutExtension(name))] : [];
        return names;
    }

    object? Read(JsonElement json, Type type)
    {
        // Enums must come first: their type code is that of the underlying number, so the switch
        // would take them for integers.
        if (type.IsEnum) return Member(json, type);
        var isNumber = json.ValueKind == JsonValueKind.Number;
        switch (Type.GetTypeCode(type))
        {
            case TypeCode.String: return json.ValueKind == JsonValueKind.String ? json.GetString() : Mistake("expected a text");
            case TypeCode.Boolean: return json.ValueKind is JsonValueKind.True or JsonValueKind.False ? json.GetBoolean() : Mistake("expected true or false");
            // TryGetInt32 refuses fractions and overflow: both 1.5 and 3000000000 are mistakes
            // here, while the latter fits an Int64.
            case TypeCode.Int32: return isNumber && json.TryGetInt32(out var int32) ? int32 : Mistake("expected a whole number");
            case TypeCode.Int64: return isNumber && json.TryGetInt64(out var int64) ? int64 : Mistake("expected a whole number");
            case TypeCode.Single: return isNumber ? json.GetSingle() : Mistake("expected a number");
            case TypeCode.Double: return isNumber ? json.GetDouble() : Mistake("expected a number");
        }
        var shape = Shape.Of(type);
        if (shape.Converter != null) return Converted(json, type, shape.Converter);
        // The order of the cases matters. A text is taken as the name of a kind if the type has
        // kinds, then goes to the type's own parser, and is looked up as the name of a row only if
        // it has neither.
        return json.ValueKind switch
        {
            JsonValueKind.Array when shape.Item != null => Items(json, type, shape.Item),
            JsonValueKind.Object when shape.Add != null => Entries(json, shape),
            JsonValueKind.Object when shape.Item == null => Object(json, type),
            JsonValueKind.String when shape.Kinds != null => Kind(json.GetString()!, shape) is { } kind ? Make(emptyJson, Shape.Of(kind)) : null,
            JsonValueKind.String when shape.Parse != null => shape.Parse(json.GetString()!) ?? Mistake($"can't read \"{json.GetString()}\""),
            JsonValueKind.String when tables.TryGetValue(type, out var table) => Reference(json.GetString()!, table),
            _ => Mistake(shape.Item != null ? "expected a list" : tables.ContainsKey(type) ? "expected a name or an object" : "expected an object"),
        };
    }

    object? Converted(JsonElement json, Type type, JsonSerializerOptions converter)
    {
        // Converters throw on bad content; these exceptions become a mistake so that reading goes
        // on. Others pass through.
        try { return json.Deserialize(type, converter); }
        catch (Exception e) when (e is JsonException or FormatException or ArgumentException) { return Mistake($"can't read {json.GetRawText()}"); }
    }

    object? Member(JsonElement json, Type type)
    {
        if (json.ValueKind != JsonValueKind.String) return Mistake($"expected one of {string.Join(", ", Enum.GetNames(type))}");
        return Member(json.GetString()!, type);
    }

    object? Member(string name, Type type) =>
        Enum.TryParse(type, name, ignoreCase: true, out var value) && Enum.IsDefined(type, value!) ? value
        : Mistake(Unknown(type.Name, name, Enum.GetNames(type)));

    /// Finds the content row to which a name refers. If it doesn't exist, reports a mistake and returns the most similar one, so that checking can continue.
    object? Reference(string name, Dictionary<string, object> table)
    {
        if (!table.TryGetValue(name, out var row))
        {
            Mistake(Unknown("name", name, table.Keys));
            // The nearest row is returned however little it resembles the name; only the message's
            // suggestion has a limit. With an empty table there is none, and the result is null.
            return Nearest(name, table.Keys) is { } other && table[other] is not Array ? table[other] : null;
        }
        // An array in the table marks a row whose object doesn't exist yet, so there is nothing to
        // refer to.
        return row is Array ? Mistake($"\"{name}\" is made by a constructor and must be read before whoever names it") : row;
    }

    Type? Kind(string name, Shape shape) =>
        shape.Kinds!.TryGetValue(name, out var kind) ? kind : (Type?)Mistake(Unknown("kind", name, shape.Kinds.Keys));

    object? Object(JsonElement json, Type type)
    {
        var shape = Shape.Of(type);
        if (shape.Kinds != null)
        {
            if (!json.TryGetProperty("do", out var name) || name.ValueKind != JsonValueKind.String) return Mistake("\"do\" is missing");
            return Kind(name.GetString()!, shape) is { } kind ? Make(json, Shape.Of(kind)) : null;
        }
        var made = Make(json, shape);
        // The place must be taken now, while the steps still lead to this object.
        if (tables.ContainsKey(type)) places[made] = Place();
        return made;
    }

    object Make(JsonElement json, Shape shape)
    {
        var begun = shape.Begin();
        Fill(begun, json, shape);
        var value = shape.End(begun);
        // Nested values are announced before the one that holds them, since Fill has finished.
        // Place is passed as a method and reads the current steps, so the receiver must call it at
        // once.
        OnValue?.Invoke(value, Place);
        return value;
    }

    object Items(JsonElement json, Type type, Type itemType)
    {
        // Items that couldn't be read are left out, but the index in messages counts them: if the
        // second of three is wrong, index 1 is reported and two items remain.
        object[] read = [.. json.EnumerateArray().Select((item, index) => Read(item, itemType, new(null, index))).OfType<object>()];
        var items = Array.CreateInstance(itemType, read.Length);
        read.CopyTo(items, 0);
        // An array also serves where an interface such as IReadOnlyList is wanted. Other types
        // need a constructor without parameters and must implement IList.
        if (type.IsInstanceOfType(items)) return items;
        var list = (IList)Activator.CreateInstance(type)!;
        foreach (var item in items) list.Add(item);
        return list;
    }

    object Entries(JsonElement json, Shape shape)
    {
        var entries = shape.Begin();
        var (keyType, valueType) = (shape.Add!.GetParameters()[0].ParameterType, shape.Add.GetParameters()[1].ParameterType);
        foreach (var entry in json.EnumerateObject())
        {
            // Added before the key is read, so that a mistake in the key has its place too. After
            // such a mistake the value isn't read.
            steps.Add(new(entry.Name));
            if (Key(entry.Name, keyType) is { } key && Read(entry.Value, valueType) is { } value) shape.Add.Invoke(entries, [key, value]);
            steps.RemoveAt(steps.Count - 1);
        }
        return entries;
    }

    object? Key(string name, Type type)
    {
        if (type == typeof(string)) return name;
        if (type.IsEnum) return Member(name, type);
        return int.TryParse(name, out var number) ? number : Mistake("expected a whole number as name");
    }

    /// The message for an unknown name: "unknown effect "pioson"; "poison"?" Without a similar name, it lists some that are known.
    public static string Unknown(string what, string name, IEnumerable<string> known)
    {
        string[] names = [.. known];
        var nearest = Nearest(name, names);
        // Longer names may differ more: "pioson" has 6 letters, so 1 + 6 / 4 = 2 edits are
        // allowed, just what "poison" needs.
        var suggestion = nearest != null && Distance(name, nearest) <= 1 + name.Length / 4 ? $"; \"{nearest}\"?"
            : names.Length is > 0 and <= MaxReported ? $"; one of {string.Join(", ", names)}" : "";
        return $"unknown {what} \"{name}\"{suggestion}";
    }

    /// The most similar known name. Of two equally similar ones, the one with the longer common beginning.
    static string? Nearest(string name, IEnumerable<string> known) => known.MinBy(other => (Distance(name, other), -name.AsSpan().CommonPrefixLength(other)));

    /// The edit distance between two names.
    static int Distance(string a, string b)
    {
        // Holds one row of the distance table. At first row[j] is j: that many letters must be
        // added to an empty name.
        var row = Enumerable.Range(0, b.Length + 1).ToArray();
        for (var i = 1; i <= a.Length; i++)
        {
            // Keeps the previous row's value at j - 1, which the loop overwrites. The right side
            // of the tuple is evaluated before either assignment, so diagonal gets the old row[j].
            // For "ab" and "b" the row goes from 0, 1 to 1, 1 and then 2, 1: distance 1. Case
            // costs nothing.
            var diagonal = row[0];
            row[0] = i;
            for (var j = 1; j <= b.Length; j++)
                (diagonal, row[j]) = (row[j], Math.Min(Math.Min(row[j], row[j - 1]) + 1,
                    diagonal + (char.ToLowerInvariant(a[i - 1]) == char.ToLowerInvariant(b[j - 1]) ? 0 : 1)));
        }
        return row[^1];
    }
}
