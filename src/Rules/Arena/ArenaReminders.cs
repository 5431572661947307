using Game.Notifications;
using Infrastructure.Localization;
using Infrastructure.Signals;

namespace Game.Arena;

/// Schedules a notification for the end of an arena cycle, if it brings the player a chest.
public sealed class ArenaReminders(MainArenaRules arena, TowersArenaRules raids, IDeviceNotificationsHelper reminders, IProjectContextSignalBus signals)
    : SignalListenerBase
{
    public override void Initialize()
    {
        listening.To<RuzOriScoreChangedSignal>(signals, _ => Remind(arena));
        listening.To<TowersArenaScoreChangedSignal>(signals, _ => Remind(raids));
        listening.To<ArenaBattleSettledSignal>(signals, _ => RemindOfBoth());       // not on changes of the score, since a defeat at 0 points doesn't change it
        listening.To<LanguageChangedSignal>(signals, _ => RemindOfBoth());
        foreach (var rules in (ArenaRules[])[arena, raids])
            listening.To(() => rules.Stats.OnCycleInProgress += HandleCycleInProgress, () => rules.Stats.OnCycleInProgress -= HandleCycleInProgress);
    }

    /// Schedules the notifications for the end of the arena cycles again when the server has sent the dates. The save may come from another device, which
    /// hasn't scheduled any here.
    void HandleCycleInProgress(bool isNewSinceLastSession, DateTime endDate) => RemindOfBoth();

    void RemindOfBoth()
    {
        Remind(arena);
        Remind(raids);
    }

    void Remind(ArenaRules rules)
    {
        if (rules.Manager.CurrentCycleProgress is not { } cycle || cycle.victories + cycle.losses < ArenaRules.MIN_BATTLE_COUNT_FOR_REWARDS) return;
        var arenaName = (rules == raids ? "General.TowersArena" : "Playmode.Arena").Translate();
        reminders.RegisterNotification("LocalNotifications.ArenaSeason.Message".Translate(("arena", arenaName)), rules.Stats.SecondsRemaining,
            IDeviceNotificationsHelper.NOTIF_ARENAS, rules.AnalyticsName, "LocalNotifications.ArenaSeason.Title".Translate());
    }
}
