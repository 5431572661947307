using Game.Notifications;
using Game.Players;
using Infrastructure.Clocks;
using Infrastructure.Localization;
using Infrastructure.Signals;
using static Game.Wording.GameConsts.RuzOri;

namespace Game.GuildBosses.Services;

/// Schedules notifications for when a guild boss's chest can be opened.
public sealed class GuildBossChestReminders(
    IGuildBossDataManager bosses, GuildBossesDataObject content, IDeviceNotificationsHelper reminders, ILocalPlayerProvider players, ITimeProvider clock,
    IProjectContextSignalBus signals) : SignalListenerBase
{
    /// Schedules the notifications about chests of guild bosses again, since the save may come from another device.
    public override void Initialize()
    {
        if (players.LocalPlayer == null) return;
        listening.To<LanguageChangedSignal>(signals, _ => RemindAgain());
        RemindAgain();
    }

    /// Schedules a notification for the end of the guild boss's current cycle, when its chest can be opened. Does nothing if the player hasn't won a chest.
    public void RemindOfChest(GuildBossCategory category, GuildBossType bossType, GuildBossDifficulty difficulty)
    {
        if (bosses.GetCurrentCycleData(category) is not { } cycle || content.bossesData[bossType]?.difficultyData[difficulty] is not { } boss) return;
        if (bosses.GetCurrentBossData(category, bossType, difficulty) is not { } record || boss.GetRewardForDamage(record.playerTotalDamage) == null) return;
        reminders.RegisterNotification(LocalNotifications.GuildBossCycleEnded.MESSAGE, cycle.endTime.LocalSecondsUntilTimestamp(clock),
            IDeviceNotificationsHelper.NOTIF_DAILY_REWARDS,
            LocalNotifications.GuildBossCycleEnded.NOTIFICATION_ID, LocalNotifications.GuildBossCycleEnded.TITLE);
    }

    /// Schedules the notification about chests of guild bosses, which the daily and the weekly boss share. The daily boss's is scheduled last and replaces
    /// the other, since its chest can be opened first.
    void RemindAgain()
    {
        foreach (var category in (GuildBossCategory[])[GuildBossCategory.WeeklyGuildBoss, GuildBossCategory.DailyGuildBoss])
            if (bosses.GetCurrentCycleData(category) is { id: { } id } cycle && cycle.endTime.isInFuture(clock)
                && players.LocalPlayer!.data.GetGuildBossesDataForCategory(category).GetValueOrDefault(id) is { } records)
                foreach (var (bossType, difficulties) in records)
                    foreach (var difficulty in difficulties.Keys) RemindOfChest(category, bossType, difficulty);
    }
}
