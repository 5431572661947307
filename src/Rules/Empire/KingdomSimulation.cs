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

/// Completes constructions and credits production while the game is running, even during battles. At the start, catches up on the player's absence.
public sealed class KingdomSimulation(
    ILocalPlayerProvider players, EmpireManager empire, EmpireBuildersManager builders, EmpireProductionManager production, TowerAttackOrchestrator raids,
    ISaveGameService saves, IProjectContextSignalBus signals, ITimeProvider clock, IGameLoopTimer timer) : IInitializable, IDisposable
{
    long lastSeen;
    bool isOpen, isOver;

    public void Initialize() => players.RunWhenLocalPlayerReady(_ => Start());

    public void Dispose()
    {
        isOver = true;
        if (!isOpen) return;
        timer.Stop();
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
        timer.Init(TimeSpan.FromSeconds(1), WatchClock);
        timer.Start();
    }

    void Pause(SaveOnQuitPauseSignal signal)
    {
        if (signal.pauseStatus) production.Halt();
        else production.ProcessOfflineProductionAndStartOnline();
    }

    /// Adjusts saved times if the system clock was set back. Otherwise they would be far in the future, and the kingdom would stand still until then.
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

    /// Schedules all notifications about the kingdom again, so that they are in the new language.
    void RenewReminders(LanguageChangedSignal signal)
    {
        using var transaction = saves.BeginTransaction();
        empire.AdjustToClock();
    }
}
