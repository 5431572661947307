/*
 * Tests how long a shop item stays sold out or locked, by moving a fixed clock around a purchase.
 * The limits run from the moment of purchase rather than by the calendar, and a clock that is set
 * back must neither refill an item early nor keep it closed for longer than its limit.
 */
using Game.Shop;
using Tests.Infrastructure;
using Xunit;
using static Game.Shop.ShopItemLimitType;

namespace Tests.Shop;

public sealed class PurchaseLimitTests
{
    const long Day = TimeSpan.MillisecondsPerDay;

    readonly FixedClock clock = new() { Now = new(2026, 5, 4, 18, 20, 5) };

    /// Buys until nothing is left, and returns the stock after a time.
    [Theory]
    [InlineData(Unlimited, 0, int.MaxValue)]
    [InlineData(DailyPurchaseLimit, Day - 1000, 0)]
    [InlineData(DailyPurchaseLimit, Day, 2)]
    [InlineData(WeeklyPurchaseLimit, 7 * Day - 1000, 0)]
    [InlineData(WeeklyPurchaseLimit, 7 * Day, 2)]
    [InlineData(MonthlyPurchaseLimit, 30 * Day - 1000, 0)]
    [InlineData(MonthlyPurchaseLimit, 30 * Day, 2)]
    [InlineData(TotalPurchaseLimit, 4000 * Day, 0)]
    [InlineData(DailyPurchaseLimit, -3 * Day, 0)]                  // a clock that was set back refills nothing
    public void A_window_opens_with_the_first_purchase(ShopItemLimitType type, long later, int left)
    {
        // Both pieces are bought at 18:20:05. A day less one second later midnight has passed, yet
        // nothing is left; after exactly a day there are 2 again.
        var item = new ShopItemInstanceData(new() { limitType = type, limitCount = 2 }, clock);
        item.IncreasePurchaseCount(clock, 2);
        clock.Now = clock.Now.AddMilliseconds(later);
        Assert.Equal(left, item.GetPurchasesLeft(clock));
    }

    [Fact]
    public void Who_once_had_his_clock_ahead_waits_no_longer_than_the_limit()
    {
        var (item, today) = (new ShopItemInstanceData(new() { limitType = DailyPurchaseLimit, limitCount = 1 }, clock), clock.Now);
        clock.Now = today.AddYears(1);
        item.IncreasePurchaseCount(clock, 1);
        clock.Now = today;
        Assert.True(item.WasLimitReached(clock));
        // The purchase is dated a year ahead, so its window would end 366 days from today. One day
        // must be enough all the same.
        clock.Now = today.AddDays(1);
        Assert.False(item.WasLimitReached(clock));
    }

    [Fact]
    public void A_first_lock_holds_when_the_table_shortens_it_and_never_for_more_than_a_week()
    {
        var item = new ShopItemInstanceData(new() { hasInitialLock = true, initialLockTimeMs = Day }, clock);
        // The table now says one second, but the lock keeps the day it was created with.
        item.config = new() { hasInitialLock = true, initialLockTimeMs = 1000 };
        Assert.Equal(Day, item.GetLockTimeRemainingMS(clock));
        clock.Now = clock.Now.AddYears(-1);                       // it was ahead before
        // With the clock a year back the lock would last 366 days, so it is cut to 7.
        Assert.Equal(7 * Day, item.GetLockTimeRemainingMS(clock));
        // The old end is still 359 days ahead here. The lock must be open nevertheless, so capping
        // only the displayed time would not do.
        clock.Now = clock.Now.AddDays(7);
        Assert.False(item.IsLocked(clock));
    }

    [Fact]
    public void A_shop_may_end_all_windows_at_one_moment()
    {
        var item = new ShopItemInstanceData(new() { limitType = DailyPurchaseLimit, limitCount = 1, overrideNextUnlockTime = clock.Now.AddHours(2) }, clock);
        item.IncreasePurchaseCount(clock, 1);
        // The shop's moment, 2 hours ahead, takes the place of the 24 hours that the daily limit
        // would give.
        Assert.Equal(2 * TimeSpan.MillisecondsPerHour, item.GetLimitTimeRemainingMS(clock));
    }
}
