using System.Security.Cryptography;
using System.Text;
using Game.StaticData;
using Infrastructure.Content;
using Infrastructure.Localization;

namespace Tests.Wording;

/// What is written in each language, beside the English texts and names of the tables.
sealed class Translations(IGameStaticDataContainer content, string folder)
{
    /// Has a sum for each English text from which the translations were made.
    public const string Sums = "texts/translated.txt";

    public static IReadOnlyList<GameLanguages> Languages { get; } =
        [.. Enum.GetValues<GameLanguages>().Where(language => ContentFile.Exists($"texts/{language.GetLanguageCode()}/General.txt"))];

    public IReadOnlyDictionary<string, string> English => field ??=
        Read(GameLanguages.English).Select(text => (text.Key, text.Text)).Concat(TableTexts.Of(content)).DistinctBy(text => text.Key).ToDictionary();

    public IEnumerable<(string Source, string Key, string Text)> Read(GameLanguages language) =>
        from source in ContentFile.Names(Folder(language))
        from text in TextFile.Read($"{Folder(language)}/{source}.txt")
        select (source, text.Key, text.Value);

    public IEnumerable<string> Missing(GameLanguages language)
    {
        if (language == GameLanguages.English) return [];
        var hasOwnScript = language.IsAsianLanguage() || language is GameLanguages.Russian or GameLanguages.Ukrainian;
        return English.Keys.Except(Read(language).Select(text => text.Key)).Except(hasOwnScript ? [] : TableTexts.ProperNames(content));
    }

    /// A line for each text, however many languages lack it or misspell its key.
    public IEnumerable<string> Mistakes()
    {
        var gaps = Languages.SelectMany(language => Missing(language).Select(key => (Key: key, Language: language.GetLanguageCode())))
            .ToLookup(gap => gap.Key, gap => gap.Language);
        var translated = ContentFile.Exists(Path.Combine(folder, Sums)) ? TextFile.Read(Path.Combine(folder, Sums)).ToDictionary() : [];
        return
        [
            .. from key in CodeTexts.Keys()
               where !English.ContainsKey(key) && !IsStart(key)
               select $"texts/en/{TextBook.SourceOf(key)}.txt: the code asks for {key}, which isn't there",
            .. from gap in gaps
               select $"{PlaceOf(gap.Key)} is missing in {string.Join(", ", gap)}",
            .. from text in English
               where !gaps.Contains(text.Key) && translated.GetValueOrDefault(text.Key) != SumOf(text.Value)
               select $"{PlaceOf(text.Key)} is newer than its translations. Once they say the same, \"./check translated\" remembers it",
            .. from language in Languages
               from text in Read(language)
               where !English.ContainsKey(text.Key)
               group language.GetLanguageCode() by (text.Source, text.Key) into strange
               select $"texts/*/{strange.Key.Source}.txt: {ContentReader.Unknown("key", strange.Key.Key, English.Keys)}, in {string.Join(", ", strange)}",
        ];
    }

    /// All translations say what the English texts say today.
    public void Remember(string file)
        => File.WriteAllLines(file, English.OrderBy(text => text.Key, StringComparer.Ordinal).Select(text => $"{text.Key} = {SumOf(text.Value)}"));

    /// The code completes it with the members of an enumeration.
    bool IsStart(string key) => English.Keys.Count(known => known.StartsWith(key, StringComparison.Ordinal)) >= 2;

    string PlaceOf(string key) => $"texts/*/{TextBook.SourceOf(key)}.txt: {key} = {English[key].ReplaceLineEndings("\n")}";

    static string SumOf(string text) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text)), 0, 3);

    string Folder(GameLanguages language) => Path.Combine(folder, "texts", language.GetLanguageCode());
}
