namespace Game.StaticData.Colors;

/// Colours used in code that aren't part of the colour library.
public static class GameColors
{
    public static readonly RgbaColor autoButtonDisabledTextColor = ColorFromHtml("#A1A1A1");

    /// Parses a colour in the format #RRGGBB or #RRGGBBAA. Returns black for anything else.
    public static RgbaColor ColorFromHtml(string textColorHex)
        => RgbaColor.TryParse(textColorHex, null, out var color) ? color : new(0, 0, 0, 255);

    public static class CommonColorPalette
    {
        public static RgbaColor Gold { get; } = ColorFromHtml("#FCC20CFF");
        public static RgbaColor Xp { get; } = ColorFromHtml("#4BB8EAFF");
        public static RgbaColor Danger { get; } = ColorFromHtml("#FFA38FFF");
        public static RgbaColor Heal { get; } = ColorFromHtml("#CE5B57FF");
        public static RgbaColor EmptyCharacterPlatform { get; } = ColorFromHtml("#8E6541");
        public static RgbaColor GetMoreHeroesHeroCellBg { get; } = ColorFromHtml("#A6661D");

        public static class CollectBubbleOptions
        {
            public static RgbaColor DefaultColor { get; } = ColorFromHtml("#FFFFFF");
            public static RgbaColor OfferDiamondsColor { get; } = ColorFromHtml("#F0A8EC");
        }
    }
}
