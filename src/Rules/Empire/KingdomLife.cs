using Game.Empire.Builders;
using Game.Empire.Production;
using Game.Empire.Raids;
using Game.Players;
using Game.Saves;
using Infrastructure.Clocks;
using Infrastructure.Localization;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.Empire;

/// While the kingdom is open, also below a battle, buildings are finished and mines pay. What happened while it was shut is settled first.
public sealed class KingdomLife(
    ILocalPlayerProvider players, EmpireManager empire, EmpireBuildersManager builders, EmpireProductionManager production, TowerAttackOrchestrator raids,
    ISaveGameService saves, IProjectContextSignalBus signals, ITimeProvider clock, IGameLoopTimer watch) : IInitializable, IDisposable
{
    long lastSeen;
    bool isOpen, isOver;

    public void Initialize() => players.RunWhenLocalPlayerReady(_ => Start());

    public void Dispose()
    {
        isOver = true;
        if (!isOpen) return;
        watch.Stop();
        signals.TryUnsubscribe<SaveOnQuitPauseSignal>(Pause);
        signals.TryUnsubscribe<LanguageChangedSignal>(RenewReminders);
        empire.Stop();
        raids.Stop();
    }

    void Start()
    {
        if (isOver || empire.Structures.Count == 0) return;
        isOpen = true;
        using var transaction = saves.BeginTransaction();
        builders.FollowClock();
        empire.Start();
        raids.Start();
        production.ProcessOfflineProductionAndStartOnline();
        signals.Subscribe<SaveOnQuitPauseSignal>(Pause);
        signals.Subscribe<LanguageChangedSignal>(RenewReminders);
        lastSeen = clock.Now.toRoundedTimestamp();
        watch.Init(TimeSpan.FromSeconds(1), WatchClock);
        watch.Start();
    }

    void Pause(SaveOnQuitPauseSignal signal)
    {
        if (signal.pauseStatus) production.Halt();
        else production.ProcessOfflineProductionAndStartOnline();
    }

    /// A clock that was set back would leave all saved times far ahead, and the kingdom standing still until then.
    void WatchClock()
    {
        var now = clock.Now.toRoundedTimestamp();
        var wasSetBack = now < lastSeen;
        lastSeen = now;
        if (!wasSetBack) return;
        using (saves.BeginTransaction())
        {
            builders.FollowClock();
            empire.FollowClock();
            raids.FollowClock();
        }
        signals.TryFire(new ClockSetBackSignal());
    }

    /// Whoever waits for the end of a work is told of it in the language that the player reads now.
    void RenewReminders(LanguageChangedSignal signal)
    {
        using var transaction = saves.BeginTransaction();
        empire.FollowClock();
    }
}
