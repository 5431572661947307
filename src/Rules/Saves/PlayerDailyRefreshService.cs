using Game.Players;
using Infrastructure.Clocks;
using Infrastructure.Wiring;

namespace Game.Saves;

/// Begins the new day when it comes while the game runs, and at the start when it came before.
public sealed class PlayerDailyRefreshService(
    ILocalPlayerProvider localPlayerProvider, IPlayerDailyDataManager dailyDataManager, IEventScheduler eventScheduler) : IInitializable, IDisposable
{
    public void Initialize() => localPlayerProvider.RunAfterReady(Refresh);
    public void Dispose() => eventScheduler.Reset();

    void Refresh()
    {
        try
        {
            if (dailyDataManager.shouldTriggerUpdate) dailyDataManager.ResetNextUpdateTime();
        }
        finally
        {
            eventScheduler.Schedule(new(dailyDataManager.NextUpdateTime.AddSeconds(1), Refresh));
        }
    }
}
