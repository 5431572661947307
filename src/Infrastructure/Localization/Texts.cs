using Infrastructure.Values;

namespace Infrastructure.Localization;

/// The current localized texts: in the chosen language, or English where a text is missing.
public static class Texts
{
    static readonly LocalizedTextCatalog english = new(GameLanguages.English);
    static readonly OverridableValue<LocalizedTextCatalog> book = new(english);

    public static GameLanguages Language => book.Current.Language;

    /// Uses another language until the returned scope is disposed.
    public static OverridableValue<LocalizedTextCatalog>.Scope Replace(GameLanguages language) => Replace(In(language));
    public static OverridableValue<LocalizedTextCatalog>.Scope Replace(LocalizedTextCatalog other) => book.Replace(other);

    /// Changes the language. The old one is used until the new texts are loaded.
    internal static void Choose(GameLanguages language) => book.Usual = In(language);

    internal static (string Text, GameLanguages Language)? Find(string key)
    {
        if (book.Current.Find(key) is { } text) return (text, Language);
        return english.Find(key) is { } fallback ? (fallback, GameLanguages.English) : null;
    }

    static LocalizedTextCatalog In(GameLanguages language) => language == GameLanguages.English ? english : book.Current.In(language);
}
