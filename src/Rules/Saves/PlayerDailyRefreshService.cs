using Game.Missions;
using Game.Players;
using Infrastructure.Clocks;
using Infrastructure.Wiring;

namespace Game.Saves;

/// Resets the daily data, such as quests and energy prices, at midnight, or at the start of the game if it was closed at midnight. Checks regularly instead
/// of scheduling an event, which would be missed when the clock is changed.
public sealed class PlayerDailyRefreshService(
    ILocalPlayerProvider localPlayerProvider, IPlayerDailyDataManager dailyDataManager, IPlayerSideQuestManager quests, IGameLoopTimer timer)
    : IInitializable, IDisposable
{
    public void Initialize() => localPlayerProvider.RunAfterReady(() =>
    {
        timer.Init(TimeSpan.FromSeconds(1), Refresh);
        timer.Start();
        Refresh();
    });

    public void Dispose() => timer.Stop();

    void Refresh()
    {
        if (!dailyDataManager.shouldTriggerUpdate) return;
        dailyDataManager.ResetNextUpdateTime();
        quests.RefreshQuestListIfNeeded();
    }
}
