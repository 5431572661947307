using Game.StaticData.Colors;

namespace Game.Guilds.Banners;

/// The available parts of guild banners, in the order in which they are offered. Unknown values are replaced by the first part.
public sealed class GuildBannerSprites
{
    public IReadOnlyList<Symbol> Symbols { get; init; } = [];
    public IReadOnlyList<RgbaColor> Colors { get; init; } = [];
    public IReadOnlyList<Shape> Shapes { get; init; } = [];

    /// A symbol that can be shown on a guild's banner. Value is the number under which the symbol is saved. `Sprite` is null for the choice of no symbol.
    public sealed record Symbol(int Value, string? Sprite = null);

    /// The shape of a guild's banner as path data, 100 wide and 140 high, with its top at y = 0. Value is the number under which the shape is saved.
    public sealed record Shape(int Value, string Outline);

    /// The colour in the format in which banners are saved: RRGGBBAA.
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
