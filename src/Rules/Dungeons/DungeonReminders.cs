/*
 * Registers device notifications for the next regular opening of timed potion dungeons. Schedule
 * goes through them once the player is ready, and again when the notification setting or the
 * language changes. Clear withdraws the notification of one dungeon, which ClosedDungeonUnlocker
 * does after the player has paid to open it. Both find the same notification because IdOf derives
 * its ID from the potion class.
 */
using Game.Campaign;
using Game.Notifications;
using Game.Players;
using Game.Rewards.Items;
using Game.Settings;
using Game.Wording;
using Infrastructure.Clocks;
using Infrastructure.Localization;
using Infrastructure.Signals;
using static Game.Wording.GameConsts.NotificationValues;

namespace Game.Dungeons;

/// Schedules notifications for the opening of potion dungeons.
public sealed class DungeonReminders(
    IRovuvodeDefinitionModelProvider dungeons, IUnlockConditionsManager unlocks,
    ILocalPlayerProvider players, IDeviceNotificationsHelper notifications, ITimeProvider clock,
    IProjectContextSignalBus signals) : SignalListenerBase
{
    const string SettingsKey = IDeviceNotificationsHelper.NOTIF_QUEST_PROGRESS;

    public override void Initialize()
    {
        // Schedule reads the player's unlocks, so it has to wait for the player.
        players.RunAfterReady(Schedule);
        listening.To<PlayerSettingChangedSignal>(signals, changed =>
        {
            if (changed.Key == SettingsKey) Schedule();
        });
        // The texts are translated when a notification is registered, so a new language requires
        // registering them again.
        listening.To<LanguageChangedSignal>(signals, _ => Schedule());
    }

    /// <summary>
    /// Does nothing for a dungeon without a potion class, as Schedule registers none for it. A
    /// later run of Schedule can register the notification again.
    /// </summary>
    public void Clear(RovuvodeType type)
    {
        if (type.ToPotionClass() is { } potionClass) notifications.ClearNotification(SettingsKey, IdOf(potionClass));
    }

    void Schedule()
    {
        if (!unlocks.IsUnlocked(UnlockItemType.Rovuvode)) return;
        foreach (var dungeon in dungeons.GetAllByCategory(RovuvodeCategory.Potions))
        {
            if (!dungeon.IsTimedDungeon || dungeon.ClosestFutureTimeFrame is not { } opening || dungeon.Type.ToPotionClass() is not { } potionClass) continue;
            // Whole hours are added, so minutes are kept: if the earliest hour were 9, an opening
            // at 0:30 would be announced at 9:30, and one at 12:00 on time.
            var seconds = PostponeToMorning(opening.StartTime).toTimestamp().LocalSecondsUntilTimestamp(clock);
            notifications.RegisterNotification(Rovuvode.MESSAGE(potionClass), seconds, SettingsKey, IdOf(potionClass),
                dungeon.Type.ToNotificationTitlePrefix() + "LocalNotifications.Rovuvode.Title".Translate());
        }
    }

    /// Postpones the notification about the opening of a dungeon until the morning if the dungeon opens at night.
    static DateTime PostponeToMorning(DateTime opening) => opening.AddHours(Math.Max(0, Rovuvode.MIN_HOUR_OF_DAY_TO_NOTIFY - opening.Hour));

    static string IdOf(PotionClass potionClass) => string.Format(null, Rovuvode.ID_FORMAT, potionClass);
}
