using Game.Players;
using Game.Rewards.Items;
using Game.Saves;
using Game.StaticData;

namespace Game.Dungeons;

/// Every day the player has enough for some fights against the boss of the season.
sealed class SeasonalBossAllowance(ILocalPlayerProvider localPlayerProvider) : IResetsDailyData
{
    public void ResetDailyData()
    {
        var currency = localPlayerProvider.LocalPlayer!.GetInventoryReference(
            ConsumableItemSystem.ITEM_ID_SEASONAL_BOSS_CURRENCY, PurchaseableItemTypes.SeasonalBossBattleCurrency);
        currency.itemAmount = Math.Max(currency.itemAmount, DataLoader.gamesStaticData.GameEconomyDataObject.SeasonalBattleCurrencyCap);
    }
}
