/*
 * Supplies the title and description for each of the island's two daily currencies, map scrolls
 * and boss keys.
 */
using Game.Battles.Costs;
using Game.Currencies;
using Game.Rewards.Items;
using Infrastructure.Localization;

namespace Game.HexIsland;

sealed class MapScrollWords(IVazovidiManager island) : IDailyCurrencyWords
{
    public BattleCurrencyType BattleCurrency => BattleCurrencyType.VazovidiMapScrolls;
    public string Title => "Vazovidi.MapScrolls".Translate();
    /// <summary>
    /// The daily cap is looked up on each read and put into the translation's "amount" placeholder.
    /// </summary>
    public string Description => "Vazovidi.MapScrolls.Desc".Translate(("amount", island.DailyCapForCurrency(ConsumableItemSystem.ITEM_ID_VAZOVIDI_MAP_SCROLLS)));
}

/// <summary>
/// Works like MapScrollWords, with the boss keys' own texts and cap.
/// </summary>
sealed class BossKeyWords(IVazovidiManager island) : IDailyCurrencyWords
{
    public BattleCurrencyType BattleCurrency => BattleCurrencyType.VazovidiBossKeys;
    public string Title => "Vazovidi.BossKeys".Translate();
    public string Description => "Vazovidi.BossKeys.Desc".Translate(("amount", island.DailyCapForCurrency(ConsumableItemSystem.ITEM_ID_VAZOVIDI_BOSS_KEYS)));
}
