using Infrastructure.Values;

namespace Infrastructure.Localization;

/// What the player reads, in the chosen language or else in English.
public static class Texts
{
    static readonly LocalizedTextCatalog english = new(GameLanguages.English);
    static readonly OverridableValue<LocalizedTextCatalog> book = new(english);

    public static GameLanguages Language => book.Current.Language;

    /// For a stretch of code only.
    public static OverridableValue<LocalizedTextCatalog>.Scope Replace(GameLanguages language) => Replace(In(language));
    public static OverridableValue<LocalizedTextCatalog>.Scope Replace(LocalizedTextCatalog other) => book.Replace(other);

    /// The old language stays until the new one is read.
    internal static void Choose(GameLanguages language) => book.Usual = In(language);

    internal static (string Text, GameLanguages Language)? Find(string key)
    {
        if (book.Current.Find(key) is { } text) return (text, Language);
        return english.Find(key) is { } fallback ? (fallback, GameLanguages.English) : null;
    }

    static LocalizedTextCatalog In(GameLanguages language) => language == GameLanguages.English ? english : book.Current.In(language);
}
