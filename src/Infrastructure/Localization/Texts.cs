using Infrastructure.Values;

namespace Infrastructure.Localization;

/// The current localized texts: in the chosen language, or English where a text is missing.
public static class Texts
{
    static readonly LocalizedTextCatalog english = new(GameLanguages.English);
    static readonly OverridableValue<LocalizedTextCatalog> catalog = new(english);

    public static GameLanguages Language => catalog.Current.Language;

    /// Uses another language until the returned scope is disposed.
    public static OverridableValue<LocalizedTextCatalog>.Scope Replace(GameLanguages language) => Replace(In(language));
    public static OverridableValue<LocalizedTextCatalog>.Scope Replace(LocalizedTextCatalog other) => catalog.Replace(other);

    /// Changes the language. The old one is used until the new texts are loaded.
    internal static void Choose(GameLanguages language) => catalog.Default = In(language);

    internal static (string Text, GameLanguages Language)? Find(string key)
    {
        if (catalog.Current.Find(key) is { } text) return (text, Language);
        return english.Find(key) is { } fallback ? (fallback, GameLanguages.English) : null;
    }

    static LocalizedTextCatalog In(GameLanguages language) => language == GameLanguages.English ? english : catalog.Current.In(language);
}
