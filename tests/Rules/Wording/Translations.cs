using Game.StaticData;
using Infrastructure.Content;
using Infrastructure.Localization;

namespace Tests.Wording;

/// What is written in each language, beside the English texts and names of the tables.
sealed class Translations(IGameStaticDataContainer content, string folder)
{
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
    public IEnumerable<string> Mistakes() =>
    [
        .. from gap in Languages.SelectMany(language => Missing(language).Select(key => (Key: key, Language: language.GetLanguageCode())))
           group gap.Language by gap.Key into gaps
           select $"texts/*/{TextBook.SourceOf(gaps.Key)}.txt: {gaps.Key} = {English[gaps.Key].ReplaceLineEndings("\\n")} is missing in {string.Join(", ", gaps)}",
        .. from language in Languages
           from text in Read(language)
           where !English.ContainsKey(text.Key)
           group language.GetLanguageCode() by (text.Source, text.Key) into strange
           select $"texts/*/{strange.Key.Source}.txt: {ContentReader.Unknown("key", strange.Key.Key, English.Keys)}, in {string.Join(", ", strange)}",
    ];

    string Folder(GameLanguages language) => Path.Combine(folder, "texts", language.GetLanguageCode());
}
