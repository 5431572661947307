/*
 * Selects an item's push notification; saved as a number, so keep the order.
 */
namespace Game.Shop;

public enum ShopItemPushNotificationType { None, FreeDailyBrew, FreeKingsBrew }
