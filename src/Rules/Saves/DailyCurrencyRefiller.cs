/*
 * Tops up the daily currencies through TopUp, which adds only what is missing up to a cap, and
 * leaves the island's currencies to their own manager. The resulting amount of the multi-battle
 * currency also goes to analytics.
 */
using Game.Analytics;
using Game.HexIsland;
using Game.Players;
using Game.Rewards.Items;
using Game.Stages;
using Game.StaticData.Economy;
using static Game.Rewards.Items.ConsumableItemSystem;

namespace Game.Saves;

/// Refills currencies every day up to their daily amount. If the player has more, he keeps it.
sealed class DailyCurrencyRefiller(
    ILocalPlayerProvider localPlayerProvider, IMultiBattleManager battles, IVazovidiManager island, GameEconomyDataObject economy, IAnalyticsManager analytics)
    : IResetsDailyData
{
    public void ResetDailyData()
    {
        analytics.UpdateMultiBattleCurrency(TopUp(PurchaseableItemTypes.MultiBattleCurrency, ITEM_ID_MULTI_BATTLE_CURRENCY, battles.DailyTokenCap));
        island.ResetRelevantCurrencies();
        TopUp(PurchaseableItemTypes.SeasonalBossBattleCurrency, ITEM_ID_SEASONAL_BOSS_CURRENCY, economy.SeasonalBattleCurrencyCap);
    }

    /// <summary>
    /// With an allowance of 5, a player who has 3 gets 2, and one who has 8 gets 0 instead of
    /// losing 3. The local player must exist by then.
    /// </summary>
    int TopUp(PurchaseableItemTypes type, int itemId, int allowance)
    {
        var player = localPlayerProvider.LocalPlayer!;
        return player.AddItemToInventory(type, itemId, Math.Max(0, allowance - player.itemAmount(type, itemId))).itemAmount;
    }
}
