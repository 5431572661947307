namespace Game.StaticData.Colors;

/// Colours that code names itself, where the library has none.
public static class GameColors
{
    public static readonly LibraryColor autoButtonDisabledTextColor = ColorFromHtml("#A1A1A1");

    /// #RRGGBB or #RRGGBBAA; black for anything else.
    public static LibraryColor ColorFromHtml(string textColorHex)
        => LibraryColor.TryParse(textColorHex, null, out var color) ? color : new(0, 0, 0, 255);

    public static class CommonColorPalette
    {
        public static LibraryColor Gold { get; } = ColorFromHtml("#FCC20CFF");
        public static LibraryColor Xp { get; } = ColorFromHtml("#4BB8EAFF");
        public static LibraryColor Danger { get; } = ColorFromHtml("#FFA38FFF");
        public static LibraryColor Heal { get; } = ColorFromHtml("#CE5B57FF");
        public static LibraryColor EmptyCharacterPlatform { get; } = ColorFromHtml("#8E6541");
        public static LibraryColor GetMoreHeroesHeroCellBg { get; } = ColorFromHtml("#A6661D");

        public static class CollectBubbleOptions
        {
            public static LibraryColor DefaultColor { get; } = ColorFromHtml("#FFFFFF");
            public static LibraryColor OfferDiamondsColor { get; } = ColorFromHtml("#F0A8EC");
        }
    }
}
