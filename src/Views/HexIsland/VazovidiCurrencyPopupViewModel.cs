/*
 * Chooses a text key and an item for the currency once, on construction; the title and the
 * description are translated from that key on each read, the latter with the item's daily cap.
 */
using Game.Battles.Costs;
using Game.Currencies;
using Game.Rewards.Items;
using Infrastructure.Localization;

namespace Game.HexIsland;

/// The explanation of the two currencies of the Mystery Island, map scrolls and boss keys.
sealed class VazovidiCurrencyPopupViewModel(IVazovidiManager island, BattleCurrencyType currency) : IDailyResettingBattleCurrencyPopupViewModel
{
    /// <summary>
    /// Any currency other than the map scrolls gets the row of the boss keys.
    /// </summary>
    readonly (string Key, int ItemId) row = currency == BattleCurrencyType.VazovidiMapScrolls
        ? ("Vazovidi.MapScrolls", ConsumableItemSystem.ITEM_ID_VAZOVIDI_MAP_SCROLLS)
        : ("Vazovidi.BossKeys", ConsumableItemSystem.ITEM_ID_VAZOVIDI_BOSS_KEYS);

    public BattleCurrencyType BattleCurrency => currency;
    public string Title => row.Key.Translate();
    public string Description => $"{row.Key}.Desc".Translate(("amount", island.DailyCapForCurrency(row.ItemId)));
}
