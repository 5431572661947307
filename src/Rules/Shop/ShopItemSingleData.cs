using Game.Campaign;
using Infrastructure.Localization;

namespace Game.Shop;

/// An item in the shop's layout, with its price and its appearance.
public sealed record ShopItemSingleData : ShopLayoutData.IUnlockable
{
    public required ShopItemConfig config { get; init; }
    public DisplayData displayData { get; init; } = new();
    public UnlockItemType? unlockCondition { get; init; }

    /// The appearance of a shop item. Missing values are taken from its reward.
    public sealed record DisplayData
    {
        /// The item's name: a localization key, or the text itself if shouldTranslateDisplayName is false.
        public string displayName { get; init; } = "";
        public bool shouldTranslateDisplayName { get; init; } = true;
        public string analyticsDisplayName { get; init; } = "";
        public IReadOnlyList<TranslationParamToKey> translationParams { get; init; } = [];

        /// The name of the icon on the shop item's tile. Null for the icon of its first reward.
        public string? mainImage { get; init; }

        /// The number of copies of the icon, which are shown as a heap. At most 6.
        public int pieces { get; init; } = 1;

        /// The key of the shop item's background colour in the colour library.
        public string? backgroundImage { get; init; }

        public string ribbonText { get; init; } = "";
        public string? ribbonColor { get; init; }

        /// The text shown in the dialog in which the player confirms the purchase.
        public string description { get; init; } = "";

        public string DisplayName => shouldTranslateDisplayName ? Text(displayName, ("Valor", "Class.Valor".Translate())) : displayName;
        public string Description => Text(description);
        public string RibbonDisplayText => ribbonText == "" ? "" : ribbonText.Translate();

        string Text(string key, params PlaceholderValue[] known)
            => key == "" ? "" : key.Translate([.. known, .. translationParams.Select(param => new PlaceholderValue(param.param, param.Value))]);
    }

    /// The value of a placeholder in a text. The key is a localization key, or several words, of which those with an "@" are localization keys.
    public sealed record TranslationParamToKey(string param, string key, bool shouldTranslate = true)
    {
        public string Value => key.Split(' ') switch
        {
            _ when !shouldTranslate => key,
            [var single] => single.Translate(),
            var words => string.Join(' ', words.Select(word => word.StartsWith('@') ? word[1..].Translate() : word)),
        };
    }
}
