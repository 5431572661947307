/*
 * Gathers events from game modes, side quests and the local player, together with signals from the
 * bus, into one notification for home. Initialize subscribes through the listening helper, giving
 * each event its matching removal. Every handler leads to ForceCheckNotificationsNeeded, which
 * carries no details, so listeners must query their own sources again.
 */
using Game.Arena;
using Game.Campaign;
using Game.Missions;
using Game.Players;
using Game.PlayModes;
using Game.Screens;
using Infrastructure.Signals;

namespace Game.Home;

/// Raises one event for every change that can affect the badges in the kingdom. The Battle button and the main tab bar then ask their own sources.
public sealed class MainScreenNotificationHelper(IProjectContextSignalBus signals,
    IPlayModesManager playModes, ILocalPlayerProvider players, IPlayerSideQuestManager quests)
    : SignalListenerBase
{
    public event Action? OnCheckNotificationsNeeded;

    public override void Initialize()
    {
        listening.To(() => playModes.OnPlayModeStateChanged += ForceCheckNotificationsNeeded,
            () => playModes.OnPlayModeStateChanged -= ForceCheckNotificationsNeeded);
        listening.To<FeatureUnlockedSignal>(signals, Check);
        listening.To(() => quests.OnSideQuestClaimed += Check, () => quests.OnSideQuestClaimed -= Check);
        listening.To(() => quests.OnSideQuestComplete += CheckQuest, () => quests.OnSideQuestComplete -= CheckQuest);
        listening.To<RuzOriCycleRewardsAvailabilityChangedSignal>(signals, _ => ForceCheckNotificationsNeeded());
        listening.To<TowersArenaCycleRewardsAvailabilityChangedSignal>(signals, _ => ForceCheckNotificationsNeeded());
        // The remaining events belong to the player object. Without a player the method ends here
        // and the subscriptions above stay in force.
        if (players.LocalPlayer is not { } player) return;
        listening.To(() => player.onPlayerDailyPackUpdated += Check, () => player.onPlayerDailyPackUpdated -= Check);
        listening.To(() => player.OnDragonJoinedPlayer += Check, () => player.OnDragonJoinedPlayer -= Check);
        listening.To(() => player.OnGuildMessageLastReadTimeChanged += ForceCheckNotificationsNeeded,
            () => player.OnGuildMessageLastReadTimeChanged -= ForceCheckNotificationsNeeded);
    }

    /// <summary>
    /// Subscribers of the event run first, then the signal goes out for the main tabs. Other
    /// classes may call this directly after a change that none of the sources above report.
    /// </summary>
    public void ForceCheckNotificationsNeeded()
    {
        OnCheckNotificationsNeeded?.Invoke();
        signals.TryFireEmpty<RefreshMainTabBadgesSignal>();
    }

    /// <summary>
    /// Generic, so that one method fits every event or signal with a single argument, whatever its
    /// type.
    /// </summary>
    void Check<T>(T change) => ForceCheckNotificationsNeeded();
    void CheckQuest(SideQuest quest, string? subdivisionId, int increment) => ForceCheckNotificationsNeeded();
}
