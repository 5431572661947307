using System.Security.Cryptography;
using System.Text;
using Game.StaticData;
using Infrastructure.Content;
using Infrastructure.Localization;

namespace Tests.Wording;

/// The texts of all languages, compared with the English texts and the names in the tables.
sealed class Translations(IGameStaticDataContainer content, string folder)
{
    /// This file has a checksum of each English text for which the translations were made.
    public const string Sums = "texts/translated.txt";

    public static IReadOnlyList<GameLanguages> Languages { get; } =
        [.. Enum.GetValues<GameLanguages>().Where(language => ContentFileReader.Exists($"texts/{language.GetLanguageCode()}/General.txt"))];

    public IReadOnlyDictionary<string, string> English => field ??=
        Read(GameLanguages.English).Select(text => (text.Key, text.Text)).Concat(TableTexts.Of(content)).DistinctBy(text => text.Key).ToDictionary();

    public IEnumerable<(string Source, string Key, string Text)> Read(GameLanguages language) =>
        from source in ContentFileReader.Names(Folder(language))
        from text in LocalizationFileReader.Read($"{Folder(language)}/{source}.txt")
        select (source, text.Key, text.Value);

    public IEnumerable<string> Missing(GameLanguages language)
    {
        if (language == GameLanguages.English) return [];
        var hasOwnScript = language.IsAsianLanguage() || language is GameLanguages.Russian or GameLanguages.Ukrainian;
        return English.Keys.Except(Read(language).Select(text => text.Key)).Except(hasOwnScript ? [] : TableTexts.ProperNames(content));
    }

    /// The languages in which a text is missing.
    ILookup<string, string> Gaps => field ??= Languages
        .SelectMany(language => Missing(language).Select(key => (Key: key, Language: language.GetLanguageCode())))
        .ToLookup(gap => gap.Key, gap => gap.Language);

    /// The checksums of the English texts when all translations were last confirmed.
    Dictionary<string, string> Translated => field ??= ContentFileReader.Exists(Path.Combine(folder, Sums)) ? LocalizationFileReader.Read(Path.Combine(folder, Sums)).ToDictionary() : [];

    /// Texts that exist in all languages, but whose translations haven't been confirmed yet.
    IEnumerable<string> Untold => English.Keys.Where(key => !Gaps.Contains(key) && Translated.GetValueOrDefault(key) != SumOf(English[key]));

    /// One line per text, even if several languages lack it or misspell its key.
    public IEnumerable<string> Mistakes() =>
    [
        .. from key in CodeTexts.Keys()
           where !English.ContainsKey(key) && !IsStart(key)
           select $"texts/en/{LocalizedTextCatalog.SourceOf(key)}.txt: the code asks for {key}, which isn't there",
        .. from asked in TableTexts.KeysIn(folder)
           where !English.ContainsKey(asked.Key) && !English.Keys.Any(known => known.StartsWith($"{asked.Key}.", StringComparison.Ordinal))
           select $"{asked.Place}: {ContentReader.Unknown("text", asked.Key, English.Keys)}",
        .. from gap in Gaps
           select $"{PlaceOf(gap.Key)} is missing in {string.Join(", ", gap)}",
        .. from key in Untold
           select Translated.ContainsKey(key)
               ? $"{PlaceOf(key)} is newer than its translations. Once they say the same, \"./check translated\" remembers it"
               : $"{PlaceOf(key)} is new, and stands in all languages. \"./check translated\" remembers it",
        .. from language in Languages
           from text in Read(language)
           where !English.ContainsKey(text.Key)
           group language.GetLanguageCode() by (text.Source, text.Key) into strange
           select $"texts/*/{strange.Key.Source}.txt: {ContentReader.Unknown("key", strange.Key.Key, English.Keys)}, in {string.Join(", ", strange)}",
    ];

    /// Stores that all translations match the current English texts. Returns the texts for which this is new. Texts that are missing in a language aren't
    /// included.
    public IReadOnlyList<string> Remember(string file)
    {
        var news = Untold.ToHashSet();
        File.WriteAllLines(file,
            from key in English.Keys.Order(StringComparer.Ordinal)
            let sum = news.Contains(key) ? SumOf(English[key]) : Translated.GetValueOrDefault(key)
            where sum != null
            select $"{key} = {sum}");
        return [.. news.Select(PlaceOf)];
    }

    /// The code appends the members of an enumeration to such keys.
    bool IsStart(string key) => English.Keys.Count(known => known.StartsWith(key, StringComparison.Ordinal)) >= 2;

    string PlaceOf(string key) => $"texts/*/{LocalizedTextCatalog.SourceOf(key)}.txt: {key} = {English[key].ReplaceLineEndings("\n")}";

    static string SumOf(string text) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text)), 0, 3);

    string Folder(GameLanguages language) => Path.Combine(folder, "texts", language.GetLanguageCode());
}
