using Game.Currencies;
using SkiaSharp;

namespace Game.Bars;

/// Changes the colour of an amount in the top panel, to show that the player has too little. For potions and talent items, all of the same tier are changed.
public readonly record struct UpdateTopPanelCurrencyColor(SKColor color, TopPanelCurrency currencyType);
