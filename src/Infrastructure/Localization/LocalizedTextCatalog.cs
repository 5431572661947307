using System.Collections.Concurrent;
using System.Collections.Frozen;
using System.Text.RegularExpressions;
using Infrastructure.Content;

namespace Infrastructure.Localization;

/// The texts of one language. Each source is a file, read when somebody first asks for one of its texts.
public sealed partial class LocalizedTextCatalog(GameLanguages language, string? folder = null)
{
    const string Rest = "General";

    // Of all languages: names have no English file, since they stand in their tables.
    static readonly FrozenDictionary<string, string>.AlternateLookup<ReadOnlySpan<char>> sources = Enum.GetValues<GameLanguages>()
        .SelectMany(language => ContentFile.Names(Folder(language))).Distinct()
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

    /// The first word of a key names its source; what is too small for a file of its own stands with the general texts.
    public static string SourceOf(string key)
    {
        var end = key.IndexOf('.');
        return end > 0 && sources.TryGetValue(key.AsSpan(0, end), out var source) ? source : Rest;
    }

    /// Not before the first text of this source is needed, but without waiting then.
    public void Load(string source)
    {
        if (read.ContainsKey(source)) return;
        var path = $"{folder ?? Folder(language)}/{source}.txt";
        if (ContentFile.Exists(path))
            foreach (var (key, text) in LocalizationFileReader.Read(path)) texts[key] = language == GameLanguages.French
                ? GapAtMark.Replace(text, "\u00A0") : text;
        read[source] = true;
    }

    /// Another language, with all that has been read of this one.
    public LocalizedTextCatalog In(GameLanguages other)
    {
        var book = new LocalizedTextCatalog(other);
        foreach (var source in read.Keys) book.Load(source);
        return book;
    }

    /// French marks stand apart from their words, but begin or end no line without them.
    [GeneratedRegex(@"(?<=«) | (?=[!?:;»%])|(?<=[\d}])(?=%(?!>))")]
    static partial Regex GapAtMark { get; }

    static string Folder(GameLanguages language) => $"texts/{language.GetLanguageCode()}";
}
