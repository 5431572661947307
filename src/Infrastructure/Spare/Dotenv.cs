using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Text.RegularExpressions;
using Infrastructure.Logging;

namespace Infrastructure.Spare;

/// Developer settings: NAME=value lines in a .env file above the program's folder.
public static partial class Dotenv
{
    static readonly string FILE_PATH = Path.Combine(AppContext.BaseDirectory, "..", ".env");
    static Dictionary<string, string>? variables;

    public static string GetFile() => File.Exists(FILE_PATH) ? File.ReadAllText(FILE_PATH) : "";

    public static void UnsafeSetFile(string content)
    {
        File.WriteAllText(FILE_PATH, content);
        variables = null;
    }

    /// Reads a developer setting from the .env file. False if it isn't set. Throws if its text isn't a valid value.
    public static bool TryGetValue<T>(string key, [MaybeNullWhen(false)] out T value)
    {
        variables ??= File.Exists(FILE_PATH) ? ParseEnvironmentFile(GetFile()) : [];
        var isSet = variables.TryGetValue(key, out var text);
        value = isSet ? (T)Convert.ChangeType(text!, Nullable.GetUnderlyingType(typeof(T)) ?? typeof(T), CultureInfo.InvariantCulture) : default;
        return isSet;
    }

    /// Parses NAME=value lines. Quotes keep spaces, and \\n is a line break in double quotes.
    public static Dictionary<string, string> ParseEnvironmentFile(string contents)
    {
        var parsed = new Dictionary<string, string>();
        foreach (var line in contents.Split('\n'))
            if (Variable().Match(line) is { Success: true } found) parsed[found.Groups[1].Value] = Unquote(found.Groups[2].Value);
            else VududuzLogger.LogWarning($".env Couldn't parse {line}");
        return parsed;
    }

    static string Unquote(string value) => value switch
    {
        ['"', .. var text, '"'] => text.Replace(@"\\n", "\n"),
        ['\'', .. var text, '\''] => text,
        "\"" or "'" => "",
        _ => value.Trim(),
    };

    [GeneratedRegex(@"^\s*([\w.-]+)\s*=\s*(.*)?\s*$")]
    private static partial Regex Variable();
}
