using Infrastructure.Localization;

namespace Engine.Typography;

/// A list of fonts for a text, best first. The first one that has all its characters is used for the whole text, so that no word mixes fonts.
public sealed class FontStack
{
    readonly Font[] fonts;
    readonly (string Language, Font Font)[] own;

    FontStack(Font[] fonts, params (string, Font)[] own)
    {
        this.fonts = fonts;
        this.own = own;
    }

    /// The code of the game's language, such as "ko" or "zh-TW". Labels update when it changes.
    public static string Language => Texts.Language.GetLanguageCode();

    /// Begins a list with this font. `extraThickness` adds an outline for a missing bold weight, as a share of the font size.
    public static FontStack Of(string family, int weight = 400, float extraThickness = 0) => new([Font.Of(family, weight, extraThickness)]);

    /// Adds a font to the end of the list, if it is installed. `extraThickness` adds an outline for a missing bold weight, as a share of the font size.
    public FontStack Or(string family, int weight = 400, float extraThickness = 0) => Font.TryOf(family, weight, extraThickness) is { } font
        ? new([.. fonts, font], own) : this;

    /// Adds a font that comes first while the game is in this language. Needed because Chinese, Japanese and Korean draw shared characters differently.
    /// `extraThickness` is the width of an additional outline, as a share of the font size.
    public FontStack In(string language, string family, int weight = 400, float extraThickness = 0)
        => Font.TryOf(family, weight, extraThickness) is { } font ? new(fonts, [.. own, (language, font)]) : this;

    internal Font Find(string text) => TryFind(text) ?? fonts[0];

    /// The first font that has all characters of the text. Null if there is none.
    internal Font? TryFind(string text)
    {
        if (Array.Find(own, font => font.Language == Language).Font is { } first && text.Any(LineBreakRules.IsAsian) && first.HasAll(text)) return first;
        if (Array.Find(fonts, font => font.HasAll(text)) is { } font) return font;
        return fonts[0].Substitute(text) is { } substitute && substitute.HasAll(text) ? substitute : null;
    }
}
