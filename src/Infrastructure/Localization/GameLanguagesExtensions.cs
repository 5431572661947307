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

    static readonly CultureInfo?[] cultures = new CultureInfo?[languages.Length];      // asking .NET each time leaves garbage

    extension(GameLanguages language)
    {
        public string GetLanguageCode() => languages[(int)language].Code;

        /// In English.
        public string GetLanguageName() => languages[(int)language].Name;

        /// As those write it who speak it.
        public string GetOwnName() => languages[(int)language].OwnName;

        /// For dates, capitals and the order of names. Numbers look alike in all languages.
        public CultureInfo GetCulture() => cultures[(int)language] ??= new(languages[(int)language].Culture, useUserOverride: false)
        {
            NumberFormat = CultureInfo.GetCultureInfo("en-US").NumberFormat,
        };

        /// Its marks are as wide as its signs, too.
        public bool IsWrittenWithoutBlanks() => language is GameLanguages.Japanese or GameLanguages.SimplifiedChinese or GameLanguages.TraditionalChinese;
        public bool IsAsianLanguage() => language is >= GameLanguages.TraditionalChinese and <= GameLanguages.Japanese;
    }

    public static GameLanguages GetLanguageByCode(string code) => Find(row => row.Code == code, $"Language code {code}");
    public static GameLanguages GetLanguageByName(string name) => Find(row => row.Name == name, $"Language {name}");

    /// Never fails: dates and numbers are written the English way at worst.
    public static CultureInfo GetCultureInfoFromLanguageCode(string? code)
    {
        if (string.IsNullOrWhiteSpace(code))
            return English("Language code is null or empty. Defaulting to English.", "");
        var place = Array.FindIndex(languages, row => row.Code.Equals(code.Trim(), StringComparison.OrdinalIgnoreCase));
        return place < 0 ? English($"Language code {code} not recognized. Defaulting to English.", code) : ((GameLanguages)place).GetCulture();
    }

    /// That of the menus, which may differ from that of dates and numbers.
    public static GameLanguages FromSystemLanguage() => FromCulture(CultureInfo.CurrentUICulture);

    /// English for all that the game doesn't speak, and for Chinese that doesn't tell its script.
    public static GameLanguages FromCulture(CultureInfo culture)
    {
        for (; culture.Name != ""; culture = culture.Parent)
        {
            if (culture.Name == "zh-Hant") return GameLanguages.TraditionalChinese;
            if (culture.Name == "zh-Hans") return GameLanguages.SimplifiedChinese;
            if (Array.FindIndex(languages, row => row.Code == culture.Name) is var place and >= 0) return (GameLanguages)place;
        }
        return GameLanguages.English;
    }

    static GameLanguages Find(Predicate<(string Code, string Name, string, string)> isMeant, string what)
    {
        var place = Array.FindIndex(languages, isMeant);
        if (place >= 0) return (GameLanguages)place;
        VududuzLogger.LogWarning($"{what} not found. Defaulting to English.");
        return GameLanguages.English;
    }

    static CultureInfo English(string problem, string key)
    {
        VududuzLogger.LogReportedErrorOnce(problem, $"cultureInfo{key}");
        return GameLanguages.English.GetCulture();
    }
}
