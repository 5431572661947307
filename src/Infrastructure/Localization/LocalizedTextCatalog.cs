using System.Collections.Concurrent;
using System.Collections.Frozen;
using System.Text.RegularExpressions;
using Infrastructure.Content;

namespace Infrastructure.Localization;

/// The texts of one language. Each file is read when one of its texts is first needed.
public sealed partial class LocalizedTextCatalog(GameLanguages language, string? folder = null)
{
    const string Rest = "General";

    // From all languages, since texts such as heroes' names have no English file: the English ones are in their tables.
    static readonly FrozenDictionary<string, string>.AlternateLookup<ReadOnlySpan<char>> sources = Enum.GetValues<GameLanguages>()
        .SelectMany(language => ContentFileReader.Names(Folder(language))).Distinct()
        .ToFrozenDictionary(name => name, StringComparer.OrdinalIgnoreCase)
        .GetAlternateLookup<ReadOnlySpan<char>>();

    readonly ConcurrentDictionary<string, string> texts = [];
    readonly ConcurrentDictionary<string, bool> read = [];

    public GameLanguages Language => language;

    public string? Find(string key)
    {
        if (texts.TryGetValue(key, out var text)) return text;
        Load(SourceOf(key));
        return texts.GetValueOrDefault(key);
    }

    /// The name of the file that contains a localized text: the first part of the text's key, or the general file if there is none of that name.
    public static string SourceOf(string key)
    {
        var end = key.IndexOf('.');
        return end > 0 && sources.TryGetValue(key.AsSpan(0, end), out var source) ? source : Rest;
    }

    /// Reads a file of texts in advance, so that the first text from it causes no delay.
    public void Load(string source)
    {
        if (read.ContainsKey(source)) return;
        var path = $"{folder ?? Folder(language)}/{source}.txt";
        if (ContentFileReader.Exists(path))
            foreach (var (key, text) in LocalizationFileReader.Read(path)) texts[key] = language == GameLanguages.French
                ? GapAtMark.Replace(text, "\u00A0") : text;
        read[source] = true;
    }

    /// The same texts in another language, with the same files loaded.
    public LocalizedTextCatalog In(GameLanguages other)
    {
        var catalog = new LocalizedTextCatalog(other);
        foreach (var source in read.Keys) catalog.Load(source);
        return catalog;
    }

    /// Matches the places for non-breaking spaces in French texts: the spaces inside « » and before ! ? : ; %, and the missing one between a number and %.
    [GeneratedRegex(@"(?<=«) | (?=[!?:;»%])|(?<=[\d}])(?=%(?!>))")]
    static partial Regex GapAtMark { get; }

    static string Folder(GameLanguages language) => $"texts/{language.GetLanguageCode()}";
}
