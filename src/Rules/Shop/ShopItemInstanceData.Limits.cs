using Infrastructure.Clocks;
using MemoryPack;

namespace Game.Shop;

/// The part with the purchase limits of a shop item. A limit's period starts with the first purchase.
public partial class ShopItemInstanceData
{
    const long LongestForgottenLock = 7 * TimeSpan.MillisecondsPerDay;

    [MemoryPackConstructor]
    ShopItemInstanceData() { }

    public ShopItemInstanceData(ShopItemConfig config, ITimeProvider clock)
    {
        this.config = config;
        if (config.hasInitialLock) unlockTime = Now(clock) + config.initialLockTimeMs;
    }

    /// Raised with the quantity when the item was purchased, before the game is saved. Changes made by listeners are saved together with the purchase.
    public event Action<int>? Purchased;

    [MemoryPackIgnore] public ShopItemConfig Config => config ??= new();

    public long GetLimitDuration() => Config.limitType switch
    {
        ShopItemLimitType.Unlimited or ShopItemLimitType.TotalPurchaseLimit => 0,
        ShopItemLimitType.DailyPurchaseLimit => TimeSpan.MillisecondsPerDay,
        ShopItemLimitType.WeeklyPurchaseLimit => 7 * TimeSpan.MillisecondsPerDay,
        ShopItemLimitType.MonthlyPurchaseLimit => 30 * TimeSpan.MillisecondsPerDay,
        _ => throw new ArgumentOutOfRangeException(nameof(Config.limitType), Config.limitType, null),
    };

    /// The milliseconds until the limit for purchases is reset. 0 or less if its period is over.
    public long GetLimitTimeRemainingMS(ITimeProvider clock)
    {
        if (GetLimitDuration() is not (> 0 and var duration)) return 0;
        var now = Now(clock);
        // if the clock was ahead, the player would have to wait longer than the limit's period
        if (Config.overrideNextUnlockTime == null) limitStartTime = Math.Min(limitStartTime, now);
        return limitStartTime + duration - now;
    }

    public int GetPurchasesLeft(ITimeProvider clock)
    {
        UpdateLimits(clock);
        return Config.limitType == ShopItemLimitType.Unlimited ? int.MaxValue : Math.Max(0, Config.limitCount - limitPurchaseCount);
    }

    public bool WasLimitReached(ITimeProvider clock) => GetPurchasesLeft(clock) == 0;

    /// The milliseconds until a locked item can be bought. A lock keeps its original duration, even if the content has changed; it is only shortened if the
    /// clock was far ahead when it began.
    public long GetLockTimeRemainingMS(ITimeProvider clock)
    {
        var now = Now(clock);
        unlockTime = Math.Min(unlockTime, now + Math.Max(Config.initialLockTimeMs, LongestForgottenLock));
        return unlockTime - now;
    }

    public bool IsLocked(ITimeProvider clock) => GetLockTimeRemainingMS(clock) > 0;

    public void IncreasePurchaseCount(ITimeProvider clock, int count)
    {
        UpdateLimits(clock);
        if (limitPurchaseCount == 0)
            limitStartTime = Config.overrideNextUnlockTime is { } end && GetLimitDuration() is > 0 and var duration
                ? end.toRoundedTimestamp() - duration : Now(clock);
        limitPurchaseCount += count;
        Purchased?.Invoke(count);
    }

    void UpdateLimits(ITimeProvider clock)
    {
        if (Config.limitType != ShopItemLimitType.TotalPurchaseLimit && GetLimitTimeRemainingMS(clock) < 1) (limitStartTime, limitPurchaseCount) = (0, 0);
    }

    static long Now(ITimeProvider clock) => clock.Now.toRoundedTimestamp();
}
