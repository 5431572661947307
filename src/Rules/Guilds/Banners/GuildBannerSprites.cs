using Game.StaticData.Colors;

namespace Game.Guilds.Banners;

/// All parts of which a banner can be made, in the order in which they are offered. Unknown values get the first part.
public sealed class GuildBannerSprites
{
    public IReadOnlyList<Symbol> Symbols { get; init; } = [];
    public IReadOnlyList<RgbaColor> Colors { get; init; } = [];
    public IReadOnlyList<Shape> Shapes { get; init; } = [];

    /// Without a sprite, the banner has no symbol.
    public sealed record Symbol(int Value, string? Sprite = null);

    /// The cloth as path data, 100 wide and 140 high, hanging from y = 0.
    public sealed record Shape(int Value, string Outline);

    /// The colour as a banner saves it: RRGGBBAA.
    public static string ToBannerColorString(RgbaColor color) => color.ToString()[1..];
    public static RgbaColor GetColorFromGuildBannerColorString(string? colorString) => GameColors.ColorFromHtml($"#{colorString}");

    public int GetSymbolIndexByValue(int value, int defaultIndex) => IndexOf(Symbols, symbol => symbol.Value == value, defaultIndex);
    public int GetShapeIndexByValue(int value, int defaultIndex) => IndexOf(Shapes, shape => shape.Value == value, defaultIndex);
    public int GetColorIndexByValue(RgbaColor value, int defaultIndex) => IndexOf(Colors, color => color == value, defaultIndex);
    public Symbol GetSymbolByValue(int value) => Symbols[GetSymbolIndexByValue(value, 0)];
    public Shape GetShapeByValue(int value) => Shapes[GetShapeIndexByValue(value, 0)];

    static int IndexOf<T>(IReadOnlyList<T> items, Func<T, bool> test, int defaultIndex)
    {
        for (var i = 0; i < items.Count; i++)
            if (test(items[i])) return i;
        return defaultIndex;
    }
}
