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

/// Finishes buildings and pays mines while the kingdom is open, even during a battle. First it catches up with the time in which it was closed.
public sealed class KingdomSimulation(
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
        builders.AdjustToClock();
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

    /// If the clock is set back, all saved times would lie far ahead, and the kingdom would stand still until then.
    void WatchClock()
    {
        var now = clock.Now.toRoundedTimestamp();
        var wasSetBack = now < lastSeen;
        lastSeen = now;
        if (!wasSetBack) return;
        using (saves.BeginTransaction())
        {
            builders.AdjustToClock();
            empire.AdjustToClock();
            raids.AdjustToClock();
        }
        signals.TryFire(new ClockSetBackSignal());
    }

    /// Reminders that were set before get the new language, too.
    void RenewReminders(LanguageChangedSignal signal)
    {
        using var transaction = saves.BeginTransaction();
        empire.AdjustToClock();
    }
}
