/*
 * Moves the clock of a test household to check when the daily data falls due and what its reset
 * brings. Each test has its own household, which Dispose closes afterwards.
 */
using Game.Players.Energy;
using Game.Rewards.Items;
using Game.Saves;
using Tests.Players;
using Xunit;

namespace Tests.Saves;

public sealed class DailyResetTests : IDisposable
{
    readonly Household home = new();

    public void Dispose() => home.Dispose();

    IPlayerDailyDataManager Days => home.Get<IPlayerDailyDataManager>();

    [Fact]
    public void A_day_ends_at_midnight()
    {
        Assert.Equal((new DateTime(2026, 5, 5), false), (Days.NextUpdateTime, Days.shouldTriggerUpdate));      // the first day has begun
        Assert.Equal(5, home.Player.GetInventoryReference(ConsumableItemSystem.ITEM_ID_SEASONAL_BOSS_CURRENCY, PurchaseableItemTypes.SeasonalBossBattleCurrency).itemAmount);
        // One purchase is made first, so that the 0 at the end proves a reset.
        home.Get<IEnergyManagerProvider>().GetEnergyManager(IPlayerEnergyManager.EnergyType.PVE).IncreaseDailyEnergyPurchases();
        home.Clock.Now = new(2026, 5, 5, 0, 0, 5);
        Assert.True(Days.shouldTriggerUpdate);
        Days.ResetNextUpdateTime();
        Assert.Equal(new(2026, 5, 6), Days.NextUpdateTime);
        Assert.Equal(0, home.Player.data.pveEnergyData.dailyEnergyPurchases);
    }

    [Fact]
    public void A_clock_that_once_stood_years_ahead_holds_up_no_day()
    {
        // The reset in 2036 puts the next update ten years ahead. Back at noon in 2026, the wait
        // must again be the twelve hours to midnight, 43200 seconds.
        home.Clock.Now = new(2036, 5, 4, 12, 0, 0);
        Days.ResetNextUpdateTime();
        home.Clock.Now = new(2026, 5, 4, 12, 0, 0);
        Assert.Equal(12 * 3600, Days.secondsToRefresh);
        home.Clock.Now = new(2026, 5, 5, 0, 0, 5);
        Assert.True(Days.shouldTriggerUpdate);
    }
}
