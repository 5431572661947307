using Infrastructure.Localization;

namespace Engine.Typography;

/// The fonts in which a text may stand, best first. The first that has all its signs gets the whole text: never two in a word.
public sealed class FontStack
{
    readonly Font[] fonts;
    readonly (string Language, Font Font)[] own;

    FontStack(Font[] fonts, params (string, Font)[] own)
    {
        this.fonts = fonts;
        this.own = own;
    }

    /// The one that the game speaks now, such as "ko" or "zh-TW". Texts follow it at once.
    public static string Language => Texts.Language.GetLanguageCode();

    /// Thicker: a line around the letters for what the system's weights lack, in parts of the size.
    public static FontStack Of(string family, int weight = 400, float thicker = 0) => new([Font.Of(family, weight, thicker)]);

    /// Where the system has it, as are those that follow.
    public FontStack Or(string family, int weight = 400, float thicker = 0) => Font.TryOf(family, weight, thicker) is { } font
        ? new([.. fonts, font], own) : this;

    /// Asked first while the game speaks this language: each writes the signs that it shares with others in its own way.
    public FontStack In(string language, string family, int weight = 400, float thicker = 0)
        => Font.TryOf(family, weight, thicker) is { } font ? new(fonts, [.. own, (language, font)]) : this;

    internal Font Find(string text) => TryFind(text) ?? fonts[0];

    /// None when no font of the system has every sign.
    internal Font? TryFind(string text)
    {
        if (Array.Find(own, font => font.Language == Language).Font is { } first && text.Any(LineBreakRules.IsAsian) && first.HasAll(text)) return first;
        if (Array.Find(fonts, font => font.HasAll(text)) is { } font) return font;
        return fonts[0].Substitute(text) is { } substitute && substitute.HasAll(text) ? substitute : null;
    }
}
