/*
 * Keeps the device's reminders in step with the shop items that are locked or used up for now.
 * Once the player is ready, and again after a purchase or a change of language, it clears the
 * reminders of every type but None and registers them anew from the broker's items. Nothing is
 * updated in place, so a refresh can be repeated at any time.
 */
using Game.Notifications;
using Game.Players;
using Infrastructure.Localization;
using Infrastructure.Signals;

namespace Game.Shop;

/// Schedules notifications that a free summon item is available in the shop again.
public sealed class FreeBrewReminders(NonFiatIAPBroker nonFiatBroker, ILocalPlayerProvider players,
    IDeviceNotificationsHelper notifications, IProjectContextSignalBus signals)
    : SignalListenerBase
{
    const string SettingsKey = IDeviceNotificationsHelper.NOTIF_DAILY_REWARDS;

    public override void Initialize()
    {
        players.RunAfterReady(RefreshNotifications);
        listening.To<ShopPurchasedSuccessfullySignal>(signals, _ => RefreshNotifications());
        listening.To<LanguageChangedSignal>(signals, _ => RefreshNotifications());
    }

    void RefreshNotifications()
    {
        foreach (var type in Enum.GetValues<ShopItemPushNotificationType>())
            if (type != ShopItemPushNotificationType.None) notifications.ClearNotification(SettingsKey, $"{type}");

        foreach (var item in nonFiatBroker.AllInstances)
        {
            if (item.PushNotificationType == ShopItemPushNotificationType.None || !item.IsLocked && !item.HasReachedPurchaseLimit) continue;
            var key = $"LocalNotifications.{item.PushNotificationType}";
            // Uses the longer wait, as both must end: 600 seconds of limit and 900 of lock give
            // 900.
            notifications.RegisterNotification(
                $"{key}.Message".Translate(), Math.Max(item.LimitTimeRemainingSeconds, item.LockTimeRemainingSeconds),
                SettingsKey, $"{item.PushNotificationType}", $"{key}.Title".Translate());
        }
    }
}
