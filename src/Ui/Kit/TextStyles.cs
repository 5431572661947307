using Engine.Typography;
using Game.Art;
using SkiaSharp;

namespace Game.Kit;

/// The text styles of the game. Sizes are in units of the user interface; below 20, text isn't readable.
public static class TextStyles
{
    static readonly FontStack plain = Complete(FontStack.Of("M PLUS 1", 800));
    static readonly FontStack strong = Complete(FontStack.Of("M PLUS 1", 900));
    static readonly FontStack title = Complete(FontStack.Of("Cherry Bomb").Or("M PLUS 1", 900));

    /// The text style for names, titles and large numbers.
    public static TextStyle Title(float size) => new(title, size, Palette.Cream, RgbColor.Ink, size * .09f, size * .075f);

    /// The text style for sentences on light backgrounds.
    public static TextStyle Body(float size) => new(plain, size, Palette.Reading);

    /// The text style for secondary sentences on light backgrounds.
    public static TextStyle Quiet(float size) => new(plain, size, Palette.Quiet);

    /// The colour for secondary text in a list row. On locked and collected rows it is darker, since the text would otherwise be hardly readable.
    public static SKColor QuietOn(RowState row) => row is RowState.Locked or RowState.Taken ? Palette.Reading : Palette.Quiet;

    /// The text style for labels and numbers on light backgrounds.
    public static TextStyle Strong(float size) => new(strong, size, Palette.Reading);

    /// The text style for labels and numbers on all other backgrounds than light ones.
    public static TextStyle Bright(float size) => new(strong, size, Palette.Cream, RgbColor.Ink, 2);

    /// The text style for the amounts of items in the shop.
    public static TextStyle Number(float size) => new(strong, size, Palette.Cream, RgbColor.Ink, size * .125f, size * .1f);

    /// The text style for sentences on dark backgrounds.
    public static TextStyle Light(float size) => new(plain, size, Palette.Cream);

    /// The text style for secondary sentences on dark backgrounds.
    public static TextStyle Pale(float size) => new(plain, size, Palette.Lilac);

    public static TextStyle OnButton(float size, RgbColor button)
        => new(strong, size, SKColors.White, button.Dark(.52), OutlineWidth: size < 24 ? 2 : 2.7f, Drop: 1.3f);

    public static TextStyle OnDisabled(float size) => OnButton(size, Palette.Disabled) with { Color = new(0xE6, 0xE2, 0xEE) };

    /// The text colour for prices that the player can't afford.
    public static readonly SKColor UnaffordableColor = new(0xFF, 0x8A, 0x7A);

    public static TextStyle Unaffordable(float size)
        => OnButton(size, Palette.Red) with { Color = UnaffordableColor, Outline = new(0x5A, 0x14, 0x28), OutlineWidth = 3.3f };

    public static TextStyle OnRibbon(float size) => new(title, size, SKColors.White, RgbColor.Ink, size * .1f, size * .09f);
    public static TextStyle OnTab(float size, bool isChosen) => new(strong, size, isChosen ? Palette.Reading : 0xE6DAFC);
    public static TextStyle OnCastleTab(bool isChosen) => isChosen ? Strong(25) : Bright(22);

    /// Adds fonts for scripts that the game's own fonts lack, preferably those of the operating system. They are less bold, which a thin outline compensates,
    /// except for Chinese, where it would fill narrow gaps. The last fonts are part of the game and only contain the characters of its own texts.
    static FontStack Complete(FontStack fontStack) => fontStack
        .Or("Noto Sans", 700, .04f)
        .Or("Noto Sans CJK JP", 700, .03f)
        .Or("Yu Gothic", 700, .03f)
        .Or("Korean", 700, .03f)
        .Or("Simplified Chinese", 700)
        .Or("Traditional Chinese", 700)
        .In("zh-CN", "Noto Sans CJK SC", 700)
        .In("zh-CN", "Microsoft YaHei", 700)
        .In("zh-CN", "Simplified Chinese", 700)
        .In("zh-TW", "Noto Sans CJK TC", 700)
        .In("zh-TW", "Microsoft JhengHei", 700)
        .In("zh-TW", "Traditional Chinese", 700)
        .In("ko", "Noto Sans CJK KR", 700, .03f)
        .In("ko", "Malgun Gothic", 700, .03f)
        .In("ko", "Korean", 700, .03f)
        .In("ja", "M PLUS 1", 900);
}
