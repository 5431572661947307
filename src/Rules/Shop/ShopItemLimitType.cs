/*
 * Chooses whether and when a shop item's purchase count starts again.
 */
namespace Game.Shop;

public enum ShopItemLimitType
{
    Unlimited,
    TotalPurchaseLimit,
    DailyPurchaseLimit,
    WeeklyPurchaseLimit,
    MonthlyPurchaseLimit,
}
