using System.Globalization;
using Infrastructure.Logging;

namespace Infrastructure.Localization;

public static class GameLanguagesExtensions
{
    static readonly (string Code, string Name, string OwnName, string Culture)[] languages =      // in the order of the enum
    [
        ("en", "English", "English", "en-US"),
        ("fr", "French", "Français", "fr-FR"),
        ("de", "German", "Deutsch", "de-DE"),
        ("it", "Italian", "Italiano", "it-IT"),
        ("es", "Spanish", "Español", "es-ES"),
        ("zh-TW", "Traditional Chinese", "繁體中文", "zh-TW"),
        ("zh-CN", "Simplified Chinese", "简体中文", "zh-CN"),
        ("ko", "Korean", "한국어", "ko-KR"),
        ("ja", "Japanese", "日本語", "ja-JP"),
        ("uk", "Ukrainian", "Українська", "uk-UA"),
        ("ru", "Russian", "Русский", "ru-RU"),
        ("tr", "Turkish", "Türkçe", "tr-TR"),
        ("pt", "Portuguese", "Português", "pt-BR"),
    ];

    static readonly CultureInfo?[] cultures = new CultureInfo?[languages.Length];      // cached, since CultureInfo lookups allocate

    extension(GameLanguages language)
    {
        public string GetLanguageCode() => languages[(int)language].Code;

        /// The language's name in English.
        public string GetLanguageName() => languages[(int)language].Name;

        /// The language's name in that language.
        public string GetOwnName() => languages[(int)language].OwnName;

        /// The culture for dates, capitals and sorting. Numbers are formatted the same in all languages.
        public CultureInfo GetCulture() => cultures[(int)language] ??= new(languages[(int)language].Culture, useUserOverride: false)
        {
            NumberFormat = CultureInfo.GetCultureInfo("en-US").NumberFormat,
        };

        /// True for languages without spaces, whose punctuation is as wide as their characters.
        public bool IsWrittenWithoutBlanks() => language is GameLanguages.Japanese or GameLanguages.SimplifiedChinese or GameLanguages.TraditionalChinese;
        public bool IsAsianLanguage() => language is >= GameLanguages.TraditionalChinese and <= GameLanguages.Japanese;
    }

    public static GameLanguages GetLanguageByCode(string code) => Find(row => row.Code == code, $"Language code {code}");
    public static GameLanguages GetLanguageByName(string name) => Find(row => row.Name == name, $"Language {name}");

    /// The culture of a language code. English if the code is unknown.
    public static CultureInfo GetCultureInfoFromLanguageCode(string? code)
    {
        if (string.IsNullOrWhiteSpace(code))
            return English("Language code is null or empty. Defaulting to English.", "");
        var index = Array.FindIndex(languages, row => row.Code.Equals(code.Trim(), StringComparison.OrdinalIgnoreCase));
        return index < 0 ? English($"Language code {code} not recognized. Defaulting to English.", code) : ((GameLanguages)index).GetCulture();
    }

    /// The language of the system's menus, which may differ from that of its date format.
    public static GameLanguages FromSystemLanguage() => FromCulture(CultureInfo.CurrentUICulture);

    /// The game's language for a culture. English if the game isn't translated into it, or for Chinese without a script.
    public static GameLanguages FromCulture(CultureInfo culture)
    {
        for (; culture.Name != ""; culture = culture.Parent)
        {
            if (culture.Name == "zh-Hant") return GameLanguages.TraditionalChinese;
            if (culture.Name == "zh-Hans") return GameLanguages.SimplifiedChinese;
            if (Array.FindIndex(languages, row => row.Code == culture.Name) is var index and >= 0) return (GameLanguages)index;
        }
        return GameLanguages.English;
    }

    static GameLanguages Find(Predicate<(string Code, string Name, string, string)> isMatch, string what)
    {
        var index = Array.FindIndex(languages, isMatch);
        if (index >= 0) return (GameLanguages)index;
        VududuzLogger.LogWarning($"{what} not found. Defaulting to English.");
        return GameLanguages.English;
    }

    static CultureInfo English(string problem, string key)
    {
        VududuzLogger.LogReportedErrorOnce(problem, $"cultureInfo{key}");
        return GameLanguages.English.GetCulture();
    }
}
