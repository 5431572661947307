using Game.Currencies;
using SkiaSharp;

namespace Game.Bars;

/// Colours the number of gold, of training dummies, or of all potions or talent items of one tier: a screen shows what is short.
public readonly record struct UpdateTopPanelCurrencyColor(SKColor color, TopPanelCurrency currencyType);
