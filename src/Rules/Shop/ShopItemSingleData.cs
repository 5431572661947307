using Game.Campaign;
using Infrastructure.Localization;

namespace Game.Shop;

/// One of the shop's goods: what it is, and how it looks.
public sealed record ShopItemSingleData : ShopLayoutData.IUnlockable
{
    public required ShopItemConfig config { get; init; }
    public DisplayData displayData { get; init; } = new();
    public UnlockItemType? unlockCondition { get; init; }

    /// What is left out comes from the reward itself.
    public sealed record DisplayData
    {
        /// The key of a text, unless it needs no translating.
        public string displayName { get; init; } = "";
        public bool shouldTranslateDisplayName { get; init; } = true;
        public string analyticsDisplayName { get; init; } = "";
        public IReadOnlyList<TranslationParamToKey> translationParams { get; init; } = [];

        /// The name of an icon.
        public string? mainImage { get; init; }

        /// How many of it lie in a heap: up to six.
        public int pieces { get; init; } = 1;

        /// The colour behind it, by its name in the palette.
        public string? backgroundImage { get; init; }

        public string ribbonText { get; init; } = "";
        public string? ribbonColor { get; init; }

        /// Stands in the dialog that asks whether to buy.
        public string description { get; init; } = "";

        public string DisplayName => shouldTranslateDisplayName ? Text(displayName, ("Valor", "Class.Valor".Translate())) : displayName;
        public string Description => Text(description);
        public string RibbonDisplayText => ribbonText == "" ? "" : ribbonText.Translate();

        string Text(string key, params PlaceholderValue[] known)
            => key == "" ? "" : key.Translate([.. known, .. translationParams.Select(param => new PlaceholderValue(param.param, param.Value))]);
    }

    /// A word for a text: the key of another one, or several words, of which those with an "@" are keys.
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
