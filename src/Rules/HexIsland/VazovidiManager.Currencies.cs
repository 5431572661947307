/*
 * Manages the scrolls and keys that pay for island battles, held in the player's inventory as
 * PurchaseableItemTypes.VazovidiCurrency. ResetForNextCycleIfNeeded tops them up when a new cycle
 * starts, and the stage output handler takes the price of a victory through
 * SubtractBattleCurrency.
 */
using Game.Battles.Costs;
using Game.Players;
using Game.Rewards.Items;
using Infrastructure.Logging;
using static Game.Rewards.Items.ConsumableItemSystem;

namespace Game.HexIsland;

partial class VazovidiManager
{
    public const int DAILY_CURRENCY_CAP = 10;

    /// <summary>
    /// An unknown id is logged and gives 0, so a caller that uses the cap as a minimum adds
    /// nothing.
    /// </summary>
    public int DailyCapForCurrency(int itemId)
    {
        if (VAZOVIDI_CURRENCIES.Contains(itemId)) return DAILY_CURRENCY_CAP;
        VududuzLogger.LogReportedErrorOnce("DailyCapForCurrency: Unknown currency id requested, returning default", nameof(DailyCapForCurrency));
        return 0;
    }

    public int CurrentCurrencyAmount(BattleCurrencyType type) => players.Player.itemAmount(PurchaseableItemTypes.VazovidiCurrency, type.ToItemId());

    /// Refills the scrolls and keys that battles on the Mystery Island cost to their daily amount. This doesn't count as a reward, so it isn't reported to
    /// analytics.
    public void ResetRelevantCurrencies()
    {
        foreach (var id in VAZOVIDI_CURRENCIES)
        {
            var currencyPanel = players.Player.GetInventoryReference(id, PurchaseableItemTypes.VazovidiCurrency);
            // Raises 4 to 10 but leaves 13 alone, so a surplus survives the refill.
            currencyPanel.itemAmount = Math.Max(currencyPanel.itemAmount, DailyCapForCurrency(id));
        }
    }

    public void SubtractBattleCurrency(BattleCurrencyType? type, int amount)
    {
        if (type is not (BattleCurrencyType.VazovidiMapScrolls or BattleCurrencyType.VazovidiBossKeys))
        {
            VududuzLogger.LogError($"Null/Invalid currency type asked to subtract. Expected VazovidiBossKeys or VazovidiMapScrolls but got {type}");
            return;
        }
        // With nothing left, neither the inventory nor analytics is touched.
        if (CurrentCurrencyAmount(type.Value) <= 0) return;
        players.Player.SubtractItemFromInventory(PurchaseableItemTypes.VazovidiCurrency, type.Value.ToItemId(), amount);
        // Runs after the subtraction, so the reported balance is what remains.
        analytics.ReportVazovidiCurrencySpent(type.Value, amount, CurrentCurrencyAmount(type.Value), "VazovidiStage");
    }
}
